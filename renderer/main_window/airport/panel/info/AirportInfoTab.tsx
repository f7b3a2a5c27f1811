import type { AirportTab, AirportTabProps } from '../airportTab';
import { ChartsSection } from './ChartsSection';
import { FrequenciesSection } from './FrequenciesSection';
import { RunwaysSection } from './RunwaysSection';
import { WeatherSection } from './WeatherSection';

const hasContent = [WeatherSection, RunwaysSection, FrequenciesSection, ChartsSection].some(
  (section) => section !== null,
);

/** What a pilot should know of the airport. */
export const AirportInfoTab: AirportTab = hasContent ? Sections : null;

function Sections({ airport }: AirportTabProps) {
  return (
    <>
      {WeatherSection && <WeatherSection airport={airport} />}
      {RunwaysSection && <RunwaysSection airport={airport} />}
      {FrequenciesSection && <FrequenciesSection airport={airport} />}
      {ChartsSection && <ChartsSection airport={airport} />}
    </>
  );
}
