import { mkdirSync, writeFileSync } from 'node:fs';
import { dirname } from 'node:path';
import { NOTICES_FILE, readThirdPartyNotices } from './thirdPartyNotices';

/** Writes the licences that the settings show. To be run after the packages have changed. */
const entries = readThirdPartyNotices();
mkdirSync(dirname(NOTICES_FILE), { recursive: true });
writeFileSync(NOTICES_FILE, `${JSON.stringify({ entries }, null, 1)}\n`);
console.log(`${NOTICES_FILE}: ${entries.length} packages`);
