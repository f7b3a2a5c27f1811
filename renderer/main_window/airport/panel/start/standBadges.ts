/*
 * Turns what an airport's file says of a stand into short labelled, coloured badges. Both raw
 * values are normalised first and then looked up in tables keyed by the normalised types, so a
 * code or operation added to those types needs an entry here before the code compiles.
 */
import { normalizeStandOperation, type StandOperation } from '@app/airport/stands/standOperations';
import type { LabelKey } from '@app/locales/localeTable';
import type { StandCode } from '@common/airports/airport';
import type { AirportStartupLocation } from '@common/airports/airportData';
import { normalizeStandSize } from '@common/airports/standCodes';

export interface StandBadge {
  labelKey: LabelKey;
  /** Of the text. */
  color: string;
}

/** How large an aircraft fits, in words. */
const STAND_SIZE_BADGES: Record<StandCode, StandBadge> = {
  A: { labelKey: 'airportInfo.sizes.small', color: 'text-muted-foreground' },
  B: { labelKey: 'airportInfo.sizes.small', color: 'text-muted-foreground' },
  C: { labelKey: 'airportInfo.sizes.narrow', color: 'text-cat-sky' },
  D: { labelKey: 'airportInfo.sizes.wide', color: 'text-cat-sky' },
  E: { labelKey: 'airportInfo.sizes.heavy', color: 'text-cat-amber' },
  F: { labelKey: 'airportInfo.sizes.super', color: 'text-cat-red' },
};

/**
 * A null entry means no badge: a stand open to all tells the pilot nothing worth a label.
 */
const STAND_OPERATION_BADGES: Record<StandOperation, StandBadge | null> = {
  airline: { labelKey: 'airportInfo.opTypes.airline', color: 'text-muted-foreground' },
  cargo: { labelKey: 'airportInfo.opTypes.cargo', color: 'text-cat-amber' },
  general_aviation: { labelKey: 'airportInfo.opTypes.ga', color: 'text-cat-emerald' },
  military: { labelKey: 'airportInfo.opTypes.military', color: 'text-cat-red' },
  none: null,
};

/** The stand's size and who it is for, as far as the airport's file says. */
export function standBadges({
  icaoWidthCode,
  operationType,
}: AirportStartupLocation): StandBadge[] {
  const size = normalizeStandSize(icaoWidthCode);
  const operation = STAND_OPERATION_BADGES[normalizeStandOperation(operationType)];
  // The size comes before the operation. An unrecognised size and the operation "none" both end as
  // nullish values that the filter drops, so a stand with neither gives an empty list.
  return [size && STAND_SIZE_BADGES[size], operation].filter((badge) => badge != null);
}
