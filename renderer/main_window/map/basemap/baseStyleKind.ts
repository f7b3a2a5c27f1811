import { MAP_SERVICES, MAP_STYLE_PRESETS, type MapStylePresetId } from '@common/settings/mapStyles';

export type BaseStyleKind = 'dark' | 'light' | 'satellite' | 'custom';

const KIND_OF_PRESET: Record<MapStylePresetId, BaseStyleKind> = {
  'carto-dark': 'dark',
  'carto-positron': 'light',
  'ofm-liberty': 'light',
  'esri-satellite': 'satellite',
};

const KIND_OF_URL = new Map<string, BaseStyleKind>([
  ...MAP_STYLE_PRESETS.map(({ id, url }) => [url, KIND_OF_PRESET[id]] as const),
  // The defaults of earlier versions, which settings may still name.
  [`${MAP_SERVICES.carto}/gl/dark-matter-gl-style/style.json`, 'dark'],
  [`${MAP_SERVICES.carto}/gl/positron-gl-style/style.json`, 'light'],
]);

/** What kind of map a style draws, and so which colours stand out from it. */
export function baseStyleKind(mapStyleUrl: string): BaseStyleKind {
  return KIND_OF_URL.get(mapStyleUrl) ?? 'custom';
}

/** Whether what stands on the map has to be dark. Custom styles are taken to be light. */
export const isLightMap = (kind: BaseStyleKind): boolean => kind === 'light' || kind === 'custom';
