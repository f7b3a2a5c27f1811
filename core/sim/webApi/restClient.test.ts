/*
 * Runs the REST client over HTTP against a simulated X-Plane that can quit, restart, stall, drop
 * connections and give prepared answers to flights. Each test starts with a fresh simulator and a
 * fresh client, so no remembered ids carry over. Results are checked from both sides: what the
 * client returns, and which requests the simulator logged. The mocked process check decides
 * whether a silent simulator counts as loading or as gone.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Simulator, startSimulator } from '../../../dev/simulator/startSimulator';
import { createXPlaneRestClient, type XPlaneRestClient } from './restClient';
import type { FlightTiming } from './startFlight';

const DIAL = 'sim/cockpit2/autopilot/altitude_dial_ft';
const FLIP = 'sim/radios/com1_standy_flip';
const flight = {
  aircraft: { path: 'Aircraft/Sample Studio/Nordfly Tern 180/Tern_180.acf' },
  ramp_start: { airport_id: 'EKZH', ramp: 'Gate A1' },
};

let simulator: Simulator;
let client: XPlaneRestClient;
const isProcessAlive = vi.fn(async () => false);

beforeEach(async () => {
  simulator = await startSimulator();
  // Comes after the start, because the client takes its port from the simulator.
  client = createClient();
});
afterEach(async () => {
  // Also drops one-time answers and call counts, which would otherwise reach the next test.
  isProcessAlive.mockReset().mockResolvedValue(false);
  await simulator.close();
});

/**
 * The short times keep lost connections quick to judge. The slow-load window stays at its default
 * of three minutes, so a test that keeps the process alive must bring the simulator back, abort,
 * or shorten that window.
 */
const createClient = (flightTiming: Partial<FlightTiming> = {}) =>
  createXPlaneRestClient({
    port: simulator.port,
    isProcessAlive,
    flightTiming: { recoveryProbeMs: 10, recoveryWindowMs: 100, ...flightTiming },
  });

/**
 * The prefix matters: with the question mark it matches only lookups by name, not reads of a value
 * under /datarefs/ and a number.
 */
const received = (start: string) => simulator.requests.filter((line) => line.startsWith(start));

test('looks each name up once, until the simulator does not know its number any more', async () => {
  expect(await client.setDataref(DIAL, 5000)).toEqual({ success: true });
  expect(await client.getDataref(DIAL)).toBe(5000);
  expect(await client.activateCommand(FLIP)).toEqual({ success: true });
  expect(await client.commandExists(FLIP)).toBe(true);
  expect(received('GET /api/v3/datarefs?')).toHaveLength(1);
  expect(received('GET /api/v3/commands?')).toHaveLength(1);
  expect(received('POST /api/v3/command/')).toEqual([expect.stringContaining('{"duration":0}')]);

  // The refused write makes the client forget this name's number, so the next write looks it up
  // again: two lookups in all.
  expect(await client.setDataref(DIAL, { up: true })).toMatchObject({ success: false });
  expect(await client.setDataref(DIAL, 6000)).toEqual({ success: true });
  expect(received('GET /api/v3/datarefs?')).toHaveLength(2);

  // The failed check makes the client forget all numbers. Without a failed call in between, it
  // would use the old number after the restart.
  await simulator.quit();
  expect(await client.isRunning()).toBe(false);
  await simulator.restart();
  expect(await client.getDataref(DIAL)).toBe(9000);
});

test('says what the simulator does not have, and does nothing', async () => {
  expect(await client.setDataref('sim/none', 1)).toEqual({
    success: false,
    error: 'Dataref not found',
  });
  expect(await client.activateCommand('sim/none')).toEqual({
    success: false,
    error: 'Command not found',
  });
  expect(await client.getDataref('sim/none')).toBeNull();
  expect(await client.commandExists('sim/none')).toBe(false);
  // Without a number nothing is sent, so the log shows lookups only.
  expect([...received('PATCH'), ...received('POST')]).toEqual([]);

  await simulator.quit();
  expect(await client.getCapabilities()).toBeNull();
  expect(await client.getDataref(DIAL)).toBeNull();
  expect(await client.setDataref(DIAL, 1)).toMatchObject({ success: false });
});

test('starts a flight, unless something is wrong with it', async () => {
  expect(await client.startFlight(flight)).toEqual({ success: true });
  expect(received('POST /api/v3/flight')).toEqual([
    `POST /api/v3/flight ${JSON.stringify({ data: flight })}`,
  ]);
  expect(await client.startFlight({ ...flight, ramp_start: undefined })).toEqual({
    success: false,
    reason: 'invalid_payload',
    error: 'Invalid flight configuration: flight: Provide exactly one start location',
  });
  // Still one: the invalid flight failed validation before anything was posted.
  expect(received('POST /api/v3/flight')).toHaveLength(1);

  simulator.answerFlights({ status: 200, body: '{"error_code":"success"}' });
  expect(await client.startFlight(flight)).toEqual({ success: true });
});

