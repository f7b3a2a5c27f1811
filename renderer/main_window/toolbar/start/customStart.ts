import {
  airStartAltitudeM,
  type BoatPosition,
  type CustomStartMode,
  type StartPosition,
} from '@app/stores/startPosition';

export const PIN_START_MODES: readonly CustomStartMode[] = ['ground', 'air', 'carrier', 'frigate'];

export const CARRIER_DECK_POSITIONS: readonly BoatPosition[] = [
  'catapult_1',
  'catapult_2',
  'catapult_3',
  'catapult_4',
  'deck',
];

export const DEFAULT_BOAT_APPROACH_NM = 1.5;

/** What a free start point becomes in another mode: it keeps only what that mode knows. */
export function inStartMode(position: StartPosition, mode: CustomStartMode): StartPosition {
  const isAir = mode === 'air';
  const isShip = mode === 'carrier' || mode === 'frigate';
  return {
    ...position,
    customStartMode: mode,
    airAltitudeM: isAir ? airStartAltitudeM(position) : undefined,
    airSpeedMs: isAir ? position.airSpeedMs : undefined,
    airSpeedUnit: position.airSpeedUnit ?? 'kt',
    airSpeedEnum: undefined,
    boatPosition: mode === 'carrier' ? 'catapult_1' : undefined,
    boatApproachNm: isShip ? DEFAULT_BOAT_APPROACH_NM : undefined,
  };
}

/** Null unless both texts are numbers within the globe's limits. */
export function parseCoordinates(
  latitudeText: string,
  longitudeText: string,
): { latitude: number; longitude: number } | null {
  const latitude = parseWithin(latitudeText, 90);
  const longitude = parseWithin(longitudeText, 180);
  return latitude === null || longitude === null ? null : { latitude, longitude };
}

/** Many pilots type a comma, Japanese keyboards wide figures, and web pages have a real minus. */
function parseWithin(text: string, limit: number): number | null {
  const figure = text.normalize('NFKC').trim().replace(',', '.').replace('−', '-');
  const value = figure === '' ? Number.NaN : Number(figure);
  return Math.abs(value) <= limit ? value : null;
}
