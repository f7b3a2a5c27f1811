/*
 * Goes through a whole evening by assistant tools: planning, launching, landing, the logbook,
 * SimBrief, the map and a screenshot. `use` sends the calls in turn through two generations of the
 * MCP client to the same local address, and notes each name so that the end can find tools left
 * uncalled. It is one long test because calls build on what earlier ones left in the app, such as
 * the open airport, the procedures and the chosen aircraft. Moving a call can therefore break
 * later ones.
 */
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { DEFAULT_SETTINGS } from '@app/stores/appSettings';
import type { AssistantToolName } from '@common/assistant/toolSchemas';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { Client, StreamableHTTPClientTransport } from '@modelcontextprotocol/client';
import { Client as OldClient } from '@modelcontextprotocol/sdk/client/index.js';
import { StreamableHTTPClientTransport as OldTransport } from '@modelcontextprotocol/sdk/client/streamableHttp.js';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type OutsideServices, startServices } from '../dev/services/startServices';
import { findFreePort } from '../dev/simulator/findFreePort';
import { type Simulator, startSimulator } from '../dev/simulator/startSimulator';
import { PATIENCE_MS } from './support/patience';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';
import { useSettings } from './support/useSettings';

/** How many times faster than real the flight goes. */
const FAST = 8;

const userDataFolder = createUserDataFolder();
const client = new Client({ name: 'a test', version: '1' });
const oldClient = new OldClient({ name: 'an older test', version: '1' });
let xplaneFolder: string;
let services: OutsideServices;
let simulator: Simulator;
let app: RunningApp;

beforeAll(async () => {
  xplaneFolder = chooseSampleInstallation(userDataFolder);
  const config = createConfigStore({
    folder: userDataFolder,
    logger: createTestLogger(),
    validateXPlanePath,
  });
  const port = await findFreePort();
  // Written into the user data folder before the app starts on it. The call returns the token that
  // both clients must send with their requests.
  const { token } = config.writeAssistantAccessConfig({ enabled: true, port });
  services = await startServices();
  simulator = await startSimulator();
  app = await startApp({ userDataFolder, env: { CORVANE_OUTSIDE_SERVICES: services.url } });
  const folderPath = join(xplaneFolder, 'Output/FMS plans');
  // The folder lies in the sample installation. The label comes back further down as the target of
  // the SimBrief import.
  const target = { id: 'xplane', formatKey: 'xpn', label: 'My X-Plane', folderPath };
  await useSettings(app.page, {
    launcher: { ...DEFAULT_SETTINGS.launcher, webApiPort: simulator.port },
    simbrief: { pilotId: 'ann.b', fmsExportTargets: [target] },
  });
  await app.page.getByPlaceholder('Search airports').waitFor();

  const requestInit = { headers: { Authorization: `Bearer ${token}` } };
  const address = new URL(`http://127.0.0.1:${port}/mcp`);
  // The clients connect last, after the search field has shown that the page is up.
  await client.connect(new StreamableHTTPClientTransport(address, { requestInit }));
  await oldClient.connect(new OldTransport(address, { requestInit }));
});
afterAll(async () => {
  await client.close();
  await oldClient.close();
  await app?.stop();
  await simulator?.close();
  services?.close();
  rmSync(userDataFolder, { recursive: true });
});

/**
 * Serves both as the record of which tools were called and as the counter that decides whose turn
 * it is.
 */
const used: AssistantToolName[] = [];

/** Calls a tool through the one client and the other in turn; answers its record, or its sentence. */
async function use(name: AssistantToolName, args: Record<string, unknown> = {}) {
  used.push(name);
  // The name is pushed first, so the first call sees a length of 1 and takes the new client, and
  // the second sees 2 and takes the old one. Polled calls count too, so the client that a later
  // call gets may differ from run to run.
  const isOldTurn = used.length % 2 === 0;
  const call = { name, arguments: args };
  const options = { timeout: PATIENCE_MS };
  // The older client takes a result schema as its second argument, so the options move to third
  // place there.
  const { content } = isOldTurn
    ? await oldClient.callTool(call, undefined, options)
    : await client.callTool(call, options);
  const [item] = content as { type: string; text?: string }[];
  // An item without text, such as the image of the screenshot, is returned whole, with its data
  // and MIME type.
  if (item?.text === undefined) return item;
  // Records are told from sentences by their opening brace. A tool that answered with a bare JSON
  // array would come back as unparsed text.
  return item.text.startsWith('{') ? JSON.parse(item.text) : item.text;
}

