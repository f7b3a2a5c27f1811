/*
 * Feeds made-up answers through the real HTTP client and feeds, to show which damage costs a
 * field, which a record and which the whole answer.
 */
import { createHttpClient } from '@core/http/proxyFetch';
import { createTestLogger } from '@core/logging/testLogger';
import { expect, test } from 'vitest';
import { createPilotFeeds } from '../pilotFeeds';

const place = { latitude: 50, longitude: 8, altitude: 3000, heading: 270 };
const vatsimPilot = { cid: 1, callsign: 'DLH1', ...place, groundspeed: 250 };
/**
 * Holds only valid values, so a pilot that is kept must come out equal to it.
 */
const ivaoPilot = {
  id: 1,
  callsign: 'AZA1',
  lastTrack: { ...place, groundSpeed: 9, onGround: true },
  flightPlan: { departureId: 'LIRF', arrivalId: 'EDDF', alternativeId: 'EDDK', level: 'F360' },
};

/**
 * Makes new feeds and a new logger for each call, so no answer is shared between tests. `fetch`
 * builds a new response each time, because a body can be read only once.
 */
function feedsFrom(answer: unknown) {
  const logger = createTestLogger();
  const fetch = async () => Response.json(answer);
  const http = createHttpClient({ fetch, appVersion: '1.2.3', logger });
  return { ...createPilotFeeds(http, logger), logger };
}

test('damaged records of VATSIM are left out, and the log hears of them once', async () => {
  // Of four pilots only the first stays: the others have no latitude, one of 91 degrees, or are
  // null. Its altitude of 35,000 is a number where text is expected, which costs that field but
  // not the pilot. The first controller goes for want of a callsign.
  const feeds = feedsFrom({
    pilots: [
      { ...vatsimPilot, flight_plan: { altitude: 35_000, route: 'DCT' }, server: 'GERMANY' },
      { ...vatsimPilot, latitude: null },
      { ...vatsimPilot, latitude: 91 },
      null,
    ],
    controllers: [
      { cid: 2, frequency: '118.700' },
      { callsign: 'EDDF_TWR', frequency: '119.900' },
    ],
    atis: [{ callsign: 'EDDF_ATIS', text_atis: 'INFORMATION K' }],
  });
  const { data } = await feeds.vatsimData();
  expect(data).toMatchObject({
    pilots: [{ callsign: 'DLH1', name: '', flight_plan: { altitude: null, route: 'DCT' } }],
    controllers: [{ callsign: 'EDDF_TWR', name: '', frequency: '119.900' }],
    atis: [{ callsign: 'EDDF_ATIS', text_atis: null }],
  });
  // Asked again at once, so the shared answer comes back and nothing is parsed or logged a second
  // time.
  await feeds.vatsimData();
  expect(feeds.logger.lines).toEqual([
    expect.stringContaining('VATSIM pilots: 3 of 4 records left out as damaged (latitude: '),
    expect.stringContaining('VATSIM controllers: 1 of 2 records left out as damaged (callsign: '),
  ]);
});

test('damaged records of IVAO are left out', async () => {
  const { data } = await feedsFrom({
    clients: {
      pilots: [
        ivaoPilot,
        { ...ivaoPilot, lastTrack: null },
        { ...ivaoPilot, lastTrack: { ...ivaoPilot.lastTrack, longitude: '8' } },
      ],
      atcs: [{ callsign: '' }, { callsign: 'LIRF_TWR', atcSession: { frequency: 118.7 } }],
    },
  }).ivaoData();
  // A track of null is valid and the pilot stays; a longitude given as text takes its pilot along.
  expect(data?.clients.pilots).toEqual([ivaoPilot, { ...ivaoPilot, lastTrack: null }]);
  expect(data?.clients.atcs.map(({ callsign }) => callsign)).toEqual(['LIRF_TWR']);
});

// No lists at all, a list whose only record is damaged, and a list of controllers that is missing
// beside a good pilot: each must fail as a whole.
test.each([
  { message: 'Under maintenance' },
  { pilots: [{ id: 1 }], controllers: [], atis: [] },
  { pilots: [vatsimPilot], atis: [] },
])('a feed that names nobody, such as %j, is a failure and not an empty sky', async (answer) => {
  expect(await feedsFrom(answer).vatsimData()).toEqual({
    data: null,
    error: 'Failed to parse VATSIM data',
  });
});
