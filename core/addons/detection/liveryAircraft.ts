/*
 * Tells from a single path in an archive whether it belongs to a livery, for which aircraft, and
 * where the livery's folder begins. The table of known aircraft is tried first, by file patterns
 * and then by folder; an icon with an unknown name still gives an id made from that name. The same
 * table and the same id prefix later decide whether an installed aircraft's file fits, so both
 * directions have to change together.
 */
import type { LiveryInfo } from '@common/addons/detectedAddon';
import { withSlashes } from '@core/addons/archives/entryPaths';
import { namePattern } from './namePattern';

/** An aircraft whose liveries can be told by their files. */
interface LiveryAircraft extends LiveryInfo {
  /** The ends of paths. */
  files?: string[];
  /** A folder in the livery. */
  folder?: string;
  /** The aircraft's own files, without their ending. */
  acfNames: string[];
}

const aircraft = (
  aircraftTypeId: string,
  aircraftName: string,
  files: Pick<LiveryAircraft, 'files' | 'folder'>,
  ...acfNames: string[]
): LiveryAircraft => ({ aircraftTypeId, aircraftName, ...files, acfNames });

/**
 * An icon lies in the livery's folder itself, the pictures in "objects" as either format. For
 * 'fuselage319*' this adds 'objects/fuselage319*.png' and 'objects/fuselage319*.dds'.
 */
const pictures = (icon: string, ...names: string[]) => ({
  files: [icon, ...names.flatMap((name) => [`objects/${name}.png`, `objects/${name}.dds`])],
});
const icons = (name: string) => `${name}_*icon11*.png`;

/**
 * The first entry that fits a path wins, so the order counts where patterns overlap. The last
 * names of an entry are compared with the whole file name: 'b738' and 'b738_*' take 'b738_4k' but
 * not 'b738x'.
 */
const KNOWN_LIVERY_AIRCRAFT: LiveryAircraft[] = [
  aircraft(
    'FF_B777',
    'FlightFactor 777v2',
    { folder: 'objects/777' },
    '777-200*',
    '777-300*',
    '777-F*',
  ),
  aircraft('TOLISS_A319', 'ToLiss A319', pictures(icons('a319'), 'fuselage319*'), 'a319*'),
  aircraft('TOLISS_A320', 'ToLiss A320', pictures(icons('a320'), 'fuselage320*'), 'a320*'),
  aircraft('TOLISS_A321', 'ToLiss A321', pictures(icons('a321'), 'fuselage321*'), 'a321*'),
  aircraft('TOLISS_A339', 'ToLiss A339', pictures(icons('a330-900'), 'a339_engines'), 'a330-900*'),
  aircraft('TOLISS_A346', 'ToLiss A346', pictures(icons('a340-600'), 'enginea346*'), 'a340-600*'),
  aircraft(
    'MOD_B738',
    '737-800 modification',
    { files: [icons('b738'), 'objects/738*.png'] },
    'b738',
    'b738_*',
  ),
  aircraft(
    'LEVELUP_B737',
    'LevelUp 737NG',
    {
      files: [
        '737_??ng_icon11*.png',
        'objects/737_??ng/737_*ng*.png',
        'objects/737_??ng/737_*ng*.dds',
      ],
    },
    '737_??ng',
  ),
  ...[
    ['XCRAFTS_E170', 'X-Crafts E170', 'e170'],
    ['XCRAFTS_E175', 'X-Crafts E175', 'e175'],
    ['XCRAFTS_E190', 'X-Crafts E190', 'e190'],
    ['XCRAFTS_E195', 'X-Crafts E195', 'e195'],
    ['XCRAFTS_LINEAGE', 'X-Crafts Lineage 1000', 'lineage'],
  ].map(([id = '', name = '', model = '']) =>
    aircraft(id, name, { files: [icons(model)], folder: `objects/${model}` }, `${model}*`),
  ),
  aircraft(
    'B742_PASSENGER',
    '747-200 passenger',
    pictures('b742_pax_icon11*.png', 'fuselage_main'),
    'b742_pax*',
  ),
  aircraft(
    'B742_FREIGHTER',
    '747-200 freighter',
    pictures('b742_cargo_icon11*.png', 'fuselage_cargo'),
    'b742_cargo*',
  ),
  aircraft(
    'ROTATE_MD11',
    'Rotate MD-11',
    { files: ['rotate-md-11_icon11*.png', 'objects/md-11-exterior-*.png'] },
    'rotate-md-11*',
  ),
];

