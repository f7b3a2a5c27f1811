import type { EventEmitter } from 'node:events';
import type { Rectangle, Size } from 'electron';
import { type DevtoolsSession, ignoreGone } from './chromium/devtools';

export type WindowMode = 'normal' | 'minimized' | 'maximized' | 'fullscreen';

/** Where a window is and how it fills the screen, as last asked for or last seen. */
export class WindowPlace {
  mode: WindowMode = 'normal';
  bounds: Rectangle;
  /** The bounds to which the window returns from its other modes. */
  normalBounds: Rectangle;
  /** Known from the first time that the page's size is set. */
  #titleBarHeight = 0;
  readonly #minimum: Size;
  readonly #session: Promise<DevtoolsSession>;
  readonly #events: EventEmitter;
  #lastChange: Promise<unknown>;

  constructor(
    events: EventEmitter,
    session: Promise<DevtoolsSession>,
    bounds: Rectangle,
    minimum: Size,
  ) {
    this.#events = events;
    this.#session = session;
    this.#minimum = minimum;
    this.bounds = this.normalBounds = this.#withinLimits(bounds);
    this.#lastChange = session;
    this.setBounds(bounds);
  }

  setBounds(bounds: Partial<Rectangle>): void {
    this.bounds = this.#withinLimits({ ...this.bounds, ...bounds });
    if (this.mode === 'normal') this.normalBounds = this.bounds;
    const { x, y, width, height } = this.bounds;
    this.#changeBounds({ left: x, top: y, width, height });
  }

  /** The page lies below the title bar. */
  contentBounds(): Rectangle {
    const { x, y, width, height } = this.bounds;
    return { x, y: y + this.#titleBarHeight, width, height: height - this.#titleBarHeight };
  }

  setContentSize(width: number, height: number): void {
    this.bounds = { ...this.bounds, width, height: height + this.#titleBarHeight };
    this.#change(async (session, windowId) => {
      await session.send('Browser.setContentsSize', { windowId, width, height });
      const { bounds } = await session.send('Browser.getWindowForTarget');
      this.#titleBarHeight = (bounds.height ?? height) - height;
    });
  }

  setMode(mode: WindowMode): void {
    // Chromium goes from one special mode to another by way of the normal one.
    this.#changeBounds({ windowState: 'normal' });
    if (mode !== 'normal') this.#changeBounds({ windowState: mode });
  }

  /** Takes over what the pilot or the system has done to the window. */
  async refresh(): Promise<void> {
    const session = await this.#session;
    const { bounds } = await session.send('Browser.getWindowForTarget');
    const { left: x = 0, top: y = 0, width = 0, height = 0, windowState = 'normal' } = bounds;
    const modeBefore = this.mode;
    this.mode = windowState;
    this.bounds = { x, y, width, height };
    if (windowState === 'normal') this.normalBounds = this.bounds;

    if (windowState === modeBefore) return;
    if (modeBefore === 'fullscreen') this.#events.emit('leave-full-screen');
    if (windowState === 'fullscreen') this.#events.emit('enter-full-screen');
  }

  #changeBounds(bounds: ChromiumBounds): void {
    this.#change((session, windowId) =>
      session.send('Browser.setWindowBounds', { windowId, bounds }),
    );
  }

  /** One after the other, since each begins where the one before has left the window. */
  #change(send: (session: DevtoolsSession, windowId: number) => Promise<unknown>): void {
    this.#lastChange = this.#lastChange
      .then(async () => {
        const session = await this.#session;
        const { windowId } = await session.send('Browser.getWindowForTarget');
        await send(session, windowId);
        await this.refresh();
      })
      .catch(ignoreGone);
  }

  #withinLimits({ x, y, width, height }: Rectangle): Rectangle {
    const { width: minWidth, height: minHeight } = this.#minimum;
    return { x, y, width: Math.max(width, minWidth), height: Math.max(height, minHeight) };
  }
}

interface ChromiumBounds {
  left?: number;
  top?: number;
  width?: number;
  height?: number;
  windowState?: WindowMode;
}
