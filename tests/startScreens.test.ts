/*
 * These tests go through what the program shows before its map: the choice of a folder, the
 * loading, and a page that fails to load. Each test gets a data folder of its own and starts the
 * program itself, since what lies in that folder beforehand decides which screen comes first. The
 * folder is removed after the program has ended.
 */
import { rmSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { createSampleInstallation } from '../dev/sampleInstallation/createSampleInstallation';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

/** How the log begins to tell of a load. */
const LOAD = 'Loading data from';

let userDataFolder: string;
let app: RunningApp;

beforeEach(() => {
  userDataFolder = createUserDataFolder();
});
afterEach(async () => {
  await app.stop();
  rmSync(userDataFolder, { recursive: true });
});

const mainScreen = (page: Page) => page.getByPlaceholder('Search airports').waitFor();

test('the first start asks for X-Plane and loads it; the next one opens on the map', async () => {
  const xplaneFolder = join(userDataFolder, 'X-Plane 12');
  createSampleInstallation(xplaneFolder);
  app = await startApp({ userDataFolder });
  const { page } = app;
  const chooseFolder = async (folder: string) => {
    // The answer has to lie ready before the click that opens the dialog.
    app.answerDialog({ canceled: false, filePaths: [folder] });
    await page.getByRole('button', { name: 'Select X-Plane Folder' }).click();
  };
  // This folder exists but holds no X-Plane, so it is refused and the question stays.
  await chooseFolder(userDataFolder);
  await page.getByText('Missing required directory: Resources').waitFor();
  await chooseFolder(xplaneFolder);
  // Watching starts before the click, or the first percents would be missed.
  const shownPercents = await watchProgress(page);
  await page.getByRole('button', { name: 'Continue' }).click();
  await mainScreen(page);

  const percents = await shownPercents.jsonValue();
  // Equal neighbours pass, a step back does not: 0, 40, 40, 100 is fine, 0, 40, 20 is not.
  expect(percents).toEqual(percents.toSorted((one, other) => one - other));
  expect(percents.at(-1)).toBe(100);
  expect(app.output()).toContain(LOAD);

  await app.stop();
  app = await startApp({ userDataFolder });
  await mainScreen(app.page);
  // The output is gathered per process, so the first start's load is not in it.
  expect(app.output()).not.toContain(LOAD);
});

/** Collects what the progress bar shows from now on. */
function watchProgress(page: Page) {
  return page.evaluateHandle(() => {
    const percents: number[] = [];
    const read = () => {
      const bar = document.querySelector('[role="progressbar"]');
      if (bar) percents.push(Number(bar.ariaValueNow));
    };
    new MutationObserver(read).observe(document, {
      subtree: true,
      childList: true,
      attributeFilter: ['aria-valuenow'],
    });
    // The handle refers to this very array, which goes on filling until its value is read.
    return percents;
  });
}

test('a page that lacks a part says so, and is whole again once the part is there', async () => {
  chooseSampleInstallation(userDataFolder);
  app = await startApp({ userDataFolder });
  const { page } = app;
  await mainScreen(page);

  await page.route(/MapScreen/, (request) => request.abort());
  await page.reload({ waitUntil: 'commit' });
  await page.getByRole('heading', { name: 'Corvane could not start' }).waitFor();
  await page.getByText(`Log file: ${userDataFolder}`).waitFor();

  await page.unroute(/MapScreen/);
  await page.getByRole('button', { name: 'Reload' }).click();
  await mainScreen(page);
});
