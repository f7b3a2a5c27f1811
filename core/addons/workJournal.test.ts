/*
 * Writes notes by hand into work.json and checks what the next start makes of them. A new journal
 * reads them and finishes them, with the installer's own function for placements.
 */
import { createTestLogger } from '@core/logging/testLogger';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { finishPlacement } from './installer/placeAddon';
import { createTestXPlaneFolder, type TestXPlaneFolder } from './testXPlaneFolder';
import { createWorkJournal } from './workJournal';

let xplane: TestXPlaneFolder;
beforeEach(() => {
  xplane = createTestXPlaneFolder();
});
afterEach(() => xplane.remove());

const startWith = (...notes: object[]) => {
  xplane.put({ 'work.json': JSON.stringify(notes) });
  return start();
};
const start = () =>
  createWorkJournal(xplane.at('work.json'), createTestLogger()).finishLastRun(finishPlacement);

test('a damaged note has nothing of the pilot removed, and keeps no other from being followed', async () => {
  xplane.put({ 'Photos/1.jpg': '', 'Tern/Tern.acf': '', '.corvane-removed-1/Old/old.acf': '' });
  // Valid as it stands. As it is settled, only its staging and aside folders are left to remove,
  // so each note below puts the photos in one of these places.
  const placed = {
    staging: xplane.at('.corvane-staging-1'),
    target: xplane.at('Tern'),
    aside: xplane.at('.corvane-old-1'),
    replaces: 'all',
    isSettled: true,
  };
  // The first three name a folder without our prefix and are dropped; the last is still followed.
  await startWith(
    { remove: xplane.at('Photos') },
    { ...placed, staging: xplane.at('Photos') },
    { ...placed, aside: xplane.at('Photos') },
    { remove: xplane.at('.corvane-removed-1') },
  );
  expect(xplane.names('.')).toEqual(['Photos', 'Tern', 'work.json']);
});

test('what lies on a drive that is away waits until the drive is back', async () => {
  // The parent folder doesn't exist yet, so the note is kept for the second start.
  await startWith({ remove: xplane.at('Drive/.corvane-removed-1') });
  xplane.put({ 'Drive/.corvane-removed-1/old.acf': '' });
  await start();
  expect(xplane.names('Drive')).toEqual([]);
});