/**
 * The shortest beginning counts as the name: "C172_icon11_thumb.png" gives "C172".
 */
const ANY_ICON = /^(.+?)_icon11(_thumb)?\.png$/i;
/** Begins the id of an aircraft that is only known by the name of its file. */
const BY_FILE_NAME = 'acf:';
/**
 * Lets '737_??ng' fit both '737_80ng' and '737_8ng'.
 */
const LIVERY_PATTERN = { questionMark: 'optional' } as const;

export interface LiveryMatch extends LiveryInfo {
  /** The livery's folder, with a slash at its end; null when it is the whole source. */
  root: string | null;
}

/** Recognises a livery, and whose it is, by one of its files. */
export function matchLivery(entryPath: string): LiveryMatch | null {
  const path = withSlashes(entryPath).replace(/^\/+/, '');
  const parts = path.split('/');
  for (const { aircraftTypeId, aircraftName, files = [], folder } of KNOWN_LIVERY_AIRCRAFT) {
    // An empty root is a match at the top of the source. It has to stay apart from null here,
    // which means no match, and becomes null only in the result.
    const root = rootByFiles(parts, files) ?? rootByFolder(path, folder);
    if (root !== null) return { aircraftTypeId, aircraftName, root: root || null };
  }
  const [, name] = ANY_ICON.exec(parts.at(-1) ?? '') ?? [];
  if (!name) return null;
  const root = folderOf(parts, 1) || null;
  // "Red/C172_icon11.png" gives the id "acf:C172" and the root "Red/".
  return { aircraftTypeId: BY_FILE_NAME + name, aircraftName: name, root };
}

function rootByFiles(parts: readonly string[], patterns: readonly string[]): string | null {
  for (const pattern of patterns) {
    const ends = pattern.split('/');
    // Compares the last parts of the path, one by one. For 'objects/fuselage319*.png' and
    // "Red/objects/fuselage319_l.png" the last two parts fit, and what is left is "Red/".
    const isMatch =
      parts.length >= ends.length &&
      ends.every((end, index) =>
        namePattern(end, LIVERY_PATTERN).test(parts[parts.length - ends.length + index] ?? ''),
      );
    if (isMatch) return folderOf(parts, ends.length);
  }
  return null;
}

function rootByFolder(path: string, folder: string | undefined): string | null {
  if (!folder) return null;
  // The slash put in front lets a folder at the very start be found, and moves each place by one,
  // so that the cut keeps the slash: "Red/objects/777/a.png" is found at 4 and gives "Red/". The
  // folder must be written in small letters.
  const at = `/${path.toLowerCase()}`.indexOf(`/${folder}/`);
  return at < 0 ? null : path.slice(0, at);
}

/**
 * Needs at least 1 to leave out, as a slice up to -0 would give no folders at all.
 */
const folderOf = (parts: readonly string[], withoutLast: number) =>
  parts
    .slice(0, -withoutLast)
    .map((part) => `${part}/`)
    .join('');

/** Whether an aircraft's file, named without its ending, is the one that a livery is for. */
export function isLiveryAircraft(aircraftTypeId: string, acfName: string): boolean {
  // Such an id isn't in the table; the name within it must equal the file's, apart from capitals.
  if (aircraftTypeId.startsWith(BY_FILE_NAME)) {
    const name = aircraftTypeId.slice(BY_FILE_NAME.length);
    return name.toLowerCase() === acfName.toLowerCase();
  }
  const known = KNOWN_LIVERY_AIRCRAFT.find((entry) => entry.aircraftTypeId === aircraftTypeId);
  // An id that the table doesn't know fits no aircraft.
  return known?.acfNames.some((name) => namePattern(name, LIVERY_PATTERN).test(acfName)) ?? false;
}
