/*
 * Holds the notices for data and fonts that can't be gathered from the folders of installed
 * packages. The list is complete as soon as the module is loaded, since the font licence is read
 * from disk at that moment; if that file is missing, the import itself fails, and with it whatever
 * reads the notices. The entries carry no version, and readThirdPartyNotices merges them with
 * those of the packages and sorts the whole, so their order here has no effect. A test there wants
 * a licence and at least 50 characters of text from each.
 */
import { readFileSync } from 'node:fs';
import type { ThirdPartyNotice } from '@common/app/thirdPartyNotices';

/**
 * Resolved from this module rather than the working directory. makeEastAsianFonts.ts puts the file
 * there, together with the fonts.
 */
const NOTO_LICENCE = new URL(
  '../../renderer/main_window/styles/eastAsian/LICENSE',
  import.meta.url,
);

/** Whose data the program brings or asks for, where neither a package nor the map says it. */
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
  {
    name: 'Open-Meteo',
    license: 'CC-BY-4.0',
    repository: 'https://open-meteo.com',
    text: `The winds aloft are weather data by Open-Meteo.com (https://open-meteo.com), under the Creative Commons Attribution 4.0 License (https://creativecommons.org/licenses/by/4.0/). Of its forecast the program takes the hour nearest to now.`,
  },
  {
    name: 'SimAware TRACON Project',
    license: 'CC-BY-SA-4.0',
    repository: 'https://github.com/vatsimnetwork/simaware-tracon-project',
    text: `The areas of VATSIM's approach controls come from the SimAware TRACON Project (https://github.com/vatsimnetwork/simaware-tracon-project), under the Creative Commons Attribution-ShareAlike 4.0 License (https://creativecommons.org/licenses/by-sa/4.0/). The program keeps them in a form of its own, under the same license.`,
  },
  {
    name: 'VAT-Spy Client Data Project',
    license: 'CC-BY-SA-4.0',
    repository: 'https://github.com/vatsimnetwork/vatspy-data-project',
    text: `VATSIM's flight information regions come from the VAT-Spy Client Data Project (https://github.com/vatsimnetwork/vatspy-data-project), under the Creative Commons Attribution-ShareAlike 4.0 License (https://creativecommons.org/licenses/by-sa/4.0/). The program keeps them in a form of its own, under the same license.`,
  },
];
