/*
 * Starts the app with a link, then runs the program again with further links or a file path and
 * watches what the page of the first one shows. The tests share that page and depend on their
 * order: the last one replaces the plan that the one before it has loaded. Plans are written into
 * the user data folder, and reading them from inside the page shows which paths it is allowed.
 */
import { rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, runProgram, startApp } from './support/startApp';

let userDataFolder: string;
let app: RunningApp;

beforeAll(async () => {
  userDataFolder = createUserDataFolder();
  chooseSampleInstallation(userDataFolder);
  app = await startApp({ userDataFolder, args: ['corvane://airport/EKZH'] });
});
afterAll(async () => {
  await app.stop();
  rmSync(userDataFolder, { recursive: true });
});

/** Starts the program again, which hands what it was given to the one that runs. */
const open = (...args: string[]) => runProgram({ userDataFolder, args });

test('links open their airports, also those that came while the page was loading', async () => {
  const { page } = app;
  await page.getByText('Havnstad International').waitFor();

  // With 'commit' the reload resolves as soon as the navigation has begun to take effect, not at
  // the load event. The link that follows can therefore arrive while the page is still loading.
  await page.reload({ waitUntil: 'commit' });
  await open('corvane://airport/EKZV?tab=info');
  await page.getByText('Vindeby Airport (extended)').waitFor();

  await open('corvane://airport/ZZZZ');
  await page.getByText('ZZZZ is not in your airport list').waitFor();
});

const PLAN = `I
1100 Version
ADEP EKZH
ADES EKZV
NUMENR 3
1 EKZH ADEP 0.0 55.5 11.5
28 +55.250_+011.750 DRCT 9000.0 55.25 11.75
1 EKZV ADES 0.0 55.0 12.0
`;

test('a flight plan that the system opens comes up, and is the only file the page may read', async () => {
  const { page } = app;
  const [plan, other] = ['plan.fms', 'other.fms'].map((name) => join(userDataFolder, name));
  // Items taken from a mapped array may be undefined for the type checker, and this check narrows
  // both to strings.
  if (!plan || !other) throw new Error('no paths');
  for (const path of [plan, other]) writeFileSync(path, PLAN);
  const read = (path: string) => page.evaluate((file) => flightPlanAPI.readFile(file), path);
  // The file already exists here, so the refusal is about permission and not about a missing file.
  expect(await read(plan)).toMatchObject({ content: null, error: 'not_allowed' });

  await open(plan);
  await page.getByText('Loaded plan.fms').waitFor();
  await page.getByRole('button', { name: '55.25/11.75' }).waitFor();
  await page.getByRole('button', { name: 'Departure: EKZH Havnstad International' }).waitFor();
  expect(await read(plan)).toMatchObject({ fileName: 'plan.fms', error: null });
  // The other file has the same content and lies in the same folder, so opening one path must not
  // open its neighbours.
  expect(await read(other)).toMatchObject({ content: null, error: 'not_allowed' });
});

test('a flight plan that the pilot chooses replaces it; what is none changes nothing', async () => {
  const { page } = app;
  const [back, text] = ['back.fms', 'text.fms'].map((name) => join(userDataFolder, name));
  if (!back || !text) throw new Error('no paths');
  // Swaps the two ends, so EKZH to EKZV becomes EKZV to EKZH, and the departure button tells the
  // new plan from the old one. The coordinates stay where they were.
  writeFileSync(
    back,
    PLAN.replace('1 EKZH ADEP', '1 EKZV ADEP').replace('1 EKZV ADES', '1 EKZH ADES'),
  );
  writeFileSync(text, 'Dear diary');
  const choose = async (path: string) => {
    // The answer must be in place before the key press opens the dialog.
    app.answerDialog({ canceled: false, filePaths: [path] });
    await page.keyboard.press('Control+o');
  };

  await choose(back);
  await page.getByRole('button', { name: 'Departure: EKZV Vindeby Airport (extended)' }).waitFor();
  await choose(text);
  await page.getByText("it isn't an X-Plane flight plan").waitFor();
  // The waypoint is still there after the refused file, so the plan loaded before it was kept.
  await page.getByRole('button', { name: '55.25/11.75' }).waitFor();
});
