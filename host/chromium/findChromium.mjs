import { accessSync, constants } from 'node:fs';
import { delimiter, join } from 'node:path';

// In JavaScript, since the installation asks before there is anything that runs TypeScript.

/** Ubuntu's Chromium is a snap, shut off from the program's folders: an installed Chrome comes first. */
const COMMANDS = [
  'google-chrome',
  'google-chrome-stable',
  'chromium',
  'chromium-browser',
  'microsoft-edge',
];

/**
 * Where these systems install browsers that are not on the search path.
 * @type {Partial<Record<NodeJS.Platform, string[]>>}
 */
const PROGRAMS = {
  darwin: [
    '/Applications/Chromium.app/Contents/MacOS/Chromium',
    '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
    '/Applications/Microsoft Edge.app/Contents/MacOS/Microsoft Edge',
  ],
  win32: [
    'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
    'C:\\Program Files (x86)\\Microsoft\\Edge\\Application\\msedge.exe',
  ],
};

/** The installed Chromium that draws the windows; the setting CORVANE_CHROMIUM comes first. */
export function findChromium() {
  const { CORVANE_CHROMIUM, PATH = '' } = process.env;
  if (CORVANE_CHROMIUM) return CORVANE_CHROMIUM;
  const folders = PATH.split(delimiter).filter(Boolean);
  const onPath = COMMANDS.flatMap((command) => folders.map((folder) => join(folder, command)));
  return [...onPath, ...(PROGRAMS[process.platform] ?? [])].find(isExecutable) ?? null;
}

/** @param {string} path */
function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK);
    return true;
  } catch {
    return false; // Not there, or not a program.
  }
}
