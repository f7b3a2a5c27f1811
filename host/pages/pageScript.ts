import type { AcceleratorKeys, HostMessage, PackedArgs, PageMessage, PageSetup } from './messages';

/**
 * What runs in each page before the page's own code: it gives the preload script what that requires
 * from `electron`, and keeps the way to the program to itself.
 */
export function pageScript(setup: PageSetup, preload: string): string {
  return `(() => {
${PAGE_FUNCTIONS.join('\n')}
${startPage.name}(${JSON.stringify(setup)}, (require, process, module, exports) => {
${preload}
});
})()`;
}

// These functions travel to the page as text, so they can use nothing but each other.
const PAGE_FUNCTIONS = [
  startPage,
  createIpcRenderer,
  createWebFrame,
  exposeInMainWorld,
  deepFreeze,
  holdDrops,
  handleAccelerators,
  openLinksOutside,
  refuseContextMenu,
  watchCursor,
  watchWindow,
  watchTitle,
];

type Listener = (event: object, ...args: unknown[]) => void;
type Preload = (
  require: (name: string) => unknown,
  process: object,
  module: object,
  exports: object,
) => void;
type WithoutCursor<Message> = Message extends unknown ? Omit<Message, 'cursor'> : never;
type Post = (message: WithoutCursor<PageMessage>) => void;
type Receivers = {
  [Type in HostMessage['type']]: (message: Extract<HostMessage, { type: Type }>) => void;
};

function startPage({ binding, receiver, process }: PageSetup, preload: Preload): void {
  const globals = globalThis as unknown as Record<string, unknown>;
  const callProgram = globals[binding] as (message: string) => void;
  delete globals[binding];
  if (window !== window.top) return;

  const cursor = watchCursor();
  const post: Post = (message) => callProgram(JSON.stringify({ ...message, cursor }));
  const { ipcRenderer, ...ipcReceivers } = createIpcRenderer(post);
  const { getPathForFile, ...dropReceivers } = holdDrops(post);
  const receivers: Receivers = { ...ipcReceivers, ...dropReceivers, ...handleAccelerators(post) };
  // The page may call this: it could only send events to itself.
  Object.defineProperty(globals, receiver, {
    value: (message: HostMessage) => receivers[message.type](message as never),
  });
  openLinksOutside(post);
  refuseContextMenu();
  // Only the program can bring a window to the front.
  window.focus = () => undefined;
  watchWindow(post);
  watchTitle(post);

  const electron = {
    contextBridge: { exposeInMainWorld },
    ipcRenderer,
    webFrame: createWebFrame(post),
    webUtils: { getPathForFile },
  };
  const require = (name: string) => {
    if (name === 'electron') return electron;
    throw new Error(`A preload script can't require ${name}`);
  };
  const exports = {};
  preload(require, { ...process, env: {}, type: 'renderer' }, { exports }, exports);
  post({ type: 'started' });
}

function createIpcRenderer(post: Post) {
  const calls = new Map<number, PromiseWithResolvers<unknown>>();
  const listeners = new Map<string, Listener[]>();
  let lastCall = 0;

  const pack = (args: unknown[]): PackedArgs => ({ ...args, length: args.length });
  const settle = (id: number) => {
    const call = calls.get(id);
    calls.delete(id);
    return call;
  };

  const ipcRenderer = {
    invoke(name: string, ...args: unknown[]) {
      const id = ++lastCall;
      const call = Promise.withResolvers<unknown>();
      calls.set(id, call);
      post({ type: 'invoke', id, name, args: pack(args) });
      return call.promise;
    },
    send: (name: string, ...args: unknown[]) => post({ type: 'send', name, args: pack(args) }),
    on(name: string, listener: Listener) {
      listeners.set(name, [...(listeners.get(name) ?? []), listener]);
      return ipcRenderer;
    },
    removeListener(name: string, listener: Listener) {
      const rest = [...(listeners.get(name) ?? [])];
      const index = rest.lastIndexOf(listener);
      if (index >= 0) rest.splice(index, 1);
      listeners.set(name, rest);
      return ipcRenderer;
    },
  };

  return {
    ipcRenderer,
    answer: ({ id, value }: { id: number; value?: unknown }) => settle(id)?.resolve(value),
    parcel: ({ id, path }: { id: number; path: string }) =>
      settle(id)?.resolve(fetch(path).then((parcel) => parcel.json())),
    failure: ({ id, text }: { id: number; text: string }) => settle(id)?.reject(new Error(text)),
    event({ name, args }: { name: string; args: PackedArgs }) {
      for (const listener of listeners.get(name) ?? []) listener({}, ...Array.from(args));
    },
  };
}

function createWebFrame(post: Post) {
  let zoomFactor = 1;
  return {
    getZoomFactor: () => zoomFactor,
    setZoomFactor(factor: number) {
      zoomFactor = factor;
      document.documentElement.style.zoom = String(factor);
      post({ type: 'zoom', factor });
    },
  };
}

function exposeInMainWorld(name: string, api: object): void {
  Object.defineProperty(globalThis, name, { value: deepFreeze(api), enumerable: true });
}

