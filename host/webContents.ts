/*
 * Offers a part of Electron's WebContents on top of a DevTools session with a Chromium page.
 * Commands wait on one shared promise, which resolves once the page is attached: listeners set,
 * requests watched and the message link laid. From then on, Chromium's events keep the address and
 * the page's state current and are emitted again under Electron's names. Messages from the page
 * come in through the link, and calls among them are answered by ipcMain's handlers. A loop beside
 * all this asks the page for a sign of life until the object is destroyed.
 */
import { EventEmitter } from 'node:events';
import { setTimeout as sleep } from 'node:timers/promises';
import type * as Electron from 'electron';
import { captureScreenshot } from './captureScreenshot';
import type { ChromiumPage } from './chromium/chromium';
import { type DevtoolsSession, ignoreGone } from './chromium/devtools';
import { consoleMessage, exceptionMessage } from './consoleMessage';
import { emitPreventable } from './emitPreventable';
import { ipcMain } from './ipcMain';
import type { PackedArgs, PageMessage } from './pages/messages';
import { toPageUrl, toProgramUrl } from './pages/pageAddress';
import { linkPage, type PageLink } from './pages/pageLink';
import { watchRequests } from './pages/pageRequests';
import { runningHost } from './runningHost';

type Api = Pick<
  Electron.WebContents,
  | 'id'
  | 'send'
  | 'loadURL'
  | 'reload'
  | 'getURL'
  | 'getZoomFactor'
  | 'capturePage'
  | 'insertCSS'
  | 'removeInsertedCSS'
  | 'setBackgroundThrottling'
  | 'isDestroyed'
  | 'toggleDevTools'
  | 'setWindowOpenHandler'
  | 'forcefullyCrashRenderer'
>;
type Invocation = Extract<PageMessage, { type: 'invoke' }>;
type AttachedPage = ChromiumPage & { link: PageLink };

/** A longer answer is fetched by the page, which takes half the time. */
const PARCEL_LENGTH = 500_000;
const SIGN_OF_LIFE_EVERY_MS = 5_000;
/**
 * Counted from the question, not from the last answer: a page that freezes just after answering is
 * reported after about 25 seconds, 5 of pause and 20 of waiting.
 */
const HUNG_AFTER_MS = 20_000;
/** Chromium's names for how a page's process ended, where Electron has others. */
const GONE_REASONS: Record<string, string> = { normal: 'clean-exit', abnormal: 'abnormal-exit' };
/** The code for a load that failed; Chromium gives the reason as a text alone. */
const LOAD_FAILED = -2;

let lastId = 0;

/** The page in a window. */
export class WebContents extends EventEmitter implements Api {
  readonly id = ++lastId;
  /**
   * Settles only when #attach is through, so commands given right after construction wait instead
   * of reaching a half prepared page.
   */
  readonly #page: Promise<AttachedPage>;
  #isDestroyed = false;
  /** False before the first page, and after a crash until the next one. */
  #hasPage = false;
  #url = '';
  #zoomFactor = 1;
  #decideOnWindow: Parameters<Api['setWindowOpenHandler']>[0] = () => ({ action: 'deny' });

  constructor(page: Promise<ChromiumPage>, preloadFile: string | undefined) {
    super();
    this.#page = page.then((emptyPage) => this.#attach(emptyPage, preloadFile));
  }

