/*
 * Checks the name a SimBrief download is saved under, and which downloads a list of export targets
 * yields. The EDDBLEMD in the expected names is made of the airport codes of testOfp, not read
 * from the link.
 */
import { expect, test } from 'vitest';
import { buildSimbriefFmsDownloads, simbriefFmsFileName } from './fmsDownloads';
import { testOfp } from './testOfp';

test.each([
  ['xpn', 'EDDBLEMD_XPN_1.fms?dl=1', 'EDDBLEMD.fms'],
  ['xpn', 'plans/v1.2/EDDBLEMD.fms--2', 'EDDBLEMD.fms'],
  ['ffa', 'plans/v1.2/EDDBLEMD', 'EDDBLEMD'],
  ['ffa', '.fms', 'EDDBLEMD'],
  ['ffa', 'EDDBLEMD.f%20s', 'EDDBLEMD'],
  ['zbo', 'EDDBLEMD_ZBO_1.xml', 'b738x.xml'],
])('the file of %s under %s is %s', (format, link, name) => {
  expect(simbriefFmsFileName(format, testOfp(), link)).toBe(name);
});

test('each target gets its file, in the order of the settings, where SimBrief has one', () => {
  const target = (id: string, formatKey: string) => ({
    id,
    formatKey,
    label: id,
    folderPath: `/${id}`,
  });
  const targets = [
    target('a', 'zbo'),
    target('b', 'gtn'),
    target('c', 'xpn'),
    target('d', 'zbo'),
    target('e', 'directory'),
  ];
  // Targets b and e drop out: gtn is listed without a link, and directory is the address put
  // before each link, not a format.
  const ofp = testOfp({
    fms_downloads: {
      directory: 'https://www.simbrief.com/plans/',
      xpn: { link: '1.fms' },
      zbo: { link: '1.xml' },
      gtn: {},
    },
  });
  expect(
    buildSimbriefFmsDownloads(ofp, targets).map(
      ({ url, folderPath, filename }) => `${url} ${folderPath}/${filename}`,
    ),
  ).toEqual([
    'https://www.simbrief.com/plans/1.xml /a/b738x.xml',
    'https://www.simbrief.com/plans/1.fms /c/EDDBLEMD.fms',
    'https://www.simbrief.com/plans/1.xml /d/b738x.xml',
  ]);
  expect(buildSimbriefFmsDownloads(testOfp(), targets)).toEqual([]);
});
