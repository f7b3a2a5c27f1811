/** How far the installer goes along with an archive. Sizes in bytes. */
export const INSTALL_LIMITS = {
  maxUnpackedBytes: 100 * 1024 ** 3,
  /** Unpacked to packed bytes. */
  maxCompressionRatio: 100,
  /** Archives within archives: how deep, and how many in one. */
  maxNestedDepth: 2,
  maxNestedArchives: 6,
  /** From here on the pilot has to agree. */
  largeAddonBytes: 5 * 1024 ** 3,
  progressIntervalMs: 50,
  /** How often files that did not arrive are unpacked again. */
  repairs: 3,
  /** How many of them are named if that doesn't help. */
  namedMissingFiles: 3,
} as const;