  async #attach(page: ChromiumPage, preloadFile: string | undefined): Promise<AttachedPage> {
    const { session, targetId } = page;
    // The listeners are set before the first command, so that no event which the commands below
    // bring about is missed.
    this.#watchLoading(session, targetId);
    this.#watchTrouble(session);
    const { userAgent } = runningHost();
    await session.send('Emulation.setUserAgentOverride', { userAgent });
    await session.send('Page.enable');
    await session.send('Page.setLifecycleEventsEnabled', { enabled: true });
    await watchRequests(session, (url, frameId) => {
      const isByPage = frameId === targetId && url !== this.#url.replace(/#.*/, '');
      return !isByPage || !emitPreventable(this, 'will-navigate', { url }, url);
    });
    const link = await linkPage(session, preloadFile, (message, documentId) =>
      this.#receive(message, documentId),
    );
    return { ...page, link };
  }

  async loadURL(address: string): Promise<void> {
    // Set before anything is awaited: getURL answers with the new address at once, and the request
    // watcher knows the coming navigation as the program's own. The frameNavigated event later
    // replaces it with the address that was reached.
    this.#url = address;
    const { session } = await this.#page;
    const { errorText } = await session.send('Page.navigate', { url: toPageUrl(address) });
    if (!errorText) return;
    // A failed load is told twice, by this event and by the rejection below, so a caller that
    // listens to the event still has to handle the promise.
    emitPreventable(this, 'did-fail-load', {}, LOAD_FAILED, errorText, address, true);
    throw new Error(`${errorText} loading '${address}'`);
  }

  send(name: string, ...args: unknown[]): void {
    // The arguments become an object like an array: 'a' and 'b' turn into { 0: 'a', 1: 'b',
    // length: 2 }. The length keeps their count even where one of them is undefined. listOf undoes
    // the same packing for messages from the page.
    const event = { type: 'event', name, args: { ...args, length: args.length } } as const;
    this.tell(({ link }) => link.post(event));
  }

  reload(): void {
    this.tell(({ session }) => session.send('Page.reload'));
  }

  forcefullyCrashRenderer(): void {
    this.tell(({ session }) => session.send('Page.crash'));
  }

  getURL = () => this.#url;
  getZoomFactor = () => this.#zoomFactor;
  isDestroyed = () => this.#isDestroyed;

  /** Asked for in vain: Chromium decides that alone. */
  setBackgroundThrottling = () => undefined;

  capturePage = () => this.run(({ session }) => captureScreenshot(session));

  insertCSS = (text: string): Promise<string> =>
    this.run(async ({ session, targetId: frameId }) => {
      // The CSS domain can't be enabled before the DOM domain, which is why removeInsertedCSS
      // turns them off in the opposite order.
      await session.send('DOM.enable');
      await session.send('CSS.enable');
      const { styleSheetId } = await session.send('CSS.createStyleSheet', { frameId });
      await session.send('CSS.setStyleSheetText', { styleSheetId, text });
      return styleSheetId;
    });

  removeInsertedCSS = (styleSheetId: string): Promise<void> =>
    this.run(async ({ session }) => {
      // The sheet is emptied rather than deleted, which takes its rules off the page.
      await session.send('CSS.setStyleSheetText', { styleSheetId, text: '' });
      await session.send('CSS.disable');
      await session.send('DOM.disable');
    });

  setWindowOpenHandler(handler: Parameters<Api['setWindowOpenHandler']>[0]): void {
    this.#decideOnWindow = handler;
  }

  toggleDevTools(): void {
    this.tell(({ targetId }) =>
      runningHost().chromium.browser.send('Target.openDevTools', { targetId }),
    );
  }

  destroy(): void {
    if (this.#isDestroyed) return;
    // Set before the event, so that a listener which calls destroy again returns at once. It also
    // ends the loop of #watchAnswers after its current round.
    this.#isDestroyed = true;
    this.emit('destroyed');
    this.tell(({ targetId }) =>
      runningHost().chromium.browser.send('Target.closeTarget', { targetId }),
    );
  }

  /** Runs commands of Chromium's on the page. */
  async run<Answer>(command: (page: AttachedPage) => Promise<Answer>): Promise<Answer> {
    return command(await this.#page);
  }

  /** Runs commands that nobody waits for. */
  tell(command: (page: AttachedPage) => Promise<unknown>): void {
    this.run(command).catch(ignoreGone);
  }

  #receive(message: PageMessage, documentId: number): void {
    // First, since it tells where the pointer is, which the handlers ask for.
    this.emit('page-message', message);
    switch (message.type) {
      case 'invoke':
        void this.#answer(message, documentId);
        break;
      case 'send':
        ipcMain.emit(message.name, { sender: this }, ...listOf(message.args));
        break;
      case 'open':
        this.#decideOnWindow({
          url: toProgramUrl(message.url),
          frameName: '',
          features: '',
          disposition: 'new-window',
          referrer: { url: this.#url, policy: 'default' },
        });
        break;
      case 'zoom':
        this.#zoomFactor = message.factor;
        break;
      case 'drop':
        this.tell(({ link }) => link.resumeDrop(message.count));
    }
  }

  async #answer({ id, name, args }: Invocation, documentId: number): Promise<void> {
    // The answers carry the documentId of the question, which ties them to the document that
    // asked, even if the page has moved on meanwhile.
    const { link } = await this.#page;
    try {
      const value = await ipcMain.answer(name, this, listOf(args));
      // The text serves to measure the answer and as the parcel's content; a short answer is
      // posted as the value itself. A handler that returns undefined has no JSON, so it counts as
      // length 0 and goes the short way.
      const text = JSON.stringify(value) ?? '';
      if (text.length < PARCEL_LENGTH) {
        await link.post({ type: 'answer', id, value }, documentId);
      } else {
        const path = runningHost().pageServer.keepForPage(text);
        await link.post({ type: 'parcel', id, path }, documentId);
      }
    } catch (error) {
      console.error(`Error occurred in handler for '${name}':`, error);
      // A handler for 'run' that throws new Error('no') gives "Error invoking remote method 'run':
      // Error: no".
      const text = `Error invoking remote method '${name}': ${error}`;
      await link.post({ type: 'failure', id, text }, documentId);
    }
  }

  #watchLoading(session: DevtoolsSession, targetId: string): void {
    session.on('Page.frameStartedNavigating', ({ frameId, url, navigationType }) => {
      const isMainFrame = frameId === targetId;
      const isSameDocument = navigationType === 'sameDocument';
      const details = { url: toProgramUrl(url), isMainFrame, isSameDocument };
      emitPreventable(this, 'did-start-navigation', details);
    });
    session.on('Page.frameNavigated', ({ frame }) => {
      // Frames inside the page have a parent; their navigations must not change the address of the
      // page.
      if (frame.parentId) return;
      this.#url = toProgramUrl(frame.url);
      this.#hasPage = true;
    });
    session.on('Page.lifecycleEvent', ({ name, frameId }) => {
      if (name === 'firstPaint' && frameId === targetId && this.#hasPage) this.emit('first-paint');
    });
    session.on('Page.loadEventFired', () => {
      this.emit('did-finish-load');
      // Or the mouse's back button would lead to the empty page of the beginning.
      session.send('Page.resetNavigationHistory').catch(ignoreGone);
    });
    session.on('Target.targetDestroyed', () => this.emit('closed-by-pilot'));
  }

  #watchTrouble(session: DevtoolsSession): void {
    session.on('Runtime.consoleAPICalled', (call) =>
      emitPreventable(this, 'console-message', consoleMessage(call)),
    );
    session.on('Runtime.exceptionThrown', (exception) =>
      emitPreventable(this, 'console-message', exceptionMessage(exception)),
    );
    session.on('Target.targetCrashed', ({ status, errorCode }) => {
      // Until the next frameNavigated this silences 'first-paint' and 'unresponsive', so a crashed
      // page is not reported as hung too.
      this.#hasPage = false;
      // Reasons without an entry pass unchanged: 'normal' becomes 'clean-exit', while 'crashed'
      // stays 'crashed'.
      const details = { reason: GONE_REASONS[status] ?? status, exitCode: errorCode };
      this.emit('render-process-gone', {}, details);
    });
    void this.#watchAnswers(session);
  }

  /** Asks the page for a sign of life now and then. */
  async #watchAnswers(session: DevtoolsSession): Promise<void> {
    while (!this.#isDestroyed) {
      // Without a reference, the timer does not keep the process alive when nothing else does.
      await sleep(SIGN_OF_LIFE_EVERY_MS, null, { ref: false });
      let isHung = false;
      const alarm = setTimeout(() => {
        // emit returns true only if somebody listens, so 'responsive' follows only an
        // 'unresponsive' that was heard.
        isHung = this.#hasPage && this.emit('unresponsive');
      }, HUNG_AFTER_MS).unref();
      // Stays pending while the page is stuck, which holds the loop here. One alarm belongs to one
      // question, so a hang is told once, however long it lasts.
      await session.send('Runtime.evaluate', { expression: '0' }).catch(ignoreGone);
      clearTimeout(alarm);
      if (isHung) this.emit('responsive');
    }
  }
}

/**
 * Array.from reads the length and the numbered keys: { 0: 'a', 1: 'b', length: 2 } gives ['a',
 * 'b'].
 */
function listOf(args: PackedArgs): unknown[] {
  return Array.from(args);
}
