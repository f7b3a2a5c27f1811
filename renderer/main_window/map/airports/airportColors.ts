import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';

interface AirportLabelColors {
  pinBodyColor: string;
  labelDefault: string;
  labelCustom: string;
  labelHalo: string;
}

const ON_LIGHT: AirportLabelColors = {
  pinBodyColor: '#d4a017',
  labelDefault: '#1a1a1a',
  labelCustom: '#a8520a',
  labelHalo: '#ffffff',
};

/** How airports stand out from each kind of base map. */
export const AIRPORT_LABEL_COLORS: Record<BaseStyleKind, AirportLabelColors> = {
  dark: {
    pinBodyColor: '#d4a017',
    labelDefault: '#cccccc',
    labelCustom: '#e8c36a',
    labelHalo: '#000000',
  },
  light: ON_LIGHT,
  satellite: {
    pinBodyColor: '#d4a017',
    labelDefault: '#ffffff',
    labelCustom: '#e8c36a',
    labelHalo: '#000000',
  },
  custom: ON_LIGHT,
};
