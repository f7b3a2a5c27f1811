import { resolve } from 'node:path';
import { packArchive } from './packArchive';
import { SAMPLE_ADDONS, SAMPLE_SETS } from './sampleAddons';

/**
 * Fills a folder with add-ons of every kind in every format, some split, some locked and some in several
 * archives:
 * node scripts/run.mjs dev/addons/main.ts FOLDER
 */

const folder = resolve(process.argv[2] ?? 'build/addons');
const password = 'corvane';
for (const [name, { files }] of Object.entries(SAMPLE_ADDONS)) {
  for (const format of ['zip', '7z', 'rar', 'folder'] as const) {
    packArchive(folder, name, files, { format });
    if (format === 'folder') continue;
    packArchive(folder, `${name} locked`, files, { format, password });
    packArchive(folder, `${name} split`, files, { format, volumeBytes: 200 });
  }
}
for (const [name, files] of SAMPLE_SETS.flatMap((set) => Object.entries(set))) {
  packArchive(folder, name, files, { format: 'zip' });
}
console.info(`Add-ons to install are in ${folder}. The locked ones open with "${password}".`);
