import type {
  FlightStripField,
  FlightStripReadout,
} from '@app/stores/settings/flightStripReadouts';

/** What the strip shows beside the readouts. */
export const STRIP_EXTRAS = [
  'aircraft',
  'targets',
  'details',
] as const satisfies readonly FlightStripField[];

const READOUTS_WITH_DETAILS = [
  'speed',
  'altitude',
  'heading',
  'wind',
  'com1',
  'qnh',
] as const satisfies readonly FlightStripReadout[];

type ReadoutWithDetails = (typeof READOUTS_WITH_DETAILS)[number];

export const hasDetails = (readout: FlightStripReadout): readout is ReadoutWithDetails =>
  READOUTS_WITH_DETAILS.some((one) => one === readout);

/** How the keys of a field's texts begin. */
export const stripFieldKey = <Field extends FlightStripField>(field: Field) =>
  `settings.flightStrip.field${capitalized(field)}` as const;

const capitalized = <Text extends string>(text: Text) =>
  // The language types `toUpperCase` and `slice` as any text.
  (text.charAt(0).toUpperCase() + text.slice(1)) as Capitalize<Text>;