// Each row pairs an answer with the fields expected beside success: false. An error code as text
// makes it a rejection by X-Plane even with status 200, while a failed status without one is an
// HTTP error in the words of the body. In the page, the head is dropped with its title, and
// entities are unescaped only after the tags are gone, so the brackets around "later" survive.
test.each([
  [
    { status: 400, body: '{"error_code":"missing_ramp","error_message":"No such ramp"}' },
    { reason: 'xplane_rejected', code: 'missing_ramp', error: 'No such ramp', httpStatus: 400 },
  ],
  [
    { status: 200, body: '{"error_code":"missing_ramp"}' },
    {
      reason: 'xplane_rejected',
      code: 'missing_ramp',
      error: 'X-Plane rejected the flight: missing_ramp',
    },
  ],
  [
    { status: 500, body: '' },
    { reason: 'http_error', error: 'HTTP 500', httpStatus: 500 },
  ],
  [
    { status: 503, body: 'Busy' },
    { reason: 'http_error', error: 'Busy', httpStatus: 503 },
  ],
  [
    {
      status: 500,
      body: '<html><head><title>Error</title></head><body><h1>Busy</h1>\n<p>Try &lt;later&gt;</body></html>',
    },
    { reason: 'http_error', error: 'Busy Try <later>', httpStatus: 500 },
  ],
  [
    { status: 200, body: '{"error_code":7}' },
    {
      reason: 'invalid_response',
      error: 'X-Plane returned an invalid flight initialization response.',
    },
  ],
  [
    { status: 200, body: '<p>' },
    { reason: 'invalid_response', error: expect.any(String) },
  ],
])('reads the refusal %j', async (answer, result) => {
  simulator.answerFlights(answer);
  expect(await client.startFlight(flight)).toEqual({ success: false, ...result });
});

test('a connection that drops while the flight loads is no failure once the simulator answers', async () => {
  simulator.answerFlights('drop');
  expect(await client.startFlight(flight)).toEqual({
    success: true,
    connectionDropped: expect.not.stringContaining('no answer'),
  });
  // The dropped request may have arrived, so it is not repeated; only a refused one is.
  expect(received('POST /api/v3/flight')).toHaveLength(1);
});

test('a flight that never arrived is sent again, and that answer counts', async () => {
  await simulator.quit();
  isProcessAlive.mockResolvedValue(true);
  // The unknown ramp makes the second answer a rejection, which shows that it is passed on and not
  // replaced by a plain success.
  const result = client.startFlight({ ...flight, ramp_start: { airport_id: 'EKZH', ramp: 'X' } });
  // The restart has to wait until the first request was refused, or that request could arrive and
  // nothing would be repeated.
  await vi.waitFor(() => expect(isProcessAlive).toHaveBeenCalled());
  await simulator.restart();
  expect(await result).toMatchObject({
    success: false,
    reason: 'xplane_rejected',
    code: 'missing_ramp',
    connectionDropped: expect.stringContaining('ECONNREFUSED'),
  });
  expect(received('POST /api/v3/flight')).toHaveLength(1);
});

test('a simulator that stays silent is waited for as long as its process lives', async () => {
  const lost = {
    success: false,
    reason: 'connection_lost',
    error: expect.stringMatching(/^Lost the connection to X-Plane while it loaded the flight \(/),
    connectionDropped: expect.any(String),
  };
  await simulator.quit();
  isProcessAlive.mockResolvedValueOnce(true).mockResolvedValueOnce(true);
  expect(await client.startFlight(flight)).toEqual(lost);
  // Asked once after the refusal, once when the 100 ms are over, and once more at the next probe,
  // where the default false ends the wait.
  expect(isProcessAlive).toHaveBeenCalledTimes(3);
  // It has quit since it was last asked.
  const patient = createClient({ recoveryWindowMs: 60_000 });
  // The process is already gone at the first question, so the result comes at once despite the
  // window of 60 seconds.
  expect(await patient.startFlight(flight)).toEqual({ ...lost, isGone: true });

  isProcessAlive.mockResolvedValue(true);
  // With a process that lives on, only the slow-load window of 200 ms ends the wait.
  expect(await createClient({ slowLoadWindowMs: 200 }).startFlight(flight)).toEqual(lost);

  await simulator.restart();
  simulator.setStalled(true);
  isProcessAlive.mockResolvedValue(false);
  // A timeout is no refusal, so the process is first asked for after a probe has failed too.
  expect(await createClient({ requestTimeoutMs: 100 }).startFlight(flight)).toMatchObject({
    reason: 'connection_lost',
    connectionDropped: 'no answer within 100 ms',
  });
});

test('a flight that is given up is not sent any more', async () => {
  await simulator.quit();
  isProcessAlive.mockResolvedValue(true);
  const givingUp = new AbortController();
  const result = client.startFlight(flight, givingUp.signal);
  await vi.waitFor(() => expect(isProcessAlive).toHaveBeenCalled());
  givingUp.abort();
  await expect(result).rejects.toThrow();
  await simulator.restart();
  // This round trip gives a flight still under way the time to show up in the log before it is
  // checked.
  await client.isRunning();
  expect(received('POST /api/v3/flight')).toEqual([]);
});
