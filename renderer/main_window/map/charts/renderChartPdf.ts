import type { LonLat } from '@common/geo/position';
import { pageCornersOnMap } from './pageCornersOnMap';
import { type Four, type PagePoint, readGeoPdfGeoreference } from './readGeoPdfGeoreference';

/** Black lines on white paper, or light ones on a dark ground. */
export type ChartInk = 'dark' | 'light';

export interface DrawnChart {
  canvas: HTMLCanvasElement;
  /** Where it belongs on the map, clockwise from the top left. */
  corners: Four<LonLat>;
}

export class ChartNotGeoreferencedError extends Error {
  override name = 'ChartNotGeoreferencedError';

  constructor() {
    super('The chart PDF carries no georeference');
  }
}

const PIXELS_PER_POINT = 4;

/** Draws the first page of a chart that says where on earth it lies. */
export async function renderChartPdf(
  pdf: Uint8Array,
  ink: ChartInk,
  airport: LonLat | null,
): Promise<DrawnChart> {
  const georeference = readGeoPdfGeoreference(pdf);
  if (!georeference) throw new ChartNotGeoreferencedError();

  const { getDocument } = await import('./pdfLibrary');
  const opening = getDocument({ data: pdf.slice(), useWasm: false, useWorkerFetch: false });
  try {
    const page = await (await opening.promise).getPage(1);
    if (page.rotate % 360 !== 0) throw new Error('The page is turned');

    const viewport = page.getViewport({ scale: PIXELS_PER_POINT });
    const canvas = document.createElement('canvas');
    canvas.width = Math.ceil(viewport.width);
    canvas.height = Math.ceil(viewport.height);
    await page.render({ canvas, viewport }).promise;
    if (ink === 'light') turnInkLight(canvas);

    const pagePoint = (x: number, y: number): PagePoint => {
      const [pageX = 0, pageY = 0] = viewport.convertToPdfPoint(x, y);
      return [pageX, pageY];
    };
    const pageCorners: Four<PagePoint> = [
      pagePoint(0, 0),
      pagePoint(canvas.width, 0),
      pagePoint(canvas.width, canvas.height),
      pagePoint(0, canvas.height),
    ];
    const corners = pageCornersOnMap(georeference, pageCorners, airport);
    if (!corners) throw new ChartNotGeoreferencedError();
    return { canvas, corners };
  } finally {
    await opening.destroy();
  }
}

/** What white paper becomes, and how much brighter black lines are than that. */
const LIGHT_INK = { paper: '#0e141e', contrast: '#ddd7cd' };

/** Lays colours over the whole picture, which takes a fraction of the time that its pixels would. */
function turnInkLight(canvas: HTMLCanvasElement): void {
  const context = canvas.getContext('2d');
  if (!context) throw new Error('No 2D canvas for the chart');
  const lay = (mode: GlobalCompositeOperation, color: string) => {
    context.globalCompositeOperation = mode;
    context.fillStyle = color;
    context.fillRect(0, 0, canvas.width, canvas.height);
  };
  context.resetTransform();
  lay('color', 'gray');
  lay('difference', 'white');
  lay('multiply', LIGHT_INK.contrast);
  lay('lighter', LIGHT_INK.paper);
}
