import { z } from 'zod';
import { storedRecord } from '../storedValues';
import { clampToHundredths } from './clampToHundredths';

/** The readouts of the flight strip, in their standard order. */
export const FLIGHT_STRIP_READOUTS = [
  'attitude',
  'speed',
  'altitude',
  'verticalSpeed',
  'heading',
  'wind',
  'com1',
  'qnh',
] as const;

const isOn = z.boolean().catch(true);
const isOff = z.boolean().catch(false);

/** The readouts, and what else the strip shows or hides. */
export const flightStripFields = storedRecord({
  aircraft: isOn,
  attitude: isOn,
  speed: isOn,
  altitude: isOn,
  verticalSpeed: isOn,
  heading: isOn,
  wind: isOn,
  com1: isOff,
  qnh: isOff,
  targets: isOn,
  details: isOn,
});

export type FlightStripReadout = (typeof FLIGHT_STRIP_READOUTS)[number];
export type FlightStripFields = z.infer<typeof flightStripFields>;
export type FlightStripField = keyof FlightStripFields;

export const STRIP_SCALE_RANGE = { min: 1, max: 2 };
const STRIP_OPACITY_RANGE = { min: 0.3, max: 1 };

export const clampStripScale = (scale: unknown) => clampToHundredths(scale, STRIP_SCALE_RANGE);
export const clampStripOpacity = (opacity: unknown) =>
  clampToHundredths(opacity, STRIP_OPACITY_RANGE);

/** The known readouts of the list, each once, followed by those that it lacks. */
export function normalizeStripOrder(order: unknown): FlightStripReadout[] {
  const listed = Array.isArray(order) ? order.filter(isReadout) : [];
  return [...new Set([...listed, ...FLIGHT_STRIP_READOUTS])];
}

/** The fields with one switched; unchanged when no readout would be left. */
export function setStripField(
  fields: FlightStripFields,
  field: FlightStripField,
  on: boolean,
): FlightStripFields {
  const changed = { ...fields, [field]: on };
  return FLIGHT_STRIP_READOUTS.some((readout) => changed[readout]) ? changed : fields;
}

function isReadout(value: unknown): value is FlightStripReadout {
  return FLIGHT_STRIP_READOUTS.some((readout) => readout === value);
}
