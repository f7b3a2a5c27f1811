/*
 * Holds invented add-ons as records of paths and contents, ready for `packArchive`.
 * `SAMPLE_ADDONS` has one complete add-on under each key, while `SAMPLE_SETS` spreads an add-on
 * over several archives, keyed by the archive's name. Contents are as short as they can be, often
 * a single word, since paths and a few text files carry the meaning. Some samples refer to each
 * other, so a renamed path may have to change in two places.
 */
import type { AddonType } from '@common/addons/detectedAddon';
import { dsfTile } from '@core/addons/dsf/testTile';
import type { PackedFiles } from './packArchive';

/**
 * `SAMPLE_ADDONS` is checked against this with `satisfies`, which keeps its own keys, such as
 * `looseTiles`, known to the compiler.
 */
export interface SampleAddon {
  /**
   * Does not reach the archive: only `files` is packed, so the contents alone have to show the
   * kind.
   */
  type: AddonType;
  files: PackedFiles;
}

/**
 * Shared by the scenery and the first part of the Sample Cove set.
 */
const APT_DAT = 'I\n1200 Version\n\n1 12 0 0 XSMP Sample Field\n99\n';
/**
 * One build each for Windows, Linux and macOS, side by side as X-Plane expects them.
 */
const PLUGIN_FILES = { '64/win.xpl': 'win', '64/lin.xpl': 'lin', '64/mac.xpl': 'mac' };
/**
 * Wraps the files in one top folder: `Tern.acf` below `Sample Tern` becomes `Sample
 * Tern/Tern.acf`. Samples that do without it, like the loose tiles and the script, lie at the top
 * of their archive.
 */
const below = (folder: string, files: PackedFiles): PackedFiles =>
  Object.fromEntries(
    Object.entries(files).map(([path, content]) => [`${folder}/${path}`, content]),
  );

/**
 * Its objects come from three places: `sample_library/hangar.obj` is exported by the library
 * sample, `objects/own.obj` lies in the scenery itself, and paths under `lib/` belong to the
 * simulator's own library.
 */
const tile = dsfTile({
  properties: { 'sim/overlay': '1', 'sim/creation_agent': 'WorldEditor' },
  objects: ['sample_library/hangar.obj', 'objects/own.obj', 'lib/airport/tower.obj'],
});
/**
 * Lies in the scenery's `Options/Winter` folder and names two objects that the sample does not
 * contain. Without properties, it is not marked as an overlay here.
 */
const winterTile = dsfTile({ objects: ['objects/snow.obj', 'objects/more_snow.obj'] });

/** An invented add-on of every kind that the installer knows, as their makers pack them. */
export const SAMPLE_ADDONS = {
  aircraft: {
    type: 'Aircraft',
    files: below('Sample Tern', {
      'Tern.acf': 'I\n1200 Version\nACF\n',
      'Tern_prefs.txt': 'sound 1\n',
      'skunkcrafts_updater.cfg': 'module|https://example.org/\nversion|2.1.0\n',
      'objects/fuselage.obj': 'OBJ',
      'plugins/gauges/64/lin.xpl': 'gauges',
      'liveries/Blue/Tern_icon11.png': 'blue',
      '.DS_Store': 'junk',
    }),
  },
  scenery: {
    type: 'Scenery',
    files: below('Sample Field', {
      'Earth nav data/apt.dat': APT_DAT,
      'Earth nav data/+50+010/+55+012.dsf': tile,
      'objects/own.obj': 'OBJ',
      'library.txt': 'A\n800\nLIBRARY\n\nEXPORT sample_field/own.obj objects/own.obj\n',
      'Options/Winter/Earth nav data/+50+010/+55+012.dsf': winterTile,
    }),
  },
  looseTiles: {
    type: 'Scenery',
    files: { '+50+010/+55+012.dsf': tile, '+50+010/+55+013.dsf': winterTile },
  },
  library: {
    type: 'SceneryLibrary',
    files: below('Sample Library', {
      'library.txt': 'A\n800\nLIBRARY\n\nEXPORT sample_library/hangar.obj hangar.obj\n',
      'hangar.obj': 'OBJ',
    }),
  },
  plugin: {
    type: 'Plugin',
    files: below('SamplePlugin', {
      ...PLUGIN_FILES,
      'settings.ini': 'a=1\n',
      'version.txt': '3.4\n',
    }),
  },
  livery: {
    type: 'Livery',
    files: below('Sample Airways', {
      'a319_icon11.png': 'icon',
      'objects/fuselage319.png': 'paint',
    }),
  },
  script: { type: 'LuaScript', files: { 'sample_script.lua': '-- nothing\n' } },
  navdata: {
    type: 'Navdata',
    files: below('Sample Data', {
      'cycle.json': JSON.stringify({ name: 'X-Plane 12', cycle: '2701', revision: '1' }),
      'earth_fix.dat': 'I\n1200 Version\n',
      'CIFP/XSMP.dat': 'SID\n',
    }),
  },
} satisfies Record<string, SampleAddon>;

/** Large add-ons as they are downloaded: in several archives, of which one alone tells what it is. */
export const SAMPLE_SETS: Record<string, PackedFiles>[] = [
  {
    'Sample Cove Part 1 - Airport': below('Sample Cove', { 'Earth nav data/apt.dat': APT_DAT }),
    'Sample Cove Part 2 - Objects': below('Sample Cove', { 'objects/hangar.obj': 'OBJ' }),
    'Sample Cove Part 3 - Orthos': below('Sample Cove', { 'orthophotos/bay.dds': 'DDS' }),
  },
  {
    'Sample Gull Liveries': below('Sample Gull', { 'liveries/Red/objects/fuselage.png': 'red' }),
    'Sample Gull Sounds': { 'fmod/Master Bank.bank': 'sounds' },
    'Sample Gull Textures 4K': { 'objects/fuselage.png': 'large' },
    'Sample Gull v1.2': below('Sample Gull', {
      'Gull.acf': 'I\n1200 Version\nACF\n',
      'objects/fuselage.png': 'small',
    }),
  },
];
