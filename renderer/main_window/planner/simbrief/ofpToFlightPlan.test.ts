/*
 * Runs briefings through ofpToFlightPlan and ofpProcedurePaths and checks the waypoints, levels
 * and procedures that come out. The fixes are written as short texts for testNavlog: an ident, the
 * airway after "via", a stage, a level in hundreds of feet, and a star for a fix marked as part of
 * a procedure. The level test goes one step further and feeds the waypoints to briefedProfile, so
 * it also covers what the profile makes of them.
 */
import { describe, expect, it, test } from 'vitest';
import { briefedProfile } from '../profile/planProfile';
import { ofpProcedurePaths, ofpToFlightPlan } from './ofpToFlightPlan';
import { testNavlog, testOfp } from './testOfp';

test('a briefing becomes a plan with each airport once and only what can be drawn', () => {
  const [sodri, point, stop, nowhere, arrival] = testNavlog(
    'SODRI via DCT CLB',
    '5020N via NATB CRZ 360',
    'LFPG via UL1',
    'NOWHERE via UL1',
    'LEMD via UL1',
  );
  if (!sodri || !point || !stop || !nowhere || !arrival) throw new Error('Too few fixes');
  const plan = ofpToFlightPlan(
    testOfp({
      params: { airac: '2601' },
      general: { sid_ident: 'SOD1A', star_ident: '' },
      navlog: [
        { ...sodri, type: 'wpt' },
        { ...point, type: 'ltlg' },
        { ...stop, type: 'apt', frequency: '0' },
        { ...nowhere, pos_lat: undefined },
        { ...arrival, type: 'apt' },
      ],
    }),
  );

  // NOWHERE is gone for want of a latitude, and LEMD appears once, as the destination, although
  // the log has it too. LFPG stays, being an airport at neither end. The type wpt has no entry of
  // its own, so SODRI gets the general 11.
  expect(plan.waypoints.map(({ type, id, via }) => `${type} ${id} ${via}`)).toEqual([
    '1 EDDB ADEP',
    '11 SODRI DRCT',
    '28 5020N NATB',
    '1 LFPG UL1',
    '1 LEMD ADES',
  ]);
  expect(plan.waypoints[2]).toMatchObject({ altitude: 36_000, latitude: 48, stage: 'CRZ' });
  expect(plan).toMatchObject({
    cycle: '2601',
    departure: { icao: 'EDDB', runway: null, sid: 'SOD1A' },
    resolution: { total: 5, found: 5, cycleMatch: true },
  });
  // The star_ident was given as an empty text, which has to count as no STAR.
  expect(plan.arrival.star).toBeUndefined();
  expect(plan.alternate).toBeUndefined();
});

test('the levels of a briefing, and where its climb ends, are those of its fixes', () => {
  const navlog = testNavlog(
    'SODRI CLB 250',
    'TOC CLB 340',
    'BALIX CRZ 340',
    'NEEKO CRZ 380',
    'SILENT CRZ',
    'TOD CRZ 390',
    'HALDO DSC 100',
  );
  const { points, altitudesFt } = briefedProfile(ofpToFlightPlan(testOfp({ navlog })).waypoints);
  // SILENT comes without a level, so its place holds NaN and it is missing from the points. The 90
  // at either end belongs to the airports.
  const levels = [25_000, 34_000, 34_000, 38_000, Number.NaN, 39_000, 10_000];
  expect(altitudesFt).toEqual([90, ...levels, 90]);
  expect(points.map(({ ident }) => ident)).not.toContain('SILENT');
  const tops = points.filter(({ isTopOfClimb, isTopOfDescent }) => isTopOfClimb || isTopOfDescent);
  expect(tops.map(({ ident }) => ident)).toEqual(['TOC', 'TOD']);
});

describe('the procedures of a navigation log', () => {
  const runs = (star: string, ...fixes: string[]) =>
    ofpProcedurePaths(testNavlog(...fixes), 'SID1', star).map(
      ({ kind, via, path }) => `${kind} ${via} ${path.length}`,
    );
  const SID = ['A via SID1 *', 'B via SID1 *'];

  it('lie at both ends of the route', () => {
    // C lies on an airway and ends the departure, so it is in neither path. E has no mark of its
    // own but continues STAR1, which is why that run counts two fixes.
    expect(runs('', ...SID, 'C via UL1', 'D via STAR1 *', 'E via STAR1')).toEqual([
      'sid SID1 2',
      'star STAR1 2',
    ]);
  });

  it('are told apart by name where no leg lies between them', () => {
    // With no en-route leg between them, STAR1 is known as the arrival by its name alone. OTHER1
    // bears neither name, so its place decides, and that is still before any leg.
    expect(runs('STAR1', ...SID, 'C via STAR1 *', 'D via STAR1 *')[1]).toBe('star STAR1 2');
    expect(runs('', ...SID, 'C via OTHER1 *', 'D via OTHER1 *')[1]).toBe('sid OTHER1 2');
  });

  it('have more than one fix', () => {
    expect(runs('', 'A via SID1 *', 'B via DCT')).toEqual([]);
  });
});
