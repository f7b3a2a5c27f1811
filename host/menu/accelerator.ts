/*
 * Translates an accelerator's text into the modifier flags and upper-case key that pages compare
 * with a pressed key.
 */
import type { AcceleratorKeys } from '../pages/messages';

const isMac = process.platform === 'darwin';

const MODIFIERS: Record<string, keyof AcceleratorKeys> = {
  CmdOrCtrl: isMac ? 'metaKey' : 'ctrlKey',
  CommandOrControl: isMac ? 'metaKey' : 'ctrlKey',
  Cmd: 'metaKey',
  Command: 'metaKey',
  Ctrl: 'ctrlKey',
  Control: 'ctrlKey',
  Shift: 'shiftKey',
  Alt: 'altKey',
};

/** `CmdOrCtrl+Shift+S` as the keys that a page compares with. */
export function parseAccelerator(accelerator: string): AcceleratorKeys {
  const parts = accelerator.split('+');
  const keys = { ctrlKey: false, metaKey: false, shiftKey: false, altKey: false };
  // Parts that are no modifier flatten away: `CmdOrCtrl+Shift+s` outside macOS sets `ctrlKey` and
  // `shiftKey`, and its last part becomes the key `S`.
  const pressed = parts.flatMap((part) => MODIFIERS[part] ?? []);
  const key = parts.at(-1) ?? '';
  return {
    ...keys,
    ...Object.fromEntries(pressed.map((name) => [name, true])),
    key: key.toUpperCase(),
  };
}
