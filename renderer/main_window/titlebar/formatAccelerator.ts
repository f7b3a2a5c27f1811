/**
 * Turns an accelerator such as CmdOrCtrl+Shift+D into key labels, by way of one table for macOS
 * and one for the other platforms. Each part is lower-cased and looked up, first as a modifier and
 * then as a key, so the names in the tables must be lower case. Modifiers come before keys in the
 * result, whatever their place in the text.
 */
interface KeyNames {
  /** In the order in which they are written; null keeps the order met. */
  modifierOrder: string | null;
  modifiers: Record<string, string>;
  keys: Record<string, string>;
}

const SHARED_KEYS = { space: 'Space', up: '↑', down: '↓', left: '←', right: '→', plus: '+' };

const MAC: KeyNames = {
  modifierOrder: '⌃⌥⇧⌘',
  modifiers: {
    cmdorctrl: '⌘',
    commandorcontrol: '⌘',
    cmd: '⌘',
    command: '⌘',
    ctrl: '⌃',
    control: '⌃',
    shift: '⇧',
    alt: '⌥',
    option: '⌥',
  },
  keys: {
    ...SHARED_KEYS,
    escape: '⎋',
    esc: '⎋',
    backspace: '⌫',
    delete: '⌦',
    return: '↩',
    enter: '↩',
    tab: '⇥',
  },
};

const OTHERS: KeyNames = {
  modifierOrder: null,
  modifiers: {
    cmdorctrl: 'Ctrl',
    commandorcontrol: 'Ctrl',
    ctrl: 'Ctrl',
    control: 'Ctrl',
    shift: 'Shift',
    alt: 'Alt',
    option: 'Alt',
    super: 'Win',
    meta: 'Win',
  },
  keys: {
    ...SHARED_KEYS,
    escape: 'Esc',
    esc: 'Esc',
    backspace: 'Backspace',
    delete: 'Del',
    return: 'Enter',
    enter: 'Enter',
    tab: 'Tab',
  },
};

/** A menu's accelerator as the labels on the keys: on macOS one label, elsewhere one for each key. */
export function formatAccelerator(accelerator: string, platform: string): string[] {
  const {
    modifierOrder,
    modifiers: modifierNames,
    keys: keyNames,
  } = platform === 'darwin' ? MAC : OTHERS;
  // A plus key is written as a second plus sign: "Ctrl++" splits into "Ctrl" and two empty parts,
  // which are dropped here, and the next line puts the key back.
  const parts = accelerator.split('+').filter((part) => part !== '');
  if (accelerator.endsWith('++')) parts.push('+');

  // A set, so that two names for one label, such as CmdOrCtrl and Ctrl outside macOS, show it
  // once.
  const modifiers = new Set<string>();
  const keys: string[] = [];
  for (const part of parts) {
    const name = part.toLowerCase();
    const modifier = modifierNames[name];
    // A name in neither table is kept as it is, like F5, except that a single letter becomes a
    // capital.
    if (modifier) modifiers.add(modifier);
    else keys.push(keyNames[name] ?? (part.length === 1 ? part.toUpperCase() : part));
  }
  if (modifierOrder === null) return [...modifiers, ...keys];
  const inOrder = [...modifierOrder].filter((symbol) => modifiers.has(symbol));
  return [[...inOrder, ...keys].join('')];
}
