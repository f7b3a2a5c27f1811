import type { AircraftClass } from '@common/settings/aircraftClasses';

/** How fast each class flies its range ring out. */
export const CLASS_CRUISE_KTS: Record<AircraftClass, number> = {
  jet: 450,
  turboprop: 280,
  prop: 130,
};

export const CLASS_COLORS: Record<AircraftClass, string> = {
  jet: '#38bdf8',
  turboprop: '#fbbf24',
  prop: '#34d399',
};

export const CLASS_SHORT_LABELS: Record<AircraftClass, string> = {
  jet: 'JET',
  turboprop: 'TBP',
  prop: 'GA',
};
