import { stackLine } from '@app/map/layers/layerStack';
import type {
  LayerSpecification,
  Map as MapLibreMap,
  StyleSpecification,
  TransformStyleFunction,
} from 'maplibre-gl';
import { AT_ONCE } from './atOnce';
import { type BaseStyle, baseStyleOf, rememberBaseStyle } from './baseStyle';
import { MAP_FONT_FACES } from './mapFontStack';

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

/** For a change of the base map: the next one, with the program's own layers where they were. */
export function ownLayersForStyleSwitch(map: MapLibreMap): TransformStyleFunction {
  let base: BaseStyle | undefined;
  return (previous, next) => {
    // The map asks again where it can't change the old style into the new one.
    base ??= baseStyleOf(map);
    rememberBaseStyle(map, next);
    const style = {
      ...next,
      'font-faces': { ...next['font-faces'], ...MAP_FONT_FACES },
      transition: AT_ONCE,
    };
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
      (!('source' in layer) || Object.hasOwn(ownSources, layer.source)),
  );
  const isOverNames = ({ id }: LayerSpecification) => stackLine(id)?.line.over === 'names';
  const firstLabel = next.layers.findIndex((layer) => layer.type === 'symbol');
  const labelsStart = firstLabel === -1 ? next.layers.length : firstLabel;
  return {
    ...next,
    sources: { ...next.sources, ...ownSources },
    layers: [
      ...next.layers.slice(0, labelsStart),
      ...ownLayers.filter((layer) => !isOverNames(layer)),
      ...next.layers.slice(labelsStart),
      ...ownLayers.filter(isOverNames),
    ],
    projection: previous.projection ?? next.projection,
    terrain: previous.terrain ?? next.terrain,
    sky: previous.sky ?? next.sky,
  };
}
