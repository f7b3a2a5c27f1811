import { drawnBox, readAircraftDrawing, svgText } from '@app/map/aircraft/shapes/aircraftDrawing';
import { aircraftIconCode, loadAircraftShapeSvg } from '@app/map/aircraft/shapes/aircraftShapes';
import type { OwnshipPosition } from '@app/stores/ownshipPosition';
import { AIRPLANE_OUTLINE, HELICOPTER_OUTLINE } from '@app/stores/settings/ownshipOutlines';
import {
  OWNSHIP_STYLE,
  type OwnshipKind,
  type OwnshipPalette,
} from '@app/stores/settings/ownshipStyle';

type Paint = Pick<OwnshipPalette, 'fill' | 'edge'>;

const SIDE = OWNSHIP_STYLE.image.size / OWNSHIP_STYLE.image.pixelRatio;
/** Of a silhouette within the image; the rest is for its edge. */
const SILHOUETTE_SIDE = 58;
const HELICOPTER_SIDE = 58;

/** The aircraft in the simulator as SVG: its type where that has a silhouette, or else its kind. */
export async function loadOwnshipImage(
  { icaoType, aircraftCategory }: Pick<OwnshipPosition, 'icaoType' | 'aircraftCategory'>,
  paint: Paint,
): Promise<string> {
  const kind = aircraftCategory === 'helicopter' ? 'helicopter' : 'airplane';
  const types = [aircraftIconCode(icaoType)];
  if (kind === 'airplane') types.push(OWNSHIP_STYLE.genericType);
  for (const type of types) {
    const shape = await loadAircraftShapeSvg(type);
    const silhouette = shape && aircraftSilhouetteImage(shape, paint);
    if (silhouette) return silhouette;
  }
  return ownshipIconImage(kind, paint);
}

/** The picture for aircraft without a silhouette of their own, as SVG. */
export function ownshipIconImage(kind: OwnshipKind, { fill, edge }: Paint): string {
  return image(
    `0 0 ${SIDE} ${SIDE}`,
    `<g fill="${fill}" stroke="${edge}" stroke-width="${OWNSHIP_STYLE.strokeWidth}"
      stroke-linejoin="round">${kind === 'airplane' ? airplane() : helicopter()}</g>`,
  );
}

/** The silhouette of an aircraft type with an edge around it, as SVG; null if there is none to see. */
export function aircraftSilhouetteImage(svg: string, { fill, edge }: Paint): string | null {
  const drawing = readAircraftDrawing(svg);
  if (!drawing) return null;
  const { x, y, width, height } = drawnBox(drawing);
  if (width <= 0 || height <= 0) return null;

  const unit = Math.max(width, height) / SILHOUETTE_SIDE;
  const side = SIDE * unit;
  const view = [x + (width - side) / 2, y + (height - side) / 2, side, side].join(' ');
  const strokeWidth = OWNSHIP_STYLE.strokeWidth * unit;
  const body = [...drawing.children].map((child) => svgText(child)).join('');
  return image(
    view,
    `<g fill="${edge}" stroke="${edge}" stroke-width="${strokeWidth}" stroke-linejoin="round">${body}</g>
    <g fill="${fill}">${body}</g>`,
  );
}

const image = (viewBox: string, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${SIDE}" height="${SIDE}" viewBox="${viewBox}">${content}</svg>`;

function airplane(): string {
  const corners = AIRPLANE_OUTLINE.map(([x, y]) => `${x * SIDE},${y * SIDE}`);
  return `<polygon points="${corners.join(' ')}"/>`;
}

function helicopter(): string {
  const { viewBox, body, rotor } = HELICOPTER_OUTLINE;
  const scale = HELICOPTER_SIDE / Math.max(viewBox.width, viewBox.height);
  const x = SIDE / 2 - scale * (viewBox.x + viewBox.width / 2);
  const y = SIDE / 2 - scale * (viewBox.y + viewBox.height / 2);
  const blades = [rotor.angleDeg, rotor.angleDeg + 90]
    .map(
      (angle) =>
        `<rect x="${-rotor.radius}" y="${-rotor.bladeWidth / 2}" width="${2 * rotor.radius}"
          height="${rotor.bladeWidth}" rx="${rotor.bladeWidth / 2}"
          transform="translate(${rotor.x} ${rotor.y}) rotate(${angle})"/>`,
    )
    .join('');
  // The blades are filled once more, so that no edge is seen where they cross.
  return `
    <g transform="translate(${x} ${y}) scale(${scale})" paint-order="stroke"
      stroke-width="${OWNSHIP_STYLE.strokeWidth / scale}">
      ${blades}<g stroke="none">${blades}</g><path d="${body}"/>
    </g>`;
}
