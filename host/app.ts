/*
 * Gives the program the parts of Electron's app object that it uses, while Chromium runs as a
 * process of its own. The first whenReady starts Chromium, and later calls share that start. A
 * quit, a signal, the last closed window and the end of Chromium lead to exit and on to #end,
 * which closes down in a fixed order. #isQuitting guards the stage at which the program may still
 * refuse and can be taken back; #isExiting guards the last stage and cannot.
 */
import { spawn } from 'node:child_process';
import { EventEmitter } from 'node:events';
import { join } from 'node:path';
import type * as Electron from 'electron';
import { createAppPaths, readPackage } from './appPaths';
import { BrowserWindow, onWindowOpened } from './browserWindow';
import type { Chromium } from './chromium/chromium';
import { errorBoxesClosed } from './dialogs/dialog';
import { emitPreventable } from './emitPreventable';
import { runningHost } from './runningHost';
import { releaseInstanceLock, takeInstanceLock, watchStarts } from './singleInstance';
import { startHost } from './startHost';

type Api = Pick<
  Electron.App,
  | 'name'
  | 'isPackaged'
  | 'dock'
  | 'commandLine'
  | 'whenReady'
  | 'quit'
  | 'exit'
  | 'relaunch'
  | 'requestSingleInstanceLock'
  | 'getPath'
  | 'setPath'
  | 'getAppPath'
  | 'getVersion'
  | 'getLocale'
  | 'getLocaleCountryCode'
  | 'getGPUInfo'
  | 'getGPUFeatureStatus'
  | 'setName'
  | 'setAboutPanelOptions'
  | 'setAsDefaultProtocolClient'
  | 'addRecentDocument'
>;

class App extends EventEmitter implements Api {
  /**
   * The order of these fields counts: #paths and name read #package as they are set.
   */
  readonly #package = readPackage(process.argv[1] ?? '');
  readonly #paths = createAppPaths(this.#package);
  readonly #switches: string[] = [];
  /**
   * Null until the first whenReady, by which #end knows that there is nothing to close.
   */
  #chromium: Promise<Chromium> | null = null;
  #gpuFeatureStatus: Record<string, string> = {};
  #isQuitting = false;
  #isExiting = false;
  #startsAgain = false;

  name = this.#package.name;
  readonly isPackaged = false;
  readonly dock = undefined;
  readonly commandLine = {
    // An empty value still counts as one: ('lang', 'de') gives --lang=de, ('lang', '') gives
    // --lang=, and ('lang') alone gives --lang.
    appendSwitch: (name: string, value?: string) =>
      void this.#switches.push(value === undefined ? `--${name}` : `--${name}=${value}`),
    // Compares whole names: after --use-angle=gl, 'use-angle' is found but 'use' is not.
    hasSwitch: (name: string) =>
      this.#switches.some((one) => one === `--${name}` || one.startsWith(`--${name}=`)),
  } as Electron.CommandLine;

