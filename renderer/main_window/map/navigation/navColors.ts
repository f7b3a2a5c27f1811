import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';

export const ILS_COLOR = '#FF8800';

interface NavColors {
  vor: string;
  vorDme: string;
  vortac: string;
  ndb: string;
  /** Also for TACANs. */
  dme: string;
  ilsLabel: string;
  /** Around symbols and labels, so that they stand out from the ground. */
  halo: string;
}

const ON_LIGHT: NavColors = {
  vor: '#0066CC',
  vorDme: '#0088FF',
  vortac: '#0044AA',
  ndb: '#9933CC',
  dme: '#0099CC',
  ilsLabel: '#8f4700',
  halo: 'rgba(255, 255, 255, 0.9)',
};

/** The same hues, as light as dark ground needs them. */
const ON_DARK: NavColors = {
  vor: '#5cadff',
  vorDme: '#66c2ff',
  vortac: '#8fb4ff',
  ndb: '#d08cf2',
  dme: '#4fd0ea',
  ilsLabel: ILS_COLOR,
  halo: 'rgba(13, 17, 23, 0.9)',
};

export const NAV_COLORS: Record<BaseStyleKind, NavColors> = {
  dark: ON_DARK,
  satellite: ON_DARK,
  light: ON_LIGHT,
  custom: ON_LIGHT,
};
