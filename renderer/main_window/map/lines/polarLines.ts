/*
 * Draws the parts of lines beyond the map's latitude edge as one SVG path laid over the canvas.
 * The pieces are cut once, then projected anew on every 'render' event, so that they follow the
 * camera. The returned function takes away both the listener and the element.
 */
import { greatCircleNm } from '@common/geo/greatCircle';
import type { LonLat, Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { splitAtMapEdge } from './routeLine';

interface LineLook {
  color: string;
  widthPx: number;
  opacity: number;
}

const SVG = 'http://www.w3.org/2000/svg';
/** A place behind the globe is drawn where something nearer lies. */
const MAX_ERROR_NM = 60;

/**
 * Draws what leads over a pole, where the map itself has no ground and so no lines. Answers how to
 * remove it.
 */
export function showPolarLines(
  map: MapLibreMap,
  lines: readonly LonLat[][],
  { color, widthPx, opacity }: LineLook,
): () => void {
  const pieces = lines.flatMap((line) => splitAtMapEdge(line).beyond);
  if (pieces.length === 0) return () => undefined;
  const picture = document.createElementNS(SVG, 'svg');
  picture.setAttribute('class', 'pointer-events-none absolute inset-0 size-full fill-none');
  const path = document.createElementNS(SVG, 'path');
  path.setAttribute('stroke', color);
  path.setAttribute('stroke-width', `${widthPx}`);
  path.setAttribute('stroke-opacity', `${opacity}`);
  path.setAttribute('stroke-linejoin', 'round');
  picture.append(path);
  map.getCanvasContainer().append(picture);

  const draw = () => {
    // One hidden point drops its whole piece, since the path would otherwise run to a wrong spot
    // on the screen.
    const seen = pieces.filter((piece) => piece.every((point) => isSeen(map, point)));
    path.setAttribute('d', seen.map((piece) => pathOf(map, piece)).join(' '));
  };
  // A map at rest may not render again soon, so the first drawing doesn't wait for the event.
  draw();
  map.on('render', draw);
  return () => {
    map.off('render', draw);
    picture.remove();
  };
}

const pathOf = (map: MapLibreMap, piece: readonly LonLat[]): string =>
  `M${piece
    .map((point) => map.project(point))
    .map(({ x, y }) => `${x} ${y}`)
    .join('L')}`;

function isSeen(map: MapLibreMap, point: LonLat): boolean {
  // For a hidden place the way back from the pixel ends on the nearer ground, far from where it
  // began.
  const { lng, lat } = map.unproject(map.project(point));
  const place = ([longitude, latitude]: LonLat): Position => ({ longitude, latitude });
  return greatCircleNm(place(point), place([lng, lat])) < MAX_ERROR_NM;
}