test('a whole evening goes through tools alone', async () => {
  const { tools } = await client.listTools();
  // Both clients must see the same tools in the same order.
  expect((await oldClient.listTools()).tools.map(({ name }) => name)).toEqual(
    tools.map(({ name }) => name),
  );

  const connected = { airport: null, xplane_connected: true };
  // Polled, because the app may not have reached the simulator yet when the first call arrives.
  await expect.poll(() => use('get_state')).toMatchObject(connected);
  const { airports } = await use('search_airports', { query: 'havnstad' });
  expect(airports[0]).toMatchObject({ icao: 'EKZH', runways: 2 });
  // A call that comes too early is answered with a sentence saying what to do first, and `use`
  // returns it as a plain string.
  expect(await use('choose_start_position', { kind: 'gate', gate: 1 })).toBe(
    'No airport is open. Call open_airport first.',
  );
  expect(await use('open_airport', { icao: 'ekzh' })).toMatchObject({ icao: 'EKZH' });
  expect(await use('get_airport_info')).toMatchObject({
    runways: [{ ends: ['04L', '22R'] }, { ends: ['04R', '22L'] }],
    metar: expect.stringContaining('EKZH'),
  });
  const { gates } = await use('list_start_positions', { fits_size: 'C', use: 'airline' });
  // Takes the first gate that fits. Its name is kept, because the flight sent to the simulator
  // must later carry the same one as its ramp.
  const [{ gate, name: gateName }] = gates;
  expect(await use('choose_start_position', { kind: 'gate', gate })).toEqual({
    kind: 'gate',
    name: gateName,
    airport: 'EKZH',
  });

  // The planner finds the rest by itself, and the answer waits for it.
  expect(await use('set_route', { from: 'EKZH', to: 'EKZV' })).toMatchObject({
    status: 'ready',
    route: expect.stringMatching(/\w/),
    sid: expect.stringMatching(/^RODU/),
    route_problems: [],
  });
  const { sids } = await use('list_procedures', { end: 'departure' });
  const sid = sids.find(({ runway }: { runway: string }) => runway === '04R');
  // The runway is given as '4R' although the list says '04R', so the tool has to accept the short
  // form.
  const procedures = { departure_runway: '4R', sid: sid.name };
  expect(await use('set_procedures', procedures)).toMatchObject({ sid: sid.name });
  // The automatic route must keep the SID chosen just before.
  expect(await use('auto_route')).toMatchObject({ sid: sid.name, status: 'ready' });
  expect(await use('save_plan_to_xplane')).toMatchObject({ saved_as: 'EKZHEKZV.fms' });
  // Reads the file from disk, so the plan must really have been written with the SID and not just
  // reported as saved.
  expect(readFileSync(join(xplaneFolder, 'Output/FMS plans/EKZHEKZV.fms'), 'utf8')).toContain(
    `SID ${sid.name}`,
  );
  expect(await use('plan_taxi_route', { runway: '4R' })).toMatchObject({ runway: '04R' });
  expect(await use('export_taxi_route')).toMatchObject({ exported: true });

  expect(await use('launch_flight')).toBe('Not ready to launch. Still missing: aircraft.');
  expect(await use('list_aircraft', { search: 'regent' })).toMatchObject({ total: 1 });
  await use('choose_aircraft', { name: 'regent 90' });
  await use('set_fuel', { percent: 30 });
  expect(await use('set_payload', { weights_lbs: [1e6] })).toMatch(/give one weight each/);
  expect(await use('get_weather_report', { icao: 'EKZV' })).toMatchObject({ icao: 'EKZV' });
  await use('set_weather', { preset: 'rainy' });
  // Comes after the preset and must win over it: the launched flight is expected to have a
  // visibility of 9 km.
  await use('set_custom_weather', { visibility_km: 9, clouds: [] });
  await use('set_time', { hour: 18.5 });
  await use('set_cold_and_dark', { enabled: true });
  expect(await use('show_launch_dialog')).toMatchObject({ still_missing: [] });
  expect(await use('launch_flight')).toMatchObject({ launched: true, launch_dialog_open: false });
  // An array must match in length too, so exactly one flight may have arrived, and the refused
  // launch above must have sent none. The hour 18.5 is half past six in the evening.
  expect(simulator.flights()).toMatchObject([
    {
      ramp_start: { airport_id: 'EKZH', ramp: gateName },
      local_time: { time_in_24_hours: 18.5 },
      engine_status: { all_engines: { running: false } },
      weather: { definition: { visibility_in_kilometers: 9 } },
    },
  ]);

  // From the last miles on, so that the landing comes soon.
  const final = { kind: 'runway', name: '4r', final_approach_nm: 2 };
  expect(await use('choose_start_position', final)).toMatchObject({ final_approach_nm: 2 });
  // At 8 times the real speed, a minute of flight passes in 7.5 seconds, which keeps the wait for
  // the landing short.
  simulator.setSpeed(FAST);
  expect(await use('launch_flight')).toMatchObject({ launched: true });
  expect(await use('get_aircraft_state')).toMatchObject({ type: 'E190', gear_down: true });
  // Asks anew at each call, so the poll below sees the landing once it is recorded.
  const lastFlight = async () => (await use('list_flights', { limit: 1 })).flights[0];
  await expect.poll(async () => (await lastFlight()).landing_count).toBe(1);
  const { id } = await lastFlight();
  const { landings } = await use('get_flight', { id });
  expect(landings).toMatchObject([{ runway: { airport: 'EKZH', runway: '04R' } }]);
  // The rate is a vertical speed, so coming down gives a negative number.
  expect(landings[0].touchdown_rate_fpm).toBeLessThan(0);
  expect(await use('show_logbook', { id })).toEqual({ logbook_open: true, flight: id });

  expect(await use('get_simbrief_briefing')).toMatchObject({ flight: 'HVA418' });
  expect(await use('import_simbrief')).toMatchObject({ fms_targets: ['My X-Plane'] });
  expect(await use('send_simbrief_to_fms')).toMatchObject({ sent: [{ sent: true }] });
  expect(await use('move_map', { to: 'plan' })).toMatchObject({ moved_to: 'plan' });
  // VATSIM and IVAO are both asked for, but the answer has only IVAO switched on, while the ILS
  // layer is not affected.
  expect(await use('set_map_layers', { vatsim: true, ivao: true, ils: true })).toMatchObject({
    layers: { vatsim: false, ivao: true, ils: true },
  });
  const pin = { latitude: 56, longitude: 9, mode: 'air', altitude_ft: 4000, speed_kts: 200 };
  expect(await use('start_anywhere', pin)).toMatchObject({ kind: 'anywhere', altitude_ft: 4000 });

  const { data, mimeType } = await use('screenshot');
  // The page decodes the picture and compares proportions, not pixels, so a display scale does not
  // matter: 2400 by 1600 and 1200 by 800 both give 1.5. With one digit of precision the two may
  // differ by less than 0.05.
  const [shape, windowShape] = await app.page.evaluate(async (address) => {
    const image = new Image();
    image.src = address;
    await image.decode();
    return [image.width / image.height, innerWidth / innerHeight] as const;
  }, `data:${mimeType};base64,${data}`);
  expect(shape).toBeCloseTo(windowShape, 1);

  // A failure lists the tools that were never called. A new tool therefore needs a call in this
  // test, whatever its answer is.
  expect(ASSISTANT_TOOLS.map(({ name }) => name).filter((name) => !used.includes(name))).toEqual(
    [],
  );
});
