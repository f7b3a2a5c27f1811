/*
 * Gives the test program's pages a global `program`, through which they run code in the main
 * process and listen to its events.
 */
import { contextBridge, ipcRenderer, webFrame, webUtils } from 'electron';

const api = {
  run: (code: string, ...args: unknown[]): Promise<unknown> =>
    ipcRenderer.invoke('run', code, ...args),
  on(name: string, listener: (...args: unknown[]) => void): () => void {
    // Kept in a constant because removeListener needs the very function that was registered, not
    // the caller's listener.
    const pass = (_event: unknown, ...args: unknown[]) => listener(...args);
    ipcRenderer.on(name, pass);
    return () => {
      ipcRenderer.removeListener(name, pass);
    };
  },
  getPathForFile: (file: File) => webUtils.getPathForFile(file),
  setZoomFactor: (factor: number) => webFrame.setZoomFactor(factor),
};

/** What the test program's pages see. */
export type TestApi = typeof api;

contextBridge.exposeInMainWorld('program', api);
