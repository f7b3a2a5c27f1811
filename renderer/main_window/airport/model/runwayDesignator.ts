import type { AirportRunway } from '@common/airports/airportData';
import type { LonLat } from '@common/geo/position';
import type { EndIndex } from './runwayGeometry';
import { AIMING_POINT_START_M, landingLength, pastThreshold, stripesEndM } from './runwayMarks';

/** On shorter runways the designators of both ends would meet, or change places. */
const SHORT_RUNWAY_M = 700;
const LINE_HEIGHT = 1.2;
/** To the paint before or behind it. */
const GAP_M = 5;

export interface Designator {
  /** The letter of parallel runways has a line of its own. */
  text: string;
  /** The middle of the text. */
  position: LonLat;
  /** Of the text, on the ground. */
  sizeM: number;
  /** The stretch that it covers, from the threshold. */
  fromM: number;
  toM: number;
}

/** Right before the aiming points, or on a short runway right behind the threshold's stripes. */
export function runwayDesignator(runway: AirportRunway, end: EndIndex): Designator {
  const text = runway.ends[end].name.replace(/(?=[LCR]$)/, '\n');
  const sizeM = Math.min(20, 0.4 * runway.width);
  const heightM = text.split('\n').length * LINE_HEIGHT * sizeM;
  const fromM =
    landingLength(runway) < SHORT_RUNWAY_M
      ? stripesEndM(runway.width) + GAP_M
      : AIMING_POINT_START_M - GAP_M - heightM;
  const position = pastThreshold(runway, end, fromM + heightM / 2);
  return { text, position, sizeM, fromM, toM: fromM + heightM };
}
