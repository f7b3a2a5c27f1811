import { readAircraftDrawing } from './aircraftDrawing';
import { AIRCRAFT_SHAPE_NAMES } from './aircraftShapeNames';

/** The silhouette for types that have none of their own, by how their code begins. */
export const AIRCRAFT_SHAPE_FALLBACKS: Record<string, string> = {
  B73: 'B738',
  B74: 'B744',
  B75: 'B752',
  B76: 'B763',
  B77: 'B77W',
  B78: 'B789',
  A31: 'A320',
  A32: 'A320',
  A33: 'A333',
  A34: 'A343',
  A35: 'A359',
  A38: 'A388',
  E17: 'E170',
  E19: 'E195',
  CRJ: 'CRJ9',
  DH8: 'DH8D',
  BCS: 'BCS3',
  B3X: 'B38M',
  AT7: 'AT75',
  AT4: 'AT45',
  H13: 'EC35',
  H14: 'EC45',
  H16: 'EC45',
  EC5: 'EC45',
  EC1: 'EC20',
  EC3: 'EC20',
  AS5: 'EC20',
  S76: 'S61',
  B06: 'R44',
  B40: 'R44',
};
const FAMILY_CODE_LENGTH = 3;

/** The type in what was filed: "H/B744/L" names a B744. */
export function aircraftIconCode(filedAircraft: string): string {
  return filedAircraft
    .replace(/^[A-Z]\//, '')
    .replace(/\/.*$/s, '')
    .trim()
    .toUpperCase();
}

/** The silhouettes that can stand for a type, the best first. */
export function aircraftShapeCandidates(type: string): string[] {
  const family = AIRCRAFT_SHAPE_FALLBACKS[type.slice(0, FAMILY_CODE_LENGTH)];
  return family && family !== type ? [type, family] : [type];
}

/** The silhouette of a type or else of its family, as SVG; null where there is neither. */
export async function loadAircraftShapeSvg(type: string): Promise<string | null> {
  for (const name of aircraftShapeCandidates(type)) {
    const svg = await fetchShape(name);
    if (svg) return svg;
  }
  return null;
}

async function fetchShape(name: string): Promise<string | null> {
  // Types come from flight plans that anybody can file, and become part of an address.
  if (!AIRCRAFT_SHAPE_NAMES.has(name)) return null;
  try {
    const response = await fetch(`./aircraft-shapes/${encodeURIComponent(name)}.svg`);
    const text = response.ok ? await response.text() : '';
    return readAircraftDrawing(text) ? text : null;
  } catch {
    return null; // Whoever asks again may have more luck.
  }
}
