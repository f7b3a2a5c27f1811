import type { AirportSummary } from '@common/airports/airport';

/** The airports that the pilot has marked. */
export interface MarkedAirports {
  favorites: ReadonlySet<string>;
  homeIcao: string | null;
}

/** Few airports have any: what isn't there takes no time. */
type Flag = 1 | undefined;
const flag = (value: boolean): Flag => (value ? 1 : undefined);

/** Only what drawing and filtering go by: every property of 38,000 airports takes time. */
export function airportProperties(
  airport: AirportSummary,
  { favorites, homeIcao }: MarkedAirports,
  dotZoom: number,
) {
  const isHome = airport.icao === homeIcao;
  return {
    icao: airport.icao,
    isCustom: flag(airport.isCustom),
    isFavorite: flag(isHome || favorites.has(airport.icao)),
    isHome: flag(isHome),
    type: airport.type,
    surfaceType: airport.surfaceType,
    runwayCount: airport.runwayCount,
    country: airport.country,
    hasProcedures: flag(airport.hasProcedures),
    /** The zoom from which the airport has a dot of its own. */
    dotZoom,
  };
}
