import type { Map as MapLibreMap, StyleSpecification, TransformStyleFunction } from 'maplibre-gl';
import { MAP_FONT_FACES } from './mapFontStack';
import { STAR_SKY_LAYER_ID } from './starSky';

/** Sources that belong to a base map, whoever added them. */
const BASE_SOURCE_IDS = new Set([
  'openmaptiles',
  'carto',
  'ne2_shaded',
  'composite',
  'planet',
  'raster',
  'ref-basemap',
]);

/** Own layers that belong under the base map's names. */
const BELOW_LABELS = new Set([
  'terrain-hillshade',
  'terrain-contour-lines',
  'terrain-contour-labels',
  'city-lights-places-glow',
  'city-lights-places-core',
]);

interface BaseStyle {
  sourceIds: ReadonlySet<string>;
  layerIds: ReadonlySet<string>;
}

const baseStyles = new WeakMap<MapLibreMap, BaseStyle>();

/** Notes what belongs to the base map; everything else on the map is the program's own. */
export function rememberBaseStyle(map: MapLibreMap, style: StyleSpecification): void {
  baseStyles.set(map, {
    sourceIds: new Set(Object.keys(style.sources)),
    layerIds: new Set(style.layers.map((layer) => layer.id)),
  });
}

/** The lowest of the program's own layers that lie over the whole base map, its names included. */
export function firstOwnLayerId(map: MapLibreMap): string | undefined {
  const base = baseStyles.get(map);
  if (!base) return undefined;
  const isAbove = (id: string) =>
    !base.layerIds.has(id) && !BELOW_LABELS.has(id) && id !== STAR_SKY_LAYER_ID;
  return map.getLayersOrder().find(isAbove);
}

/** For a change of the base map: the next one, with the program's own layers where they were. */
export function ownLayersForStyleSwitch(map: MapLibreMap): TransformStyleFunction {
  return (previous, next) => {
    const base = baseStyles.get(map);
    rememberBaseStyle(map, next);
    const style = { ...next, 'font-faces': { ...next['font-faces'], ...MAP_FONT_FACES } };
    return previous && base ? withOwnLayers(style, previous, base) : style;
  };
}

/** The style's types know no canvas, which a style document can't carry over. */
const isCanvasSource = ({ type }: { type: string }) => type === 'canvas';

function withOwnLayers(
  next: StyleSpecification,
  previous: StyleSpecification,
  base: BaseStyle,
): StyleSpecification {
  const ownSources = Object.fromEntries(
    Object.entries(previous.sources).filter(
      ([id, source]) =>
        !base.sourceIds.has(id) && !BASE_SOURCE_IDS.has(id) && !isCanvasSource(source),
    ),
  );
  const nextIds = new Set(next.layers.map((layer) => layer.id));
  const ownLayers = previous.layers.filter(
    (layer) =>
      !base.layerIds.has(layer.id) &&
      !nextIds.has(layer.id) &&
      'source' in layer &&
      Object.hasOwn(ownSources, layer.source),
  );
  const firstLabel = next.layers.findIndex((layer) => layer.type === 'symbol');
  const labelsStart = firstLabel === -1 ? next.layers.length : firstLabel;
  return {
    ...next,
    sources: { ...next.sources, ...ownSources },
    layers: [
      ...next.layers.slice(0, labelsStart),
      ...ownLayers.filter((layer) => BELOW_LABELS.has(layer.id)),
      ...next.layers.slice(labelsStart),
      ...ownLayers.filter((layer) => !BELOW_LABELS.has(layer.id)),
    ],
    projection: previous.projection ?? next.projection,
    terrain: previous.terrain ?? next.terrain,
    sky: previous.sky ?? next.sky,
  };
}
