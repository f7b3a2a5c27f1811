/*
 * Starts the program on an empty user data folder, has it load a sample X-Plane folder, and then
 * starts it again on the same data to see what it reads anew. Progress is judged by the messages
 * that the page receives, the second start by the program's output. Each test gets its own
 * folders, and the helpers work on whichever program the shared variable holds at the time.
 */
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { LoadingProgress } from '@common/app/loading';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createSampleInstallation } from '../dev/sampleInstallation/createSampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

const STEPS = ['airports', 'navaids', 'waypoints', 'airspaces', 'airways'];

let userDataFolder: string;
let xplaneFolder: string;
let app: RunningApp;

beforeEach(() => {
  userDataFolder = createUserDataFolder();
  // Lies inside the user data folder, so removing that one at the end takes both away.
  xplaneFolder = join(userDataFolder, 'X-Plane 12');
  createSampleInstallation(xplaneFolder);
});
afterEach(async () => {
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
});

test('the chosen folder is loaded step by step, and only what changed is read again', async () => {
  app = await startApp({ userDataFolder });
  // The answer must be ready before the click that opens the folder dialog.
  app.answerDialog({ canceled: false, filePaths: [xplaneFolder] });
  await app.page.getByRole('button', { name: 'Select X-Plane Folder' }).click();
  const messages = await messagesOfLoad(() =>
    app.page.getByRole('button', { name: 'Continue' }).click(),
  );
  for (const step of STEPS) {
    const ofStep = messages.filter((message) => message.step === step);
    // More than one message means that a step reported something before its last one, which must
    // be the completion with a count above zero.
    expect(ofStep.length, step).toBeGreaterThan(1);
    expect(ofStep.at(-1), step).toMatchObject({ status: 'complete' });
    expect(ofStep.at(-1)?.count, step).toBeGreaterThan(0);
  }
  await findAirport('EKZV', 'Vindeby Airport (extended)');

  await app.stop();
  // The add-on goes while the program is stopped. The next start must notice one deleted file and
  // show the airport's plain name again, while the airways stay cached.
  rmSync(join(xplaneFolder, 'Custom Scenery/Vindeby Extended'), { recursive: true });
  app = await startApp({ userDataFolder });
  await findAirport('EKZV', 'Vindeby Airport');
  expect(app.output()).toContain('Deleted apt.dat files: 1');
  expect(app.output()).toContain('Airways cache valid');
});

/** Collects what the back end tells the page from here to the end of the load. */
async function messagesOfLoad(start: () => Promise<void>): Promise<LoadingProgress[]> {
  // Not awaited yet: the listener has to be in place before the load starts, or the first messages
  // would be lost.
  const messages = app.page.evaluate(
    () =>
      new Promise<LoadingProgress[]>((resolve) => {
        const heard: LoadingProgress[] = [];
        appAPI.onLoadingProgress((message) => {
          heard.push(message);
          if (message.step === 'complete') resolve(heard);
        });
      }),
  );
  await start();
  return messages;
}

async function findAirport(icao: string, name: string): Promise<void> {
  await app.page.getByPlaceholder('Search airports').fill(icao);
  // The exact match matters, as "Vindeby Airport" is also the beginning of the extended name.
  await app.page.getByRole('option').getByText(name, { exact: true }).waitFor();
}
