/*
 * Sorts the types of navaids into the kinds that the map tells apart, and gives each kind its
 * colour in a theme.
 */
import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import type { NavaidType } from '@common/nav/navaid';
import { NAV_COLORS } from './navColors';

/**
 * The order is the rank that navaidFeatures sorts by, so moving an entry changes which navaid lies
 * on top.
 */
export const NAVAID_KINDS = ['vortac', 'vor-dme', 'vor', 'tacan', 'dme', 'ndb'] as const;
/** A kind of navaid that has a symbol of its own, the most important first. */
export type NavaidKind = (typeof NAVAID_KINDS)[number];

const KIND_OF_TYPE: Partial<Record<NavaidType, NavaidKind>> = {
  VORTAC: 'vortac',
  'VOR-DME': 'vor-dme',
  NDB: 'ndb',
  DME: 'dme',
  TACAN: 'tacan',
};

const COLOR_OF_KIND = {
  vortac: 'vortac',
  'vor-dme': 'vorDme',
  vor: 'vor',
  tacan: 'dme',
  dme: 'dme',
  ndb: 'ndb',
} as const satisfies Record<NavaidKind, string>;

/**
 * A type that the table lacks, plain VOR among them, counts as a VOR.
 */
export const navaidKind = (type: NavaidType): NavaidKind => KIND_OF_TYPE[type] ?? 'vor';

export const navaidColor = (kind: NavaidKind, theme: BaseStyleKind): string =>
  NAV_COLORS[theme][COLOR_OF_KIND[kind]];

export const hasCompassRose = (kind: NavaidKind): boolean => kind.startsWith('vor');
