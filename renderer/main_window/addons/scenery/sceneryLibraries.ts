/** Where a library that scenery needs can be had. */
export interface LibraryLink {
  /**
   * The listed spelling for a known library; for any other, the name exactly as it was asked for.
   */
  name: string;
  /**
   * A known library without a page of its own gets a forum search here too, so `known` does not
   * tell which kind of address this is.
   */
  url: string;
  /** The library's own page; else a search. */
  known: boolean;
}

interface KnownLibrary {
  /**
   * Also the search text where `page` is left out, so a new spelling changes what the forum is
   * asked for.
   */
  name: string;
  /** The names under which scenery refers to it, in lower case. */
  aliases: readonly string[];
  /** Left out where the forum finds the library by its name. */
  page?: string;
}

/**
 * The search text is appended to the end, so `q=` has to stay the last parameter.
 */
const FORUM_DOWNLOADS = 'https://forums.x-plane.org/search/?type=downloads_file&q=';

/**
 * The first entry with a matching alias wins, so an alias repeated in a later entry would have no
 * effect there. Aliases are compared whole: "ff_library" does not catch "ff_library_extended",
 * whichever stands first.
 */
const KNOWN_LIBRARIES: readonly KnownLibrary[] = [
  { name: 'MisterX Library', aliases: ['misterx', 'misterx_library'] },
  {
    name: 'OpenSceneryX',
    aliases: ['opensceneryx'],
    page: 'https://www.opensceneryx.com/',
  },
  { name: 'openSAM', aliases: ['opensam_library', 'opensam'] },
  { name: 'CDB Library', aliases: ['cdb-library', 'cdb_library', 'cdb'] },
  { name: 'RA Library', aliases: ['ra_library', 'ra'] },
  {
    name: 'The Handy Objects Library',
    aliases: ['the_handy_objects_library', 'the handy objects library', 'handy_objects', 'handy'],
  },
  {
    name: 'The FAIB Aircraft Library',
    aliases: ['the-faib aircraft library', 'faib_aircraft_library', 'faib'],
  },
  {
    name: 'FlyBy Planes Library',
    aliases: ['flyby planes library', 'flyby_planes_library', 'flyby'],
  },
  {
    name: 'ALES Developer Library',
    aliases: ['ales_dev_lib', 'ales_developer_library', 'ales'],
  },
  { name: 'Waves Library', aliases: ['waves_library', 'waves'] },
  { name: 'RE_Library', aliases: ['re_library'] },
  {
    name: 'Pavement Paintings Library',
    aliases: ['pplibrary', 'pp_library', 'pavement_paintings_library'],
  },
  {
    name: 'The Fruit Stand Aircraft Library',
    aliases: [
      'the-fruit-stand aircraft library',
      'the_fruit_stand_aircraft_library',
      'fruit-stand',
      'tfs',
    ],
  },
  { name: 'Flags of the World', aliases: ['flags_of_the_world', 'flags'] },
  { name: 'FJS Scenery Library', aliases: ['fjs_scenery_library', 'fjs'] },
  { name: 'PM_Library', aliases: ['pm_library'] },
  { name: 'XAirportScenery', aliases: ['xairportscenery'] },
  { name: 'FF Library', aliases: ['ff_library', 'fflibrary'] },
  {
    name: 'FF Library (extended LOD)',
    aliases: ['ff_library_extended_lod', 'ff_library_extended'],
  },
  {
    name: 'Amazing 3D Overlays HD (W2XP)',
    aliases: ['amazing_3d_overlays', 'w2xp_amazing_3d_overlays'],
  },
];

/** Where to look for a library, by the name under which scenery refers to it. */
export function resolveSceneryLibrary(libraryName: string): LibraryLink {
  // Only the name asked for is lower-cased, so an alias with a capital letter could not be found.
  // "MisterX_Library" becomes "misterx_library" and matches; "misterx_library_2" would not.
  const known = KNOWN_LIBRARIES.find(({ aliases }) => aliases.includes(libraryName.toLowerCase()));
  if (!known) return { name: libraryName, url: searchDownloads(libraryName), known: false };
  // "RA" gives the name "RA Library" and, having no page, a search for "RA%20Library".
  return { name: known.name, url: known.page ?? searchDownloads(known.name), known: true };
}

/**
 * Encoding keeps a space, "&" or "#" in a library's name from breaking up the query.
 */
const searchDownloads = (name: string) => FORUM_DOWNLOADS + encodeURIComponent(name);
