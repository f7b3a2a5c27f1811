/*
 * Changes settings in the running program and checks that they hold at once, survive a reload,
 * reach the disk and fail with a clear message. One program serves all tests, which run in order,
 * so each closes the dialog or waits for a fresh page before the next opens it again. Where a test
 * would get in the way of later ones, such as by another language, it undoes that itself. The last
 * one leaves the program on another X-Plane folder.
 */
import { globSync, readFileSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { createSampleInstallation } from '../dev/sampleInstallation/createSampleInstallation';
import { type SampleApp, startOnSampleInstallation } from './support/sampleInstallation';
import { runProgram } from './support/startApp';

let app: SampleApp;
beforeAll(async () => {
  app = await startOnSampleInstallation();
});
afterAll(() => app?.stop());

/**
 * A function, because the program doesn't exist yet when this line runs.
 */
const dialog = () => app.page.getByRole('dialog');
const openTab = async (name: string) => {
  await app.page.getByRole('button', { name: 'Open settings' }).click();
  await dialog().getByRole('tab', { name, exact: true }).click();
};
/** Waits for the page that takes the present one's place, with all data loaded. */
async function untilFresh(act: () => Promise<void>): Promise<void> {
  // The mark sits on the root element of the present document and vanishes with it. Without it,
  // the wait could be met by the old page before the new one has come.
  await app.page.evaluate(() => document.documentElement.classList.add('old'));
  await act();
  await app.page.waitForFunction(() => !document.documentElement.classList.contains('old'));
  await app.page.getByPlaceholder('Search airports').waitFor();
}

test('what is set holds at once and after a restart, also what was typed last', async () => {
  await openTab('Units');
  await dialog().getByRole('radio', { name: 'km', exact: true }).click();
  await dialog().getByText('23.2 km').waitFor();
  // A link changes the tab of open settings.
  const userDataFolder = dirname(app.xplaneFolder);
  // The second start hands its link to the running program, which must bring the open dialog to
  // the other tab.
  await runProgram({ userDataFolder, args: ['corvane://settings/graphics'] });
  await dialog().getByRole('heading', { name: 'Graphics' }).waitFor();
  await dialog().getByRole('tab', { name: 'Flight setup' }).click();
  const port = dialog().getByLabel('X-Plane web API port');
  await port.fill('8000');
  // Escape drops what was typed and puts the stored port back, while the dialog stays open.
  await port.press('Escape');
  expect(await port.inputValue()).toBe('8086');
  // Neither Enter nor Tab follows: closing the dialog must be enough to keep the number.
  await port.fill('8099');
  await dialog().getByRole('button', { name: 'Close' }).click();
  await dialog().waitFor({ state: 'detached' });

  // The reload gives back a response, which is dropped to fit the helper's type.
  await untilFresh(() => app.page.reload().then(() => undefined));
  await openTab('Flight setup');
  expect(await dialog().getByLabel('X-Plane web API port').inputValue()).toBe('8099');
  // Puts the port back for the tests that follow. The distance in km then shows that the unit
  // outlived the reload too.
  await dialog().getByRole('button', { name: 'Reset to 8086' }).click();
  await dialog().getByRole('tab', { name: 'Units' }).click();
  await dialog().getByText('23.2 km').waitFor();
  await dialog().getByRole('button', { name: 'Close' }).click();
});

test('what a page stores is soon on the disk, also after much else was', async () => {
  const userDataFolder = dirname(app.xplaneFolder);
  // Looks at the files and not at the page, which would know the value before it is written.
  // Latin-1 turns every byte into one character, so the binary parts between the texts do no harm.
  const stored = () =>
    globSync('**/Local Storage/leveldb/*.log', { cwd: userDataFolder })
      .map((file) => readFileSync(join(userDataFolder, file), 'latin1'))
      .join();
  // After more than 3 KB a second, the browser would take its time: here, minutes.
  for (const [text, size] of [
    ['much ', 1e6],
    ['the last change ', 50],
  ] as const) {
    // The text is repeated up to the size: the first makes a million characters, the second 50,
    // which is three times its 16 characters and two more. The large one goes first, to use up
    // what may be written quickly.
    await app.page.evaluate(
      (value) => localStorage.setItem('test', value),
      text.padEnd(size, text),
    );
    await expect.poll(() => stored().includes(text)).toBe(true);
  }
  await app.page.evaluate(() => localStorage.removeItem('test'));
});

test('another language holds at once, also for what the map brings along', async () => {
  await openTab('Appearance');
  await dialog().getByLabel('Language').click();
  await app.page.getByRole('option', { name: 'Deutsch' }).click();
  // The button already has its German name, without a reload in between.
  await dialog().getByRole('button', { name: 'Schließen' }).click();
  await app.page.getByRole('region', { name: 'Karte', exact: true }).waitFor();
  await app.page.getByTitle('Quellenangaben der Karte').waitFor();

  // Takes the choice back, as the other tests look for English names.
  await app.page.evaluate(() => localStorage.removeItem('app-language'));
  await untilFresh(() => app.page.reload().then(() => undefined));
});

test('a report that goes nowhere says so, and stays to be sent again', async () => {
  // This build names no service for it.
  await openTab('Support');
  const message = dialog().getByPlaceholder('What happened?');
  await message.fill('The map went dark');
  await dialog().getByRole('button', { name: 'Send report' }).click();
  await app.page.getByText("can't send reports").waitFor();
  await dialog().getByRole('button', { name: 'Close' }).click();
  await openTab('Support');
  // The locator searches anew each time, so this reads the field of the reopened dialog.
  expect(await message.inputValue()).toBe('The map went dark');
  await dialog().getByRole('button', { name: 'Close' }).click();
});

test('the program moves to another X-Plane folder, and stays when that is gone', async () => {
  const folder = `${app.xplaneFolder} beta`;
  createSampleInstallation(folder);
  await openTab('X-Plane');
  // The folder dialog takes this answer, so it must be there before the click.
  app.answerDialog({ canceled: false, filePaths: [folder] });
  await dialog().getByRole('button', { name: 'Add Installation' }).click();
  // What is half done is still there after a look at the map.
  await dialog().getByRole('textbox', { name: 'Name' }).fill('Beta');
  await dialog().getByRole('button', { name: 'Close' }).click();
  await openTab('X-Plane');
  await dialog().getByRole('button', { name: 'Add', exact: true }).click();
  const change = dialog().getByRole('button', { name: 'Switch', exact: true });
  await change.waitFor();

  // With the folder out of the way the switch must fail and leave the dialog open, so that the
  // same button can be tried again.
  renameSync(folder, `${folder} away`);
  await change.click();
  await dialog().getByText("Can't switch to Beta: Path does not exist").waitFor();
  renameSync(`${folder} away`, folder);
  // A switch that succeeds loads the page anew. Only after that does the path tell which folder is
  // in use.
  await untilFresh(() => change.click());
  expect(await app.page.evaluate(() => xplaneAPI.getPath())).toBe(folder);

  await openTab('Nav data');
  const clear = () => dialog().getByRole('button', { name: 'Clear Cache' }).click();
  // Clearing also brings a new page when the folder is there. It is tried once in this way before
  // the folder goes.
  await untilFresh(clear);
  renameSync(folder, `${folder} away`);
  await openTab('Nav data');
  await clear();
  await dialog().getByText('The cache was not cleared: Path does not exist').waitFor();
  const { status } = await app.page.evaluate(() => appAPI.getLoadingStatus());
  // The refusal must come before anything is thrown away: the airports loaded earlier are still
  // counted.
  expect(status.airports.count).toBeGreaterThan(0);
});
