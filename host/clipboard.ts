/*
 * Puts text and typed blobs on the clipboard by evaluating a script inside a page. Both ways of
 * writing end in `runInPage`, which rejects when there is no window or the page's script throws.
 */
import { BrowserWindow } from './browserWindow';

export class ClipboardItem {
  readonly items: Record<string, Blob>;

  constructor(items: Record<string, Blob>) {
    this.items = items;
  }
}

export const clipboard = {
  writeText: (text: string) => runInPage(`navigator.clipboard.writeText(${JSON.stringify(text)})`),

  async write(clipboardItems: ClipboardItem[]): Promise<void> {
    for (const { items } of clipboardItems) {
      for (const [type, blob] of Object.entries(items)) {
        // The bytes cross as base64, since the script is source text and cannot hold them as they
        // are.
        const content = Buffer.from(await blob.arrayBuffer()).toString('base64');
        await runInPage(`navigator.clipboard.write([new ClipboardItem({
          '${type}': new Blob([Uint8Array.fromBase64('${content}')], { type: '${type}' }),
        })])`);
      }
    }
  },
};

/** Chromium lets only pages use the clipboard, and only the one in front. */
async function runInPage(expression: string): Promise<void> {
  const window = BrowserWindow.getFocusedWindow() ?? BrowserWindow.getAllWindows()[0];
  if (!window) throw new Error('Without a window there is no clipboard');
  // `awaitPromise` holds the answer back until the page's write settles, so a refused write comes
  // back as `exceptionDetails`.
  const { exceptionDetails } = await window.webContents.run(({ session }) =>
    session.send('Runtime.evaluate', { expression, awaitPromise: true, userGesture: true }),
  );
  if (exceptionDetails) throw new Error(exceptionDetails.exception?.description);
}