function deepFreeze(value: object): object {
  for (const member of Object.values(value)) {
    if (typeof member === 'object' && member !== null) deepFreeze(member);
  }
  return Object.freeze(value);
}

/** Pages ask for a dropped file's path at once, but it comes from the program: hold the drop. */
function holdDrops(post: Post) {
  const paths = new WeakMap<File, string>();
  let files: File[] = [];
  let resume = (_files: DataTransfer): void => undefined;

  window.addEventListener(
    'drop',
    (event) => {
      files = [...(event.dataTransfer?.files ?? [])];
      if (!event.isTrusted || files.length === 0) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      const { target, clientX, clientY } = event;
      const options = { bubbles: true, cancelable: true, composed: true, clientX, clientY };
      resume = (dataTransfer) =>
        target?.dispatchEvent(new DragEvent('drop', { ...options, dataTransfer }));
      post({ type: 'drop', count: files.length });
    },
    true,
  );

  return {
    getPathForFile: (file: File) => paths.get(file) ?? '',
    /** Shows the program the file that it is to find the path of. */
    droppedFile: ({ index }: { index: number }) => files[index],
    paths({ paths: found }: { paths: string[] }) {
      const dataTransfer = new DataTransfer();
      for (const [index, file] of files.entries()) {
        paths.set(file, found[index] ?? '');
        dataTransfer.items.add(file);
      }
      resume(dataTransfer);
    },
  };
}

/** A menu's keys work where the page has no use of its own for them; those of a browser never do. */
function handleAccelerators(post: Post) {
  let accelerators: AcceleratorKeys[] = [];

  /** Where letters are not Latin, the system goes by the key's place on an English keyboard. */
  const latinKey = ({ key, code }: KeyboardEvent) =>
    /^(?!\p{Script=Latin})\p{L}$/u.test(key) && code.startsWith('Key') ? code.slice(3) : key;

  /** Whatever a browser does for a key, but for editing text. */
  const isBrowserKey = (pressed: string, { ctrlKey, metaKey, altKey }: KeyboardEvent) =>
    /^F([1-9]|10)$/.test(pressed) ||
    ((ctrlKey || metaKey) && !altKey && /^[^acvxyz]$/i.test(pressed));

  function run(event: KeyboardEvent): void {
    if (event.defaultPrevented) return;
    const pressed = latinKey(event);
    if (isBrowserKey(pressed, event)) event.preventDefault();
    const index = accelerators.findIndex(
      ({ key, ctrlKey, metaKey, shiftKey, altKey }) =>
        key === pressed.toUpperCase() &&
        ctrlKey === event.ctrlKey &&
        metaKey === event.metaKey &&
        shiftKey === event.shiftKey &&
        altKey === event.altKey,
    );
    if (index < 0) return;
    event.preventDefault();
    post({ type: 'accelerator', index });
  }

  // Added anew for each key, so that it runs after every listener of the page.
  function runLast(): void {
    window.removeEventListener('keydown', run);
    window.addEventListener('keydown', run);
  }
  window.addEventListener('keydown', runLast, true);

  return {
    accelerators({ keys }: { keys: AcceleratorKeys[] }) {
      accelerators = keys;
    },
  };
}

/** Whatever would open a window or a tab is for the program to decide. */
function openLinksOutside(post: Post): void {
  window.open = (url = 'about:blank') => {
    post({ type: 'open', url: new URL(url, location.href).href });
    return null;
  };

  function openLink(event: MouseEvent): void {
    const link = (event.target as Element).closest('a');
    const isForTab = event.ctrlKey || event.metaKey || event.button === 1;
    if (event.defaultPrevented || event.button === 2 || !link?.href) return;
    if (!isForTab && link.target !== '_blank') return;
    event.preventDefault();
    post({ type: 'open', url: link.href });
  }
  window.addEventListener('click', openLink);
  window.addEventListener('auxclick', openLink);
}

/** Chromium's own offers to go back, to save the page and the like. */
function refuseContextMenu(): void {
  window.addEventListener('contextmenu', (event) => event.preventDefault());
}

/** Answers the place of the mouse on the screen, kept up to date. */
function watchCursor() {
  const cursor = { x: 0, y: 0 };
  for (const name of ['pointermove', 'pointerdown'] as const) {
    window.addEventListener(
      name,
      ({ screenX, screenY }) => Object.assign(cursor, { x: screenX, y: screenY }),
      { capture: true, passive: true },
    );
  }
  return cursor;
}

function watchWindow(post: Post): void {
  const tellWindow = () => post({ type: 'window', isFocused: document.hasFocus() });
  for (const name of ['focus', 'blur', 'resize']) window.addEventListener(name, tellWindow);
  // No event tells that a window was moved, but the mouse that did it comes back to the page.
  document.addEventListener('mouseenter', tellWindow);
  tellWindow();
}

/** The title bar shows the page's title. */
function watchTitle(post: Post): void {
  let told = '';
  const tellTitle = () => {
    if (document.title === told) return;
    told = document.title;
    post({ type: 'title', title: told });
  };
  window.addEventListener('DOMContentLoaded', () => {
    tellTitle();
    const changes = { childList: true, characterData: true, subtree: true };
    new MutationObserver(tellTitle).observe(document.head, changes);
  });
}