  constructor() {
    super();
    onWindowOpened((window) => {
      window.webContents.on('render-process-gone', (event, details) =>
        this.emit('render-process-gone', event, window.webContents, details),
      );
      window.on('closed', () => this.#noteClosedWindow());
    });
    // With a listener, these signals no longer end Node at once, so the program can still refuse
    // or save in 'before-quit'.
    for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP'] as const)
      process.on(signal, () => this.quit());
  }

  /** Chromium is started only now, so that a start that ends at once never does. */
  async whenReady(): Promise<void> {
    // A failed start is kept too, so later calls reject with the same error and don't try again.
    this.#chromium ??= this.#start();
    await this.#chromium;
  }

  quit(): void {
    if (this.#isQuitting) return;
    // Set before the windows are asked, because closing the last one calls #noteClosedWindow,
    // which must not start a second quit. A refusal sets it back, and the next quit asks anew.
    this.#isQuitting = true;
    this.#isQuitting = this.#mayQuit();
    if (this.#isQuitting) this.exit();
  }

  exit(code?: number): void {
    // The first call decides the exit code. Neither 'before-quit' nor the windows are asked on
    // this way.
    if (this.#isExiting) return;
    this.#isExiting = true;
    void this.#end(code);
  }

  relaunch(): void {
    // Ends nothing by itself: the next process is started in #end, once this one quits or exits.
    this.#startsAgain = true;
  }

  requestSingleInstanceLock(): boolean {
    return takeInstanceLock(this.getPath('userData'));
  }

  getPath = (name: string) => this.#paths.get(name);
  setPath = (name: string, path: string) => this.#paths.set(name, path);
  getAppPath = () => this.#package.folder;
  getVersion = () => this.#package.version;
  getLocale = () => Intl.DateTimeFormat().resolvedOptions().locale;
  getLocaleCountryCode = () => new Intl.Locale(this.getLocale()).region ?? '';
  /**
   * The userData folder doesn't follow this name; it keeps to the one in the package.
   */
  setName(name: string): void {
    this.name = name;
  }
  setAboutPanelOptions = () => undefined;
  addRecentDocument = () => undefined;
  /** The system starts installed programs for links, and this one is not installed. */
  setAsDefaultProtocolClient = () => false;

  async getGPUInfo(): Promise<unknown> {
    const { gpu } = await runningHost().chromium.browser.send('SystemInfo.getInfo');
    this.#gpuFeatureStatus = gpu.featureStatus ?? {};
    // Sent after the caller's await has gone on, so a listener added right after it still hears
    // the event.
    setImmediate(() => this.emit('gpu-info-update'));
    return { gpuDevice: gpu.devices.map((device, index) => ({ ...device, active: index === 0 })) };
  }
  getGPUFeatureStatus = () => this.#gpuFeatureStatus as unknown as Electron.GPUFeatureStatus;

  async #start(): Promise<Chromium> {
    // The rest of the program's first steps may still add switches, or end it.
    await new Promise(setImmediate);
    const chromium = await startHost({
      programName: this.name,
      profileFolder: join(this.getPath('userData'), 'chromium'),
      switches: this.#switches,
    });
    // This also fires when #end closes Chromium itself; #isExiting then makes it do nothing.
    void chromium.exited.then(() => this.#endWithChromium());
    watchStarts(this.getPath('userData'), ({ argv, workingDirectory }) =>
      this.emit('second-instance', {}, argv, workingDirectory),
    );
    return chromium;
  }

  /** The program can prevent each step on the way out. */
  #mayQuit(): boolean {
    if (emitPreventable(this, 'before-quit')) return false;
    for (const window of BrowserWindow.getAllWindows()) {
      // Closing destroys the window before it returns, unless the program prevents it. If the
      // second of three windows refuses, the first is gone, the third is never asked and the
      // program goes on.
      window.close();
      if (!window.isDestroyed()) return false;
    }
    return !emitPreventable(this, 'will-quit');
  }

  #noteClosedWindow(): void {
    if (this.#isQuitting || this.#isExiting || BrowserWindow.getAllWindows().length > 0) return;
    // emit returns false if nobody listens; with a listener, the program decides itself whether to
    // quit.
    if (!this.emit('window-all-closed')) this.quit();
  }

  /** Without Chromium there is no window, nor can there be another. */
  #endWithChromium(): void {
    if (this.#isExiting) return;
    const windows = BrowserWindow.getAllWindows();
    if (windows.length > 0) {
      console.error('Chromium has ended, and the program with it.');
      process.exitCode = 1;
    }
    // Destroyed rather than closed, so that no 'close' listener can hold on to a window without a
    // page.
    for (const window of windows) window.destroy();
    this.quit();
  }

  async #end(code: number | undefined): Promise<void> {
    await errorBoxesClosed();
    // One that failed to start leaves nothing to close.
    await (await this.#chromium?.catch(() => null))?.close();
    // Has to come before the spawn, or the new process could find the lock still taken.
    releaseInstanceLock();
    if (this.#startsAgain) {
      const args = [...process.execArgv, ...process.argv.slice(1)];
      spawn(process.execPath, args, { detached: true, stdio: 'inherit' }).unref();
    }
    process.exit(code ?? process.exitCode);
  }
}

/**
 * Made on import, so package.json is read and signals are caught from then on.
 */
export const app = new App();
