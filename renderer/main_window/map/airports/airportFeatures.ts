import type { AirportSummary } from '@common/airports/airport';
import type { FeatureCollection, Point } from 'geojson';
import { dotZooms } from './dotZooms';

/** The airports that the pilot has marked. */
export interface MarkedAirports {
  favorites: ReadonlySet<string>;
  homeIcao: string | null;
}

/** Few airports have any: what isn't there takes no time. */
type Flag = 1 | undefined;
const flag = (value: boolean): Flag => (value ? 1 : undefined);

/** Only what drawing and filtering go by: every property of 38,000 features takes time at the start. */
interface AirportFeatureProperties
  extends Pick<AirportSummary, 'icao' | 'type' | 'surfaceType' | 'runwayCount' | 'country'> {
  isCustom: Flag;
  isFavorite: Flag;
  isHome: Flag;
  hasProcedures: Flag;
  /** The zoom from which the airport has a dot of its own. */
  dotZoom: number;
}

export function airportFeatures(
  airports: readonly AirportSummary[],
  { favorites, homeIcao }: MarkedAirports,
): FeatureCollection<Point, AirportFeatureProperties> {
  const zooms = dotZooms(airports);
  return {
    type: 'FeatureCollection',
    features: airports.map((airport, index) => {
      const isHome = airport.icao === homeIcao;
      return {
        type: 'Feature',
        geometry: { type: 'Point', coordinates: [airport.longitude, airport.latitude] },
        properties: {
          icao: airport.icao,
          isCustom: flag(airport.isCustom),
          isFavorite: flag(isHome || favorites.has(airport.icao)),
          isHome: flag(isHome),
          type: airport.type,
          surfaceType: airport.surfaceType,
          runwayCount: airport.runwayCount,
          country: airport.country,
          hasProcedures: flag(airport.hasProcedures),
          dotZoom: zooms[index] ?? 0,
        },
      };
    }),
  };
}
