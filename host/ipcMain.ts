import { EventEmitter } from 'node:events';
import type * as Electron from 'electron';

type Handler = Parameters<Electron.IpcMain['handle']>[1];

/** The program's end of the calls that its pages make. */
class IpcMain extends EventEmitter implements Pick<Electron.IpcMain, 'handle'> {
  readonly #handlers = new Map<string, Handler>();

  handle(name: string, handler: Handler): void {
    if (this.#handlers.has(name)) {
      throw new Error(`Attempted to register a second handler for '${name}'`);
    }
    this.#handlers.set(name, handler);
  }

  /** Runs a page's request. */
  async answer(name: string, sender: object, args: unknown[]): Promise<unknown> {
    const handler = this.#handlers.get(name);
    if (!handler) throw new Error(`No handler registered for '${name}'`);
    // Of the event, only its sender is offered.
    return handler({ sender } as Electron.IpcMainInvokeEvent, ...args);
  }
}

export const ipcMain = new IpcMain();
