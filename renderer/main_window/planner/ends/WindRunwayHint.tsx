import { useVatsimMetar } from '@app/map/weather/useVatsimMetar';
import { formatMetarWind } from '@app/weather/metar/metarFormats';
import { headingDelta } from '@common/geo/angles';
import type { RunwayEnd } from '@common/nav/runwayEnd';
import { Wind } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { useAirportRunways } from '../procedures/runwayEnds';
import { windFavouredRunway } from './windFavouredRunway';

/** Between parallel runways the wind makes no difference, whatever their exact headings. */
const PARALLEL_WITHIN_DEG = 5;

const isSameDirection = (one: RunwayEnd, other: RunwayEnd): boolean =>
  Math.abs(headingDelta(one.headingDeg, other.headingDeg)) <= PARALLEL_WITHIN_DEG;

interface WindRunwayHintProps {
  icao: string;
  runway: string | undefined;
  onUse: (end: RunwayEnd) => void;
}

/** Proposes the runway into the wind. Its line is there without a proposal too, so that nothing moves. */
export function WindRunwayHint({ icao, runway, onUse }: WindRunwayHintProps) {
  const { t } = useTranslation();
  const { data: ends = [] } = useAirportRunways(icao);
  const { data: metar } = useVatsimMetar(icao);
  const wind = metar?.parsed.wind;
  const favoured = windFavouredRunway(ends, wind);
  const chosen = ends.find(({ name }) => name === runway);
  return (
    <div className="flex h-4 items-center">
      {favoured && !(chosen && isSameDirection(chosen, favoured)) && (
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
