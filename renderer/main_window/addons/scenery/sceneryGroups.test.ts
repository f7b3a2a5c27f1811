/*
 * Feeds folder names to the grouping functions and checks the keys, labels and sizes that come
 * out. Two small helpers build the packs and reduce each group to a triple, so that a case reads
 * as names in, group out. Automatic groups and the pilot's own groups are tested apart.
 */
import { SceneryPriority } from '@common/addons/sceneryPack';
import { expect, test } from 'vitest';
import { buildAutoGroups, customGroupMembers } from './sceneryGroups';
import { testPack } from './testPack';

/**
 * Priority Other and no airport codes keep these packs out of the airport groups, so their names
 * alone decide.
 */
const named = (...names: string[]) =>
  names.map((name) => testPack(name, { priority: SceneryPriority.Other }));
const groupsOf = (packs: Parameters<typeof buildAutoGroups>[0]) =>
  buildAutoGroups(packs).map(({ key, label, members }) => [key, label, members.length]);

// "+47+008" has no words left once the tile is cut out, so its product falls back to "ortho".
// "Nimbus Chicago HD Mesh" loses "hd" and "mesh" and so meets "Nimbus Chicago v2".
test.each([
  [
    ['simHeaven_X-World_Europe-1-vfr', 'simHeaven_X-World_Europe-2-regions'],
    ['simheaven:europe', 'SimHeaven Europe', 2],
  ],
  [
    ['simHeaven_X_Extras', 'simHeaven_Vegetation_Library'],
    ['simheaven:global', 'SimHeaven Global', 2],
  ],
  [
    ['zOrtho4XP_+47+008', 'zOrtho4XP_+47+009', 'zOrtho4XP_-10-060'],
    ['ortho:zortho4xp', 'Ortho Zortho4xp', 3],
  ],
  [
    ['+47+008', '+47+009'],
    ['ortho:ortho', 'Ortho Ortho', 2],
  ],
  [
    ['Nimbus Chicago v2', 'Nimbus Chicago HD Mesh'],
    ['product:nimbus-chicago', 'Nimbus Chicago', 2],
  ],
])('%j belong together', (names, group) => {
  expect(groupsOf(named(...names))).toEqual([group]);
});

// The Berlin packs also share the product "maker-berlin", but the airport step runs earlier and
// takes them. Only the first code, EDDB, counts, and the global airports are left out, or the
// group would have three members.
test('a pack joins the first group in which it is not alone', () => {
  const airport = (name: string) => testPack(name, { airportIcaos: ['EDDB', 'EDDT'] });
  const packs = [
    // Alone in its region, but one of two ortho packs.
    ...named('simHeaven_X-World_Asia_photo', 'zPhoto_simple', 'zPhoto_simple_2'),
    airport('Maker Berlin'),
    airport('Maker Berlin Ground'),
    testPack('*GLOBAL_AIRPORTS*', { isGlobalAirports: true, airportIcaos: ['EDDB'] }),
  ];

  expect(groupsOf(packs)).toEqual([
    ['ortho:zphoto-simple', 'Ortho Zphoto Simple', 2],
    ['airport:EDDB', 'EDDB', 2],
  ]);
});

// The pattern is trimmed and lower-cased before it is compared. One of blanks alone becomes empty
// and matches nothing, instead of being a prefix of every name.
test("a pilot's group holds what it names and what begins as it says", () => {
  const packs = named('zOrtho4XP_+47+008', 'Alps', 'Other');
  const members = (pattern: string) =>
    customGroupMembers({ members: ['Alps'], rule: { pattern, mode: 'prefix' } }, packs).map(
      ({ folderName }) => folderName,
    );

  expect(members(' ZORTHO4xp_ ')).toEqual(['zOrtho4XP_+47+008', 'Alps']);
  expect(members('  ')).toEqual(['Alps']);
});
