import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { ExportFormat } from '@common/plan/exportTargets';
import { createTestLogger } from '@core/logging/testLogger';
import type { OpenDialogOptions, SaveDialogOptions } from 'electron';
import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { createPerformanceFiles } from './files/performanceFiles';
import { createPlanExport } from './files/planExport';
import { createPlanReader } from './files/planReader';
import { registerPlanFileOperations } from './planFileOperations';

const LIMIT = 1_048_576;

describe('files of the flight planner', () => {
  let home: string;
  let xplanePath: string | null;
  let picked: string | null;
  let asked: OpenDialogOptions | SaveDialogOptions;
  let osOpenedPlanFiles: Set<string>;
  let download: { data: string | null; error: string | null };
  let logger: ReturnType<typeof createTestLogger>;
  let call: ReturnType<typeof createTestRegistry>['call'];

  beforeEach(() => {
    home = mkdtempSync(join(tmpdir(), 'corvane-plans-'));
    xplanePath = join(home, 'X-Plane 12');
    mkdirSync(xplanePath);
    picked = null;
    osOpenedPlanFiles = new Set();
    download = { data: 'I\n', error: null };
    logger = createTestLogger();
    const test = createTestRegistry();
    call = test.call;
    const deps: Parameters<typeof createPlanReader>[0] & Parameters<typeof createPlanExport>[0] = {
      dataManager: { getXPlanePath: () => xplanePath },
      electron: {
        app: { addRecentDocument: () => undefined, getPath: () => join(home, 'Documents') },
        dialog: {
          showOpenDialog: async (...options: unknown[]) => {
            asked = options.at(-1) as OpenDialogOptions;
            return { canceled: !picked, filePaths: picked ? [picked] : [] };
          },
          showSaveDialog: async (...options: unknown[]) => {
            asked = options.at(-1) as SaveDialogOptions;
            return { canceled: !picked, filePath: picked ?? '' };
          },
        },
      },
      logger,
      mainWindow: { current: () => null },
      osOpenedPlanFiles,
      platform: 'linux',
      http: { proxyFetch: async () => download },
    };
    registerPlanFileOperations(test.registry, {
      ...deps,
      planReader: createPlanReader(deps),
      exportPlan: createPlanExport(deps),
      performanceFiles: createPerformanceFiles(deps),
    });
  });
  afterEach(() => rmSync(home, { recursive: true }));

  function write(name: string, content = ''): string {
    const path = join(home, name);
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, content);
    return path;
  }
  const exportPlan = (format: ExportFormat, filename: string, content = 'I\n') =>
    call('flightplan:exportPlan', { format, filename, content });

  it('opens the plan that it saved, as it was', async () => {
    const content = 'I\n1100 Version\n28 5°N ü\n';
    const path = join(home, 'X-Plane 12', 'Output', 'FMS plans', 'KJFKEGLL.fms');
    expect(await exportPlan('xplane', 'KJFKEGLL.fms', 'an older and longer one'.repeat(9))).toEqual(
      {
        success: true,
        path,
      },
    );
    await exportPlan('xplane', 'KJFKEGLL.fms', content);
    picked = path;
    expect(await call('flightplan:openFile')).toMatchObject({ content, fileName: 'KJFKEGLL.fms' });
    expect(asked).toMatchObject({ defaultPath: dirname(path) });
    picked = null;
    expect(await call('flightplan:openFile')).toBeNull();
  });

  it("adds routes to an aircraft's list one after the other, and leaves the rest alone", async () => {
    const older = Buffer.from('RTE OLDER A\r\n; caf\xe9 RTE kjfkegl01 B', 'latin1');
    write('X-Plane 12/Aircraft/FlightFactor/FlightFactor A320 ultimate/a320.ACF');
    const path = write('X-Plane 12/Aircraft/FlightFactor/FlightFactor A320 ultimate/data/corte.in');
    writeFileSync(path, older);
    const routes = ['UL9', 'UN14', 'N5'].map((via) =>
      exportPlan('flightfactorA320', 'corte.in', `RTE KJFKEGLL KJFK  ${via} EGLL\n`),
    );
    await Promise.all(routes);
    const added =
      '\nRTE KJFKEGLL KJFK UL9 EGLL\nRTE KJFKEG01 KJFK UN14 EGLL\nRTE KJFKEG02 KJFK N5 EGLL\n';
    expect(readFileSync(path)).toEqual(Buffer.concat([older, Buffer.from(added)]));
  });

  it.each<[ExportFormat, string, string]>([
    ['rotate', 'A.txt', 'X-Plane 12/Aircraft/Rotate-MD-11/user-files/saved-routes/A.txt'],
    ['ixeg', 'A.fpl', 'X-Plane 12/Aircraft/Airliners/IXEG 737/coroutes/A.fpl'],
    ['garminGtn', 'A.gfp', 'Documents/Garmin/Trainers/GTN/FPLN/A.gfp'],
  ])('puts a plan for %s where it is looked for', async (format, name, path) => {
    write('X-Plane 12/Aircraft/Rotate-MD-11/md11.acf');
    write('X-Plane 12/Aircraft/Rotate-MD-11/user-files/saved-routes/old.txt');
    write('X-Plane 12/Aircraft/Airliners/IXEG 737/b737.acf');
    write('X-Plane 12/Aircraft/Not an IXEG/readme.txt');
    write('Documents/Garmin/Trainers/GTN/GTN.ini');
    expect(await exportPlan(format, name)).toEqual({ success: true, path: join(home, path) });
    expect(readFileSync(join(home, path), 'utf8')).toBe('I\n');
  });

  it.each([
    ['xplane', 'plan.FMS', 'I'],
    ['xplane', '../plan.fms', 'I'],
    ['xplane', 'plan.txt', 'I'],
    ['xplane', 'plan.fms', ''],
    ['xplane', 'plan.fms', 'x'.repeat(1_000_001)],
    ['flightfactorA320', 'other.in', 'RTE A'],
    ['unknown', 'plan.fms', 'I'],
  ])('refuses a plan for %s named %s', async (format, filename, content) => {
    expect(await call('flightplan:exportPlan', { format, filename, content })).toEqual({
      success: false,
      code: 'invalid',
      error: 'Invalid flight plan',
    });
  });

  it('says why a plan was not saved', async () => {
    expect(await exportPlan('ixeg', 'A.fpl')).toMatchObject({ code: 'aircraft_not_found' });
    expect(await exportPlan('garminGtn', 'A.gfp')).toMatchObject({ code: 'aircraft_not_found' });
    write('X-Plane 12/Output/FMS plans', 'a file in the way');
    expect(await exportPlan('xplane', 'A.fms')).toMatchObject({ code: 'write_failed' });
    xplanePath = join(home, 'unplugged');
    expect(await exportPlan('xplane', 'A.fms')).toMatchObject({ code: 'write_failed' });
    expect(existsSync(xplanePath)).toBe(false);
    xplanePath = null;
    expect(await exportPlan('xplane', 'A.fms')).toMatchObject({ code: 'no_xplane_path' });
  });

  it('reads no file but those that the system handed over', async () => {
    const [secret, plan, large] = [
      write('secret.fms'),
      write('plan.fms', 'x'.repeat(LIMIT)),
      write('large.fms', 'x'.repeat(LIMIT + 1)),
    ];
    for (const path of [plan, large, join(home, 'gone.fms')]) osOpenedPlanFiles.add(path);
    const errorOf = async (path: string) =>
      (await call('flightplan:readFile', path)) as { error: string | null };
    expect(await errorOf(secret)).toMatchObject({ error: 'not_allowed', content: null });
    expect(await errorOf(plan)).toMatchObject({ error: null, fileName: 'plan.fms' });
    expect(await errorOf(large)).toMatchObject({ error: 'too_large' });
    expect(await errorOf(join(home, 'gone.fms'))).toMatchObject({ error: 'read_failed' });
  });

  it('downloads plans over safe addresses alone', async () => {
    const fetchRemote = (url: string) => call('flightplan:fetchRemote', url);
    expect(await fetchRemote('https://plans.example/my%20plan.fms?x=1')).toEqual({
      content: 'I\n',
      fileName: 'my%20plan.fms',
      error: null,
    });
    expect(await fetchRemote('https://plans.example/')).toMatchObject({
      fileName: 'flightplan.fms',
    });
    for (const url of [
      'http://plans.example/a.fms',
      'https://me:secret@plans.example/a.fms',
      'x',
    ]) {
      expect(await fetchRemote(url)).toMatchObject({ error: 'invalid_url' });
    }
    download = { data: '', error: null };
    expect(await fetchRemote('https://plans.example/a.fms')).toMatchObject({ error: 'empty' });
    download = { data: 'Not found', error: 'HTTP 404' };
    expect(await fetchRemote('https://plans.example/a.fms')).toMatchObject({ error: 'HTTP 404' });
  });

  it('saves and opens performance profiles', async () => {
    const save = (fileName: string, content: string) =>
      call('performance:saveFile', { fileName, content });
    picked = join(home, 'a320.lnmperf');
    expect(await save('../My A320 (new).lnmperf', '<LittleNavmap/>')).toBe(picked);
    expect(asked).toMatchObject({ defaultPath: 'My A320 _new_.lnmperf' });
    expect(await call('performance:openFile')).toEqual({
      content: '<LittleNavmap/>',
      fileName: 'a320.lnmperf',
      error: null,
    });
    expect(await save('a', 'x'.repeat(LIMIT + 1))).toBeNull();
    picked = home;
    expect(await save('a', '')).toEqual({ error: 'write_failed' });
    picked = null;
    expect(await save('a', '')).toBeNull();

    picked = write('a320.lnmperf', 'x'.repeat(LIMIT + 1));
    expect(await call('performance:openFile')).toEqual({
      content: null,
      fileName: 'a320.lnmperf',
      error: 'too_large',
    });
    picked = join(home, 'gone');
    expect(await call('performance:openFile')).toMatchObject({ error: 'read_failed' });
  });

  it('leaves the latest taxi route for the simulator', async () => {
    const path = join(home, 'X-Plane 12', 'Output', 'corvane', 'route.json');
    await call('taxi:writeRoute', '{"a long":"first route"}');
    expect(await call('taxi:writeRoute', '{}')).toEqual({ success: true, path });
    expect(readFileSync(path, 'utf8')).toBe('{}');
    xplanePath = null;
    expect(await call('taxi:writeRoute', '{}')).toEqual({
      success: false,
      error: 'X-Plane path not configured',
    });
  });
});
