import type { BridgeApiTransport } from '@common/bridge/createBridgeApi';

/** What a tablet does itself: it has a browser and a clipboard of its own. */
const OVERRIDES: Record<string, (argument: unknown) => unknown> = {
  'app:openExternal': (address) => {
    window.open(String(address), '_blank', 'noopener,noreferrer');
    return { success: true };
  },
  'app:clipboardWrite': (text) => copyText(String(text)),
};

export function withBrowserOverrides(transport: BridgeApiTransport): BridgeApiTransport {
  return {
    ...transport,
    invoke: async (name, ...args) => {
      const override = OVERRIDES[name];
      return override ? override(args[0]) : transport.invoke(name, ...args);
    },
  };
}

/** Pages on plain http have no clipboard, but may copy what is selected in them. */
async function copyText(text: string): Promise<void> {
  try {
    await navigator.clipboard.writeText(text);
  } catch {
    copySelected(text);
  }
}

function copySelected(text: string): void {
  const focused = document.activeElement;
  // A dialog takes the focus, and with it the selection, back from whatever lies outside it.
  const dialogs = document.querySelectorAll('[role="dialog"], [role="alertdialog"]');
  const place = [...dialogs].at(-1) ?? document.body;
  const area = document.createElement('textarea');
  area.value = text;
  area.readOnly = true;
  area.style.cssText = 'position: fixed; inset: 0 auto auto 0; opacity: 0';
  place.append(area);
  area.select();
  const isCopied = document.execCommand('copy');
  area.remove();
  if (focused instanceof HTMLElement) focused.focus();
  if (!isCopied) throw new Error('The browser did not copy the text');
}
