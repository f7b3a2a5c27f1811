/*
 * Compares the chosen runway with what the airport's current wind favours and offers a better one
 * as a button. Runway ends and METAR are queried by airport, and the aircraft's facts come from
 * the planner's performance data; findBetterRunway weighs them together with the procedures.
 * Nothing is changed until the button is pressed, when the proposed end goes to the caller, whose
 * new runway then comes back as a prop and is compared afresh.
 */
import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { formatMetarWind } from '@app/weather/metar/metarFormats';
import type { Procedure } from '@common/nav/procedures';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { Wind } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { aircraftFacts } from '../decisions/readPlanFacts';
import { usePlannerPerformance } from '../performance/usePlannerPerformance';
import type { PlanSide } from '../planBuilderState';
import { findBetterRunway } from '../procedures/pickRunway';
import { useAirportRunways } from '../procedures/runwayEnds';

interface WindRunwayHintProps {
  side: PlanSide;
  icao: string;
  runway: string | undefined;
  /** The SIDs, or the approaches. */
  procedures: readonly Procedure[];
  onUse: (end: RunwayEnd) => void;
}

/** Proposes the runway into the wind. Its line is there without a proposal too, so that nothing moves. */
export function WindRunwayHint({ side, icao, runway, procedures, onUse }: WindRunwayHintProps) {
  const { t } = useTranslation();
  const { data: ends = [] } = useAirportRunways(icao);
  const { data: metar } = useVatsimMetar(icao);
  const aircraft = aircraftFacts(usePlannerPerformance());
  // Undefined until a METAR has arrived, or when the report gives no wind. The same value goes
  // into the comparison and into the button's text, so the text names the wind that led to the
  // proposal.
  const wind = metar?.parsed.wind;
  const favoured = findBetterRunway(ends, runway, {
    wind,
    aircraft,
    isDeparture: side === 'departure',
    procedures,
  });
  // The wrapper has a fixed height and is rendered even when it is empty; only the button depends
  // on a proposal.
  return (
    <div className="flex h-4 items-center">
      {favoured && (
        <button
          type="button"
          className="group flex items-center gap-1.5 rounded-sm text-2xs text-muted-foreground hover:text-foreground"
          onClick={() => onUse(favoured)}
        >
          <Wind aria-hidden className="size-3" />
          {t('planBuilder.windSuggest', {
            wind: formatMetarWind(wind, { bare: true }),
            runway: favoured.name,
          })}
          <span className="font-medium text-primary underline-offset-2 group-hover:underline">
            {t('planBuilder.useRunway')}
          </span>
        </button>
      )}
    </div>
  );
}
