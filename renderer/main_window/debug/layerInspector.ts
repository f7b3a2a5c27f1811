import type { Map as MapLibreMap } from 'maplibre-gl';

type LayerCategory = 'airport' | 'nav' | 'dynamic';

/** From best to worst: a renderer is as bad as the worst of its layers. */
const STATUSES = ['drawn', 'hidden', 'out-of-range', 'empty', 'loading', 'no-source'] as const;

export type LayerStatus = (typeof STATUSES)[number];

interface InspectedLayer {
  layerId: string;
  sourceId: string;
  status: LayerStatus;
  /** Counted among the program's own layers, the lowest first. */
  drawOrder: number;
}

/** The layers that together draw one thing. */
export interface LayerRenderer {
  name: string;
  primaryLayerId: string;
  status: LayerStatus;
  featureCount: number;
  /** Only loaded tiles were counted. */
  approximate: boolean;
  drawOrder: number;
  sublayers: InspectedLayer[];
}

export interface LayerInspectorGroup {
  category: LayerCategory;
  renderers: LayerRenderer[];
  drawnCount: number;
  totalCount: number;
}

interface FeatureCount {
  featureCount: number;
  approximate: boolean;
}

const CATEGORIES: readonly LayerCategory[] = ['airport', 'nav', 'dynamic'];
/** What the ids of the program's own layers begin with; the first match counts. */
const CATEGORY_PREFIXES: readonly [prefix: string, category: LayerCategory][] = [
  ['airport-', 'airport'],
  ['nav-', 'nav'],
  ['vatsim-', 'dynamic'],
  ['ivao-', 'dynamic'],
  ['network-', 'dynamic'],
  ['procedure-', 'dynamic'],
  ['flightplan-', 'dynamic'],
  ['range-rings-', 'dynamic'],
  ['route-line', 'dynamic'],
  ['player-', 'dynamic'],
];

/** Tells of each thing that the program draws on the map whether it shows, and if not, why. */
export function layerInspectorData(map: MapLibreMap): LayerInspectorGroup[] {
  const countFeatures = createFeatureCounter(map);
  const renderers = new Map<string, { category: LayerCategory; layers: InspectedLayer[] }>();
  let drawOrder = 0;
  for (const layerId of map.getLayersOrder()) {
    const place = placeOf(layerId);
    const layer = map.getLayer(layerId);
    if (!place || !layer) continue;
    const { category, name } = place;
    const renderer = renderers.get(`${category} ${name}`) ?? { category, layers: [] };
    renderers.set(`${category} ${name}`, renderer);
    const sourceId = layer.source;
    const status = statusOf(map, layer, countFeatures(sourceId));
    renderer.layers.push({ layerId, sourceId, status, drawOrder });
    drawOrder += 1;
  }

  return CATEGORIES.flatMap((category) => {
    const own = [...renderers.values()].filter((renderer) => renderer.category === category);
    if (own.length === 0) return [];
    const described = own.flatMap(({ layers }) => describeRenderer(layers, countFeatures));
    const drawnCount = described.filter(({ status }) => status === 'drawn').length;
    return { category, renderers: described, drawnCount, totalCount: described.length };
  });
}

/** The category and the group within it; null for layers of the base map. */
function placeOf(layerId: string): { category: LayerCategory; name: string } | null {
  const match = CATEGORY_PREFIXES.find(([prefix]) => layerId.startsWith(prefix));
  if (!match) return null;
  const [prefix, category] = match;
  const [name = ''] = layerId.slice(prefix.length).split('-');
  return { category, name };
}

function describeRenderer(
  [primary, ...sublayers]: InspectedLayer[],
  countFeatures: (sourceId: string) => FeatureCount,
): LayerRenderer[] {
  if (!primary) return [];
  return [
    {
      name: placeOf(primary.layerId)?.name || primary.layerId,
      primaryLayerId: primary.layerId,
      status: layerGroupStatus([primary, ...sublayers]),
      ...countFeatures(primary.sourceId),
      drawOrder: primary.drawOrder,
      sublayers,
    },
  ];
}

function layerGroupStatus(layers: Pick<InspectedLayer, 'status'>[]): LayerStatus {
  const worst = Math.max(0, ...layers.map(({ status }) => STATUSES.indexOf(status)));
  return STATUSES[worst] ?? 'drawn';
}

function statusOf(
  map: MapLibreMap,
  layer: NonNullable<ReturnType<MapLibreMap['getLayer']>>,
  { featureCount, approximate }: FeatureCount,
): LayerStatus {
  if (!map.getSource(layer.source)) return 'no-source';
  if (!map.isSourceLoaded(layer.source)) return 'loading';
  if (featureCount === 0 && !approximate) return 'empty';
  if (layer.visibility === 'none') return 'hidden';
  const zoom = map.getZoom();
  const isInRange = zoom >= (layer.minzoom ?? 0) && zoom <= (layer.maxzoom ?? 24);
  return isInRange ? 'drawn' : 'out-of-range';
}

/** Many layers draw one source, which is counted once. */
function createFeatureCounter(map: MapLibreMap): (sourceId: string) => FeatureCount {
  const counts = new Map<string, FeatureCount>();
  return (sourceId) => {
    const known = counts.get(sourceId) ?? countSourceFeatures(map, sourceId);
    counts.set(sourceId, known);
    return known;
  };
}

function countSourceFeatures(map: MapLibreMap, sourceId: string): FeatureCount {
  const source = map.getSource(sourceId);
  if (!source) return { featureCount: 0, approximate: true };
  const { data } = source.serialize() as { data?: string | { features?: unknown[] } };
  if (typeof data === 'object') {
    return { featureCount: data.features?.length ?? 1, approximate: false };
  }
  return { featureCount: countLoadedFeatures(map, sourceId), approximate: true };
}

function countLoadedFeatures(map: MapLibreMap, sourceId: string): number {
  try {
    // The program's own tiles hold one layer, called as their source is.
    return map.querySourceFeatures(sourceId, { sourceLayer: sourceId }).length;
  } catch {
    return 0; // Pictures have no features to ask for.
  }
}
