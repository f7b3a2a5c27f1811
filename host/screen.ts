import type * as Electron from 'electron';
import type { DevtoolsSession } from './chromium/devtools';

type Api = Pick<
  Electron.Screen,
  'getAllDisplays' | 'getDisplayMatching' | 'getDisplayNearestPoint' | 'getCursorScreenPoint'
>;

const READ_SCREEN = `({
  width: screen.width, height: screen.height, colorDepth: screen.colorDepth,
  workArea: {
    x: screen.availLeft, y: screen.availTop,
    width: screen.availWidth, height: screen.availHeight,
  },
  scaleFactor: devicePixelRatio, rotation: screen.orientation.angle,
})`;

let display: Electron.Display | null = null;
let cursor: Electron.Point = { x: 0, y: 0 };

/** A page sees the display that it is on; the host knows of no other. */
export async function readDisplay(session: DevtoolsSession): Promise<void> {
  const { result } = await session.send('Runtime.evaluate', {
    expression: READ_SCREEN,
    returnByValue: true,
  });
  const { width, height, ...rest } = result.value;
  const size = { width, height };
  // Of a display, only what a page can tell is offered.
  display = { id: 1, size, bounds: { x: 0, y: 0, ...size }, ...rest } as Electron.Display;
}

/** Pages tell where the mouse is with whatever they send. */
export function noteCursor(point: Electron.Point): void {
  cursor = point;
}

function onlyDisplay(): Electron.Display {
  if (!display) throw new Error('The screen is not known before the application is ready');
  return display;
}

export const screen: Api = {
  getAllDisplays: () => [onlyDisplay()],
  getDisplayMatching: onlyDisplay,
  getDisplayNearestPoint: onlyDisplay,
  getCursorScreenPoint: () => ({ ...cursor }),
};

/** The bounds of a window in the middle of another, or of the screen. */
export function centred(
  { width, height }: Electron.Size,
  area: Electron.Rectangle = onlyDisplay().workArea,
): Electron.Rectangle {
  const start = (room: number, size: number) => Math.max(0, Math.round((room - size) / 2));
  return {
    x: area.x + start(area.width, width),
    y: area.y + start(area.height, height),
    width,
    height,
  };
}
