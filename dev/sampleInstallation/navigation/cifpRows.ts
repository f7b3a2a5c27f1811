import { metresToFeet } from '@common/geo/lengths';
import type { PathTerminator } from '@common/nav/procedures';
import type { InstrumentRunway } from './instrumentRunways';

/** A place that a leg leads to, with its ARINC 424 section and subsection. */
export interface LegFix {
  id: string;
  region: string;
  section: string;
}

export interface Leg {
  path: PathTerminator;
  fix?: LegFix;
  /** Four characters that say what the fix is for, such as the initial approach fix. */
  description?: string;
  turn?: 'L' | 'R';
  courseDeg?: number;
  /** Nautical miles; the time of a hold is given in minutes. */
  distanceNm?: number;
  holdMinutes?: number;
  /** "+" at or above, "-" at or below, "@" at. */
  altitude?: ['+' | '-' | '@', number];
  speedLimitKt?: number;
  /** Negative descends. */
  verticalAngleDeg?: number;
}

interface ProcedurePart {
  record: 'SID' | 'STAR' | 'APPCH';
  routeType: string;
  name: string;
  /** A runway such as "RW04L", or a transition's first fix. */
  transition?: string;
  legs: Leg[];
}

/** Blank fields keep their width. */
const FIELD_WIDTHS = [
  3, 1, 1, 1, 1, 1, 1, 1, 4, 1, 3, 2, 1, 1, 1, 1, 1, 6, 4, 4, 4, 4, 1, 5, 5, 5, 1, 3, 4,
].concat(3, 1, 1, 1, 1, 1, 1, 1, 1);
const TRANSITION_ALTITUDE_FT = 5000;

/** The rows of one part of a procedure in a CIFP file. */
export function procedureRows({ record, routeType, name, transition, legs }: ProcedurePart) {
  return legs.map((leg, index) => {
    const { fix, altitude } = leg;
    const fields = FIELD_WIDTHS.map((width) => ' '.repeat(width));
    const set = (number: number, text: string) => fields.splice(number - 1, 1, text);
    set(1, padded((index + 1) * 10, 3));
    set(2, routeType);
    set(3, name);
    if (transition) set(4, transition);
    if (fix) {
      set(5, fix.id);
      set(6, fix.region);
      set(7, fix.section.charAt(0));
      set(8, fix.section.charAt(1) || ' ');
    }
    if (fix) set(9, 'E   ');
    if (leg.description) set(9, leg.description);
    if (leg.turn) set(10, leg.turn);
    set(12, leg.path);
    if (leg.courseDeg !== undefined) set(21, padded(leg.courseDeg * 10, 4));
    if (leg.distanceNm !== undefined) set(22, padded(leg.distanceNm * 10, 4));
    if (leg.holdMinutes !== undefined) set(22, `T${padded(leg.holdMinutes * 10, 3)}`);
    if (altitude) {
      set(23, altitude[0] === '@' ? ' ' : altitude[0]);
      set(24, altitudeText(altitude[1]));
    }
    if (leg.speedLimitKt !== undefined) {
      set(27, '-');
      set(28, String(leg.speedLimitKt));
    }
    if (leg.verticalAngleDeg !== undefined) set(29, String(Math.round(leg.verticalAngleDeg * 100)));
    return `${record}:${fields.join(',')};`;
  });
}

const padded = (value: number, digits: number) => String(Math.round(value)).padStart(digits, '0');

const altitudeText = (feet: number) =>
  feet > TRANSITION_ALTITUDE_FT ? `FL${padded(feet / 100, 3)}` : padded(feet, 5);

export function runwayRow(runway: InstrumentRunway): string {
  const ils = runway.ils ? `${runway.ils.ident},${runway.ils.category.length}` : ' , ';
  const place = [
    degreesText(runway.latitude, 'NS', 2),
    degreesText(runway.longitude, 'EW', 3),
  ].join(',');
  const displaced = padded(metresToFeet(runway.displacedM), 4);
  const elevation = padded(runway.elevationFt, 5);
  return `RWY:RW${runway.name},     ,      ,${elevation}, ,${ils},   ;${place},${displaced};`;
}

/** Degrees, minutes, seconds and hundredths of a second without anything between them. */
function degreesText(degrees: number, [positive, negative]: string, digits: number): string {
  const hundredths = Math.round(Math.abs(degrees) * 360_000);
  const whole = Math.floor(hundredths / 360_000);
  const minutes = Math.floor(hundredths / 6000) % 60;
  return [
    degrees >= 0 ? positive : negative,
    padded(whole, digits),
    padded(minutes, 2),
    padded(hundredths % 6000, 4),
  ].join('');
}
