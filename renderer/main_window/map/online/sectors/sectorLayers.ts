/*
 * Draws the sectors in two steps, so that a change of controllers needn't send the large shapes
 * again. renderVatsimSectors fills the sources with all areas; markStaffedSectors then makes the
 * name tags, places the layers and sets filters that pick the staffed sectors by id. The sources
 * of the areas have to be there before the layers that draw from them. clearVatsimSectors takes
 * away layers and sources together.
 */
import { byZoom } from '@app/map/layers/byZoom';
import { ICON_PIXEL_RATIO, setMapImage } from '@app/map/layers/mapImages';
import { placeLayer } from '@app/map/layers/placeLayer';
import { removeLayers } from '@app/map/layers/removeLayers';
import { setGeoJsonSource } from '@app/map/layers/sources';
import type { VatsimSectorDataset } from '@common/feeds/vatsimSectors';
import type {
  AddLayerObject,
  ExpressionSpecification,
  FilterSpecification,
  Map as MapLibreMap,
} from 'maplibre-gl';
import { ATC_ROLE_COLORS } from '../atcRoles';
import { firBoundaries } from './matchControllers';
import {
  type SectorKind,
  type StaffedSectors,
  sectorFeatures,
  sectorLabels,
} from './sectorFeatures';
import { renderSectorLabelImage } from './sectorLabelImage';

/**
 * Three layers share the source of the regions and two that of the approach areas, told apart by
 * filters alone.
 */
const SOURCES = {
  firs: 'vatsim-sectors-source',
  tracons: 'vatsim-tracon-source',
  labels: 'vatsim-sector-label-source',
};

const COLORS: Record<SectorKind, string> = {
  fir: ATC_ROLE_COLORS.CTR,
  tracon: ATC_ROLE_COLORS.APP,
};

/**
 * Each sector is two features with the same id, so a fill has to ask for the area and a line for
 * the border.
 */
const IS_AREA: ExpressionSpecification = ['==', ['get', 'part'], 'area'];
const IS_BORDER: ExpressionSpecification = ['==', ['get', 'part'], 'border'];

/** Bottom to top. */
const LAYERS: (AddLayerObject & { source: string })[] = [
  {
    id: 'vatsim-sectors-inactive',
    type: 'line',
    source: SOURCES.firs,
    paint: {
      'line-color': '#717880',
      'line-width': byZoom([3, 0.75], [6, 1.1], [10, 1.5]),
      'line-opacity': 0.55,
    },
  },
  {
    id: 'vatsim-sectors-active-fill',
    type: 'fill',
    source: SOURCES.firs,
    paint: { 'fill-color': COLORS.fir, 'fill-opacity': 0.1 },
  },
  {
    id: 'vatsim-sectors-active',
    type: 'line',
    source: SOURCES.firs,
    paint: {
      'line-color': COLORS.fir,
      'line-width': byZoom([3, 1], [6, 1.7], [10, 2.4]),
      'line-opacity': 0.95,
    },
  },
  {
    id: 'vatsim-tracon-active-fill',
    type: 'fill',
    source: SOURCES.tracons,
    paint: { 'fill-color': 'rgba(139, 92, 246, 0.10)' },
  },
  {
    id: 'vatsim-tracon-active-outline',
    type: 'line',
    source: SOURCES.tracons,
    paint: {
      'line-color': COLORS.tracon,
      'line-width': byZoom([4, 0.9], [8, 1.5], [12, 2]),
      'line-opacity': 0.9,
    },
  },
  {
    id: 'vatsim-sectors-labels',
    type: 'symbol',
    source: SOURCES.labels,
    minzoom: 5,
    layout: {
      'icon-image': ['get', 'imageId'],
      'icon-size': byZoom([5, 0.95], [9, 1], [12, 1.05]),
    },
  },
];

/** Puts the areas on the map. They are large: who has a controller only changes what shows of them. */
export function renderVatsimSectors(map: MapLibreMap, dataset: VatsimSectorDataset): void {
  // Regions with a common boundary are reduced to one here, or their translucent fills would add
  // up.
  setGeoJsonSource(map, SOURCES.firs, sectorFeatures(firBoundaries(dataset)));
  setGeoJsonSource(map, SOURCES.tracons, sectorFeatures(dataset.tracons));
}

/** Shades and names the areas that have a controller, and outlines the other regions. */
export function markStaffedSectors(map: MapLibreMap, staffed: StaffedSectors): void {
  const labels = sectorLabels(staffed);
  for (const { properties } of labels.features) {
    const { imageId, label, kind } = properties;
    // The id is made from the kind and the label, which also decide the look, so a tag drawn
    // earlier can be used again.
    if (map.hasImage(imageId)) continue;
    const image = renderSectorLabelImage(label, COLORS[kind], ICON_PIXEL_RATIO);
    setMapImage(map, imageId, image, { pixelRatio: ICON_PIXEL_RATIO });
  }
  // This source holds staffed sectors only, which is why the label layer has no entry among the
  // filters below.
  setGeoJsonSource(map, SOURCES.labels, labels);

  // Ids are compared within one source at a time, so a region and an approach area with the same
  // id don't light each other.
  const isFirStaffed = isOneOf(staffed.firs);
  const isTraconStaffed = isOneOf(staffed.tracons);
  const filters: Record<string, FilterSpecification> = {
    'vatsim-sectors-inactive': ['all', IS_BORDER, ['!', isFirStaffed]],
    'vatsim-sectors-active-fill': ['all', IS_AREA, isFirStaffed],
    'vatsim-sectors-active': ['all', IS_BORDER, isFirStaffed],
    'vatsim-tracon-active-fill': ['all', IS_AREA, isTraconStaffed],
    'vatsim-tracon-active-outline': ['all', IS_BORDER, isTraconStaffed],
  };
  for (const layer of LAYERS) {
    placeLayer(map, layer);
    const filter = filters[layer.id];
    // A filter can only be set on a layer that is on the map, hence after placing it.
    if (filter) map.setFilter(layer.id, filter);
  }
}

/**
 * With nobody online the list is empty and the test false for every sector: the active layers show
 * nothing, and the inactive one outlines all regions.
 */
const isOneOf = (sectors: readonly { id: string }[]): ExpressionSpecification => [
  'in',
  ['get', 'id'],
  ['literal', sectors.map(({ id }) => id)],
];

/**
 * Goes source by source, because MapLibre doesn't remove a source while a layer still uses it.
 */
export function clearVatsimSectors(map: MapLibreMap): void {
  for (const source of Object.values(SOURCES)) {
    const own = LAYERS.filter((layer) => layer.source === source);
    removeLayers(
      map,
      own.map(({ id }) => id),
      source,
    );
  }
}
