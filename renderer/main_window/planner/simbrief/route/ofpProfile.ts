/*
 * Turns the navigation log into the data of the profile chart. The rows from navLogRows become
 * chart rows between two airport rows, and the marks for climb, descent and steps are taken from
 * the same log, so chart and table agree.
 */
import { formatTemperature } from '@app/units/formatNumber';
import type { SimbriefAirport, SimbriefOfp } from '@common/plan/simbriefOfp';
import type { ProfileChartProps } from '../../profile/ProfileChart';
import type { ProfileRow } from '../../profile/profileRows';
import { formatOfpNumber, ofpInteger, ofpNumber, ofpPosition } from '../ofpValues';
import { navLogRows } from './navLogRows';

type OfpProfile = Pick<ProfileChartProps, 'rows' | 'tocDistance' | 'todDistance' | 'stepClimbs'>;

/** The flight from the side, as the navigation log has it. */
export function ofpProfile(ofp: SimbriefOfp): OfpProfile {
  const { origin, destination, general } = ofp;
  const log = navLogRows(ofp);
  const flownNm = log.at(-1)?.cumulativeDistance ?? 0;
  // The larger total wins, so the destination never lies before the last fix: with 352 nm in the
  // log and a route of 400, it is put at 400.
  const totalNm = Math.max(flownNm, ofpNumber(general.route_distance) || 0);
  // The destination can end the log as an airport fix. It is dropped here because a row of its own
  // is added below, and it would otherwise appear twice.
  const fixes = log.filter(({ fix }) => fix.type !== 'apt' || fix.ident !== destination.icao_code);
  return {
    rows: [
      airportRow(origin, 0),
      ...fixes.map(
        ({ fix, cumulativeDistance, isTopOfClimb, isTopOfDescent, stepClimb }): ProfileRow => ({
          distance: Math.round(cumulativeDistance),
          ...ofpPosition(fix),
          altitude: ofpInteger(fix.altitude_feet) || 0,
          groundHeight: heightOf(fix.ground_height),
          legSafe: null,
          ident: fix.ident,
          isTopOfClimb,
          isTopOfDescent,
          stepClimb,
          wind: fix.wind_dir && fix.wind_spd && `${fix.wind_dir}°/${fix.wind_spd}kt`,
          oat: fix.oat && formatOfpNumber(fix.oat, formatTemperature),
        }),
      ),
      airportRow(destination, Math.round(totalNm)),
    ],
    tocDistance: log.findLast(({ isTopOfClimb }) => isTopOfClimb)?.cumulativeDistance ?? null,
    todDistance: log.findLast(({ isTopOfDescent }) => isTopOfDescent)?.cumulativeDistance ?? null,
    stepClimbs: log.flatMap(({ stepClimb, cumulativeDistance }) =>
      stepClimb ? [{ ...stepClimb, distance: cumulativeDistance }] : [],
    ),
  };
}

function airportRow(airport: SimbriefAirport, distance: number): ProfileRow {
  // Serves as altitude and as ground height, since the aircraft stands on the ground there. An
  // unreadable or negative elevation becomes 0.
  const elevationFt = heightOf(airport.elevation);
  return {
    distance,
    ...ofpPosition(airport),
    altitude: elevationFt,
    groundHeight: elevationFt,
    legSafe: null,
    ident: airport.icao_code,
  };
}

/** The chart begins at sea level. */
const heightOf = (feet: string | undefined): number => Math.max(ofpInteger(feet) || 0, 0);
