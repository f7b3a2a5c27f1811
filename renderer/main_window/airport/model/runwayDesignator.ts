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

/**
 * Right before the aiming points, or on a short runway right behind the threshold's stripes. On the
 * shortest it is as small as it takes for the two ends' not to meet.
 */
export function runwayDesignator(runway: AirportRunway, end: EndIndex): Designator {
  const text = runway.ends[end].name.replace(/(?=[LCR]$)/, '\n');
  const middleM = landingLength(runway) / 2;
  const lines = LINE_HEIGHT * text.split('\n').length;
  const sizeM = Math.min(20, 0.4 * runway.width, middleM / 3 / lines);
  const heightM = lines * sizeM;
  const fromM =
    2 * middleM < SHORT_RUNWAY_M
      ? Math.min(stripesEndM(runway.width) + GAP_M, 0.95 * middleM - heightM)
      : AIMING_POINT_START_M - GAP_M - heightM;
  const position = pastThreshold(runway, end, fromM + heightM / 2);
  return { text, position, sizeM, fromM, toM: fromM + heightM };
}
