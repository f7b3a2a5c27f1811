/*
 * Checks that a trailing backslash in GTNSIMDATA is not doubled, and that the usual folder stands
 * in without it.
 */
import { expect, test } from 'vitest';
import { gtnTrainerFolder } from './exportFolders';

test.each([
  ['D:\\GTN\\', 'D:\\GTN\\Databases\\FPLN'],
  [undefined, 'C:\\ProgramData\\Garmin\\Trainers\\Databases\\FPLN'],
])('with GTNSIMDATA set to %s, the trainer on Windows reads %s', (gtnSimData, folder) => {
  expect(gtnTrainerFolder({ platform: 'win32', documentsFolder: '', gtnSimData })).toBe(folder);
});
