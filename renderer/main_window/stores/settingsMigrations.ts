import { slices } from './appSettings';
import { asRecord, type MigrationStep } from './persistence';

const upgrades = slices.flatMap(([name, slice]) =>
  slice.upgrades.map((upgrade) => ({ name, ...upgrade })),
);
const versions = [...new Set(upgrades.map(({ below }) => below))].sort((a, b) => a - b);

/** The slices' own upgrades, joined version by version. */
export const SETTINGS_MIGRATIONS: readonly MigrationStep[] = versions.map((below) => ({
  below,
  change: (stored) => ({
    ...stored,
    ...Object.fromEntries(
      upgrades
        .filter((upgrade) => upgrade.below === below)
        .map(({ name, change }) => [name, change(asRecord(stored[name]), stored)]),
    ),
  }),
}));

/** A slice that gains an upgrade raises it. */
export const SETTINGS_VERSION = Math.max(...versions);
