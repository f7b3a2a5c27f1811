/*
 * Draws the taxi network as lines for the edges, arrows on one-way edges and circles for the
 * nodes. Three layers read the edge source: trucks get a thin dashed line, all other kinds a solid
 * one, and the arrows lie over both. Nodes have a source of their own and are coloured by their
 * usage.
 */
import { mapFontStack } from '@app/map/basemap/mapFontStack';
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import type { ExpressionSpecification } from 'maplibre-gl';
import { taxiNetworkToGeoJSON } from '../model/airportGeoJson';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';

const EDGES = 'airport-routing-edges';
const NODES = 'airport-routing-nodes';

const TAXI_COLOR = '#d946ef';
const RUNWAY_COLOR = '#ef4444';
const TRUCK_COLOR = '#94a3b8';

/**
 * Used as it is by the truck layer and negated by the other, so each edge is drawn by exactly one
 * of the two line layers.
 */
const isTruckEdge: ExpressionSpecification = ['==', ['get', 'kind'], 'truck'];
/**
 * The last entry is the fallback: an edge that is neither 'runway' nor 'truck' gets the taxi
 * colour.
 */
const edgeColor: ExpressionSpecification = [
  'match',
  ['get', 'kind'],
  'runway',
  RUNWAY_COLOR,
  'truck',
  TRUCK_COLOR,
  TAXI_COLOR,
];

/** The ways that the simulator's own traffic taxis on. Without ways the nodes mean nothing. */
export function drawTaxiNetwork({ taxiNetwork }: AirportData): AirportDrawing {
  const { edges, nodes } = taxiNetworkToGeoJSON(taxiNetwork);
  // Truck edges count as well, so a network of truck ways alone is still drawn. With no edge of
  // either kind there are no sources, and the nodes are left out too.
  const hasEdges = taxiNetwork.edges.length + taxiNetwork.truckEdges.length > 0;
  // The arrow is a character set along the line, pointing the way its coordinates run. Keeping
  // text upright has to stay off, or the map would flip arrows on lines that run leftwards and
  // they would point against the traffic. Nodes of any usage not listed turn grey.
  return airportDrawing({
    sources: hasEdges ? { [EDGES]: edges, [NODES]: nodes } : {},
    layers: [
      {
        id: EDGES,
        type: 'line',
        source: EDGES,
        minzoom: airportLayerZoom.taxiways,
        filter: ['!', isTruckEdge],
        layout: { 'line-cap': 'round', 'line-join': 'round' },
        paint: {
          'line-color': edgeColor,
          'line-width': byZoom([12, 1], [15, 2], [18, 3.5]),
          'line-opacity': 0.9,
        },
      },
      {
        id: 'airport-routing-truck-edges',
        type: 'line',
        source: EDGES,
        minzoom: airportLayerZoom.taxiways,
        filter: isTruckEdge,
        layout: { 'line-join': 'round' },
        paint: {
          'line-color': TRUCK_COLOR,
          'line-width': byZoom([12, 0.8], [15, 1.4], [18, 2.4]),
          'line-opacity': 0.75,
          'line-dasharray': [2, 2],
        },
      },
      {
        id: 'airport-routing-arrows',
        type: 'symbol',
        source: EDGES,
        minzoom: 14,
        filter: ['get', 'oneway'],
        layout: {
          'symbol-placement': 'line',
          'symbol-spacing': 60,
          'text-field': '▶',
          'text-font': mapFontStack('bold'),
          'text-size': byZoom([14, 8], [18, 13]),
          'text-rotation-alignment': 'map',
          'text-keep-upright': false,
          'text-allow-overlap': true,
          'text-ignore-placement': true,
        },
        paint: {
          'text-color': edgeColor,
          'text-halo-color': 'rgba(0, 0, 0, 0.6)',
          'text-halo-width': 1,
        },
      },
      {
        id: NODES,
        type: 'circle',
        source: NODES,
        minzoom: 13,
        paint: {
          'circle-radius': byZoom([13, 1.5], [16, 3], [19, 5]),
          'circle-color': [
            'match',
            ['get', 'usage'],
            'junc',
            '#38bdf8',
            'init',
            '#22c55e',
            'dest',
            '#facc15',
            'both',
            '#fb923c',
            '#64748b',
          ],
          'circle-stroke-color': 'rgba(0, 0, 0, 0.7)',
          'circle-stroke-width': 0.5,
        },
      },
    ],
  });
}
