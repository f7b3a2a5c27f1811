/*
 * Puts together the information tab: weather, runways, frequencies, charts and the raw report,
 * with a banner at the lower edge. Weather, network and controller facilities load separately, and
 * useOpening turns their waiting into one state that decides when the sections appear. Until then
 * only a placeholder for the weather is shown, so that the sections don't come in one by one and
 * push each other down.
 */
import { useAtcControllers } from '@app/queries/useAtcControllers';
import { useAppStore } from '@app/stores/useAppStore';
import { cn } from '@app/ui/cn';
import { Skeleton } from '@app/ui/Skeleton';
import type { AirportData } from '@common/airports/airportData';
import { useMemo } from 'react';
import type { AirportTabProps } from '../airportTab';
import { ChartsSection } from './charts/ChartsSection';
import { RawMetarSection } from './conditions/RawMetarSection';
import { WeatherSection } from './conditions/WeatherSection';
import { FrequenciesSection } from './frequencies/FrequenciesSection';
import { GatewayBanner } from './gateway/GatewayBanner';
import { SceneryPackLine } from './gateway/SceneryPackLine';
import { RunwaysSection } from './runways/RunwaysSection';
import { longestFirst } from './runways/runwayLists';
import { useAirportConditions } from './useAirportConditions';
import { useOpening } from './useOpening';

/** What a pilot should know of the airport. */
export function AirportInfoTab({ airport }: AirportTabProps) {
  const isCustom = useAppStore((state) => state.selectedAirportIsCustom);
  // Sorted once for each airport, so that the conditions and the runway section get the same list
  // from one render to the next.
  const runways = useMemo(() => longestFirst(airport.runways), [airport]);
  const conditions = useAirportConditions(airport, runways);
  const { metar, stations, endUse, isMetarAwaited, isNetworkAwaited } = conditions;
  // The first end of the first runway in the file's order, not of the longest one, stands for the
  // airport's position. Without runways the coordinates are passed as null.
  const place = airport.runways[0]?.ends[0];
  const facilities = useAtcControllers(
    airport.id,
    place?.latitude ?? null,
    place?.longitude ?? null,
  );
  // Waits for three answers; any one of them still missing counts as waiting.
  const opening = useOpening(isMetarAwaited || isNetworkAwaited || facilities.isLoading);
  // In this state the sections are shown although answers may still come, so they are told to
  // allow for late content.
  const isEarly = opening === 'late';
  // The placeholder and the section around it use the same minimum height, so the rows below stay
  // put when the weather arrives. An airport with neither AWOS nor tower gets less room, as little
  // is expected there.
  const weatherRoom = reportsWeather(airport) ? 'min-h-35.5' : 'min-h-9';
  return (
    <div className="flex min-h-full flex-col">
      <div className="flex flex-1 flex-col gap-2 pt-2 pr-1 pb-3 pl-3">
        {isCustom && <SceneryPackLine icao={airport.id} />}
        <section className={cn('flex flex-col', isEarly && weatherRoom)}>
          {isMetarAwaited || opening === 'awaited' ? (
            <Skeleton className={weatherRoom} />
          ) : (
            <WeatherSection
              metar={metar?.parsed}
              isSilent={conditions.isMetarSilent}
              active={conditions.active}
              atisLetter={conditions.atisLetter}
            />
          )}
        </section>
        {opening !== 'awaited' && (
          <>
            {runways.length > 0 && (
              <RunwaysSection airport={airport} runways={runways} {...{ endUse, isEarly }} />
            )}
            <FrequenciesSection
              frequencies={airport.frequencies}
              stations={stations}
              facilities={facilities.data ?? []}
              isEarly={isEarly}
            />
            <ChartsSection icao={airport.id} />
            {metar && <RawMetarSection raw={metar.raw} />}
          </>
        )}
      </div>
      {/* It arrives when the rest is being read, and so at the lower edge. */}
      <div className="sticky bottom-0">
        <GatewayBanner icao={airport.id} />
      </div>
    </div>
  );
}

/** Where nobody speaks to pilots, nobody reports the weather either. */
const reportsWeather = ({ frequencies }: AirportData): boolean =>
  frequencies.some(({ type }) => type === 'AWOS' || type === 'TOWER');
