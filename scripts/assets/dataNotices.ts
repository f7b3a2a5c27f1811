import { readFileSync } from 'node:fs';
import type { ThirdPartyNotice } from '@common/app/thirdPartyNotices';

const NOTO_LICENCE = new URL(
  '../../renderer/main_window/styles/eastAsian/LICENSE',
  import.meta.url,
);

/** Whose data the program's own files are made from, where no package says it. */
export const DATA_NOTICES: readonly ThirdPartyNotice[] = [
  {
    name: 'GeoNames',
    license: 'CC-BY-4.0',
    repository: 'https://www.geonames.org',
    text: `The places and names of cities come from GeoNames (https://www.geonames.org), under the Creative Commons Attribution 4.0 License (https://creativecommons.org/licenses/by/4.0/). Of each city the program keeps a part of what GeoNames tells.`,
  },
  {
    name: 'Natural Earth',
    license: 'Public domain',
    repository: 'https://www.naturalearthdata.com',
    text: 'Made with Natural Earth. Its maps are in the public domain.',
  },
  {
    name: 'Noto Sans',
    license: 'OFL-1.1',
    repository: 'https://github.com/notofonts/noto-cjk',
    text: readFileSync(NOTO_LICENCE, 'utf8').trim(),
  },
];
