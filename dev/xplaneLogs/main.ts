import { writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { SAMPLE_LOGS, sampleLog } from './sampleLogs';

/**
 * Gives an X-Plane folder the log of another run:
 * node scripts/run.mjs dev/xplaneLogs/main.ts FOLDER KIND
 */

const [, , folder = '.', kind = 'pluginCrash'] = process.argv;
const name = Object.keys(SAMPLE_LOGS).find((one) => one === kind) as keyof typeof SAMPLE_LOGS;
if (!name) throw new Error(`One of ${Object.keys(SAMPLE_LOGS).join(', ')}`);
writeFileSync(join(folder, 'Log.txt'), sampleLog(name));
