import { readFileSync } from 'node:fs';
import type { ThirdPartyNotices } from '@common/app/thirdPartyNotices';
import { expect, test } from 'vitest';
import { NOTICES_FILE, readThirdPartyNotices } from './thirdPartyNotices';

const titlesOf = (entries: ThirdPartyNotices['entries']) =>
  entries.map(({ name, version, license }) => `${name} ${version} ${license}`);

test('the program shows the licences of what it comes with', () => {
  const { entries }: ThirdPartyNotices = JSON.parse(readFileSync(NOTICES_FILE, 'utf8'));
  expect(titlesOf(entries), 'To renew them: node scripts/run.mjs scripts/assets/makeNotices.ts') //
    .toEqual(titlesOf(readThirdPartyNotices()));
});
