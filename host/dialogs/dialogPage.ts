/** What a dialog shows: a question with buttons, or a field for the path of a file or folder. */
export interface DialogContent {
  title: string;
  text: string;
  buttons: string[];
  /** The button that Enter presses. */
  defaultButton: number;
  /** The button that Escape presses. */
  cancelButton: number;
  path?: string;
}

export interface Folder {
  path: string;
  parent: string;
  entries: { name: string; path: string }[];
}

export type DialogMessage =
  { type: 'pressed'; button: number; path: string } | { type: 'browse'; path: string };

/** Travels to the dialog's page as text, so it can use nothing from outside its own body. */
export function showDialog(content: DialogContent, callProgram: (message: string) => void) {
  const { title, text, buttons, defaultButton, cancelButton, path } = content;
  const post = (message: DialogMessage) => callProgram(JSON.stringify(message));

  function add<Tag extends keyof HTMLElementTagNameMap>(
    parent: HTMLElement,
    tag: Tag,
    properties: Partial<HTMLElementTagNameMap[Tag]>,
  ): HTMLElementTagNameMap[Tag] {
    const element = Object.assign(document.createElement(tag), properties);
    parent.append(element);
    return element;
  }

  document.title = title;
  add(document.head, 'style', {
    textContent: `
      :root { color-scheme: dark; font: 14px system-ui, sans-serif; }
      body { margin: 0; height: 100vh; background: #14181d; }
      form { box-sizing: border-box; height: 100%; padding: 16px; display: flex; flex-direction: column; gap: 12px; }
      h1 { margin: 0; font-size: 16px; }
      p { margin: 0; white-space: pre-wrap; overflow-wrap: anywhere; }
      ul { flex: 1; margin: 0; padding: 0; overflow: auto; list-style: none; }
      li button { width: 100%; border: 0; background: none; text-align: start; }
      li button:hover { background: #252b33; }
      footer { margin-top: auto; display: flex; justify-content: end; gap: 8px; }
      button, input { padding: 6px 10px; font: inherit; }`,
  });
  const form = add(document.body, 'form', {});
  add(form, 'h1', { textContent: title });
  add(form, 'p', { textContent: text });

  const field = add(form, 'input', { ariaLabel: 'Path', value: path ?? '' });
  const list = add(form, 'ul', {});
  field.hidden = list.hidden = path === undefined;
  const press = (button: number) => post({ type: 'pressed', button, path: field.value });

  const footer = add(form, 'footer', {});
  for (const [index, label] of buttons.entries()) {
    const button = add(footer, 'button', { type: 'button', textContent: label });
    button.onclick = () => press(index);
    if (index === defaultButton) button.focus();
  }
  form.onsubmit = (event) => {
    event.preventDefault();
    press(defaultButton);
  };
  // An answer would count: `false` takes every key away from the field.
  window.onkeydown = ({ key }) => {
    if (key === 'Escape') press(cancelButton);
  };

  return function showFolder({ path, parent, entries }: Folder): void {
    field.value = path;
    // What is typed from now on takes its place.
    field.focus();
    field.select();
    list.replaceChildren();
    for (const entry of [{ name: '..', path: parent }, ...entries]) {
      const button = add(add(list, 'li', {}), 'button', {
        type: 'button',
        textContent: entry.name,
      });
      button.onclick = () => post({ type: 'browse', path: entry.path });
    }
  };
}
