/*
 * Renders a runway as up to two rows, one for each end. It normalises the two end names to keys,
 * looks up the use and the landing aids under those keys, then orders and filters the ends before
 * drawing them. Length and surface belong to the runway, so both rows get the same values.
 */
import { useUnits } from '@app/units/useUnits';
import type { AirportRunway } from '@common/airports/airportData';
import { surfaceName } from '@common/airports/surfaces';
import { runwayKey } from '@common/nav/runwayKey';
import { useTranslation } from 'react-i18next';
import type { RunwayEndUse } from '../conditions/activeRunway';
import { RunwayEndRow } from './RunwayEndRow';
import { type RunwayIls, runwayLengthFt } from './runwayLists';

interface RunwayItemProps {
  runway: AirportRunway;
  ilsByEnd: ReadonlyMap<string, RunwayIls[]>;
  endUse: ReadonlyMap<string, RunwayEndUse>;
  /** Leaves out an end that is not in use. */
  onlyInUse: boolean;
  /** Lists an end that is not in use last. */
  inUseFirst: boolean;
}

/** A runway's two ends. */
export function RunwayItem({ runway, ilsByEnd, endUse, onlyInUse, inUseFirst }: RunwayItemProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const length = units.length(runwayLengthFt(runway));
  const surface = surfaceName(runway.surface_type);
  const ends = ([0, 1] as const).map((end) => {
    const key = runwayKey(runway.ends[end].name);
    return { end, key, use: endUse.get(key) };
  });
  const [first, second] = ends;
  // The swap happens only when the second end is in use and the first is not: with just 25L
  // active, 07L/25L is drawn as 25L, 07L. toReversed copies, so ends keeps its order.
  return (inUseFirst && second?.use && !first?.use ? ends.toReversed() : ends)
    .filter(({ use }) => use || !onlyInUse)
    .map(({ end, key, use }) => (
      <RunwayEndRow
        key={key}
        runway={runway}
        end={end}
        length={length}
        surface={surface ? t(`airportInfo.surfaces.${surface}`) : '—'}
        ils={ilsByEnd.get(key) ?? []}
        use={use}
      />
    ));
}
