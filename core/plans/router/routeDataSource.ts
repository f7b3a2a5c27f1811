import type { NavQueries } from '@core/navdata/cache/navQueries';
import { prepareQuery, type SqliteConnection } from '@core/navdata/cache/sqlite';

/** What the router reads of the navigation data. */
export type RouteDataSource = Pick<
  NavQueries,
  | 'visitAirways'
  | 'visitWaypointsInBounds'
  | 'selectNavaidsInBounds'
  | 'selectAirspacesInBounds'
  | 'getWaypointNearestById'
  | 'getNavaidNearestById'
  | 'selectAirwaysByName'
>;

/** A number that is another one whenever navigation data have been stored or cleared. */
export function createDataGeneration(connection: SqliteConnection): () => number {
  const version = prepareQuery<{ generation: number }>(
    connection,
    'SELECT data_version AS generation FROM pragma_data_version',
  );
  return () => version.first()?.generation ?? 0;
}
