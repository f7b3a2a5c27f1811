/*
 * Builds the bridge's API on Electron's IPC and exposes it to the page. Requests go out with
 * invoke and notices with send, while events come in through listeners that the page can remove
 * again.
 */
import { createBridgeApi } from '@common/bridge/createBridgeApi';
import { contextBridge, type IpcRendererEvent, ipcRenderer, webFrame, webUtils } from 'electron';

/** Runs before each page of the application's own windows and gives it the bridge's globals. */
const api = createBridgeApi(
  {
    invoke: (name, ...args) => ipcRenderer.invoke(name, ...args),
    send: (name, ...args) => ipcRenderer.send(name, ...args),
    on(name, listener) {
      // Keeps Electron's event object from the page. Removal needs this very function, as the
      // page's own listener was never registered.
      const passPayload = (_event: IpcRendererEvent, payload: unknown) => listener(payload);
      ipcRenderer.on(name, passPayload);
      return () => {
        ipcRenderer.removeListener(name, passPayload);
      };
    },
  },
  {
    platform: process.platform,
    isRemoteClient: false,
    setZoomFactor: (factor) => webFrame.setZoomFactor(factor),
    getZoomFactor: () => webFrame.getZoomFactor(),
    getFilePathForDrop: (file) => webUtils.getPathForFile(file),
    versions: {
      node: () => process.versions.node,
      webEngine: () => process.versions.chrome,
      shell: () => process.versions.electron,
    },
  },
);

// The page runs in a separate world, where globals set here directly would not appear.
for (const [name, member] of Object.entries(api)) {
  contextBridge.exposeInMainWorld(name, member);
}
