import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';

interface AirportLabelColors {
  /** Around dots, and through them where they are small. */
  dotHalo: string;
  pinBodyColor: string;
  labelDefault: string;
  labelCustom: string;
  labelHalo: string;
}

const ON_LIGHT: AirportLabelColors = {
  dotHalo: '#0b5f80',
  pinBodyColor: '#d4a017',
  labelDefault: '#1a1a1a',
  labelCustom: '#a8520a',
  labelHalo: '#ffffff',
};

/** How airports stand out from each kind of base map. */
export const AIRPORT_LABEL_COLORS: Record<BaseStyleKind, AirportLabelColors> = {
  dark: {
    dotHalo: '#ffffff',
    pinBodyColor: '#d4a017',
    labelDefault: '#cccccc',
    labelCustom: '#e8c36a',
    labelHalo: '#000000',
  },
  light: ON_LIGHT,
  satellite: {
    dotHalo: '#ffffff',
    pinBodyColor: '#d4a017',
    labelDefault: '#ffffff',
    labelCustom: '#e8c36a',
    labelHalo: '#000000',
  },
  custom: ON_LIGHT,
};
