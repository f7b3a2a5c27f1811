/*
 * Turns the FAA's downloaded data into procedures, marks and fix positions in the form that the
 * simulator's navigation data use. It holds nothing itself and reads the current data at each
 * call, so answers change as downloads come in.
 */
import type { Procedure } from '@common/nav/procedures';
import { pickNearest } from '@core/navdata/cache/nearby';
import type { FaaProcedures } from '@core/navdata/procedures/faaProcedures';
import { parseCifpFile } from '@core/navdata/procedures/parseCifpFile';
import { resolveProcedurePositions } from '@core/navdata/procedures/placeLegs';
import type { FaaData } from './faaData';

type Names = Record<string, string[]>;

/** Adds to the simulator's procedures and fixes what only the FAA's data have. */
export function createFaaProcedureSource({
  charts,
  procedures,
}: Pick<FaaData, 'charts' | 'procedures'>): FaaProcedures {
  // False while no chart list is held, so the procedure file is not fetched before a helicopter
  // chart is known.
  const hasCopterCharts = (icao: string): boolean =>
    charts.current()?.charts[icao]?.some(([, name]) => name.includes('COPTER')) ?? false;

  return {
    getHelicopterProcedures(icao, resolveFix) {
      // The list has to come first, because the next line depends on it. On the very first call it
      // is not there yet, and the procedures start with a later one.
      charts.refreshIfDue(icao);
      if (hasCopterCharts(icao)) procedures.refreshIfDue();
      const airport = procedures.current()?.airports[icao];
      if (!airport) return null;

      const ownFixes = new Map(
        airport.fixes.map(([id, region, latitude, longitude]) => [
          `${id}/${region}`,
          { latitude, longitude },
        ]),
      );
      // The places from the FAA file win over the caller's, which fill in what the file lacks.
      const placed = resolveProcedurePositions(
        parseCifpFile(airport.lines.join('\n'), icao),
        (id, region, section) => ownFixes.get(`${id}/${region}`) ?? resolveFix(id, region, section),
      );
      const mark = (procedure: Procedure) => ({ ...procedure, helicopter: true, faaOnly: true });
      return {
        icao,
        sids: placed.sids.map(mark),
        stars: placed.stars.map(mark),
        approaches: placed.approaches.map(mark),
      };
    },

    markAttributes(airport) {
      const index = charts.current();
      if (!index) return airport;
      // The name is put in capitals to match the lists; an airport without a list has no marks.
      const isIn = (names: Names, { name }: Procedure): boolean =>
        names[airport.icao]?.includes(name.toUpperCase()) ?? false;

      return {
        icao: airport.icao,
        sids: airport.sids.map((sid) => ({
          ...sid,
          ...(isIn(index.obstacleDepartures, sid) && { obstacle: true }),
          ...(isIn(index.rnavDepartures, sid) && { rnav: true }),
        })),
        stars: airport.stars.map((star) => ({
          ...star,
          ...(isIn(index.rnavArrivals, star) && { rnav: true }),
        })),
        approaches: airport.approaches.map((approach) => ({
          ...approach,
          ...(isIn(index.ilsOrLoc, approach) && { orLocalizer: true }),
        })),
      };
    },

    lookupFix(id, near) {
      const wanted = id.trim().toUpperCase();
      // The same identifier can occur in several regions, so all its places are gathered and the
      // nearest is taken.
      const places = (procedures.current()?.fixes ?? [])
        .filter(([name]) => name === wanted)
        .map(([, latitude, longitude]) => ({ latitude, longitude }));
      return pickNearest(places, near);
    },
  };
}
