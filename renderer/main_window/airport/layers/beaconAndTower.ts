/*
 * Draws an airport's beacon and its tower as one coloured icon each. Both hand their place and
 * look to drawSymbol, which builds a source with at most one point, a symbol layer over it and the
 * icon that the layer names. Where the airport lacks the place, airportDrawing drops the source
 * and the layer, and the icon alone remains.
 */
import { byZoom } from '@app/map/layers/byZoom';
import type { AirportData } from '@common/airports/airportData';
import type { Position } from '@common/geo/position';
import type { ExpressionSpecification } from 'maplibre-gl';
import { type AirportDrawing, airportDrawing } from './airportDrawing';
import { airportLayerZoom } from './airportLayerZoom';
import { svgIcon } from './svgIcon';

/**
 * The first size stop is the zoom at which the layer begins: the icon has 0.4 of its size at 11
 * and 0.6 at 16.
 */
export const drawBeacon = ({ beacon }: AirportData): AirportDrawing =>
  drawSymbol(beacon, {
    id: 'airport-beacon',
    minzoom: airportLayerZoom.beacon,
    size: byZoom([11, 0.4], [16, 0.6]),
    color: '#facc15',
    iconId: 'beacon-icon',
    icon: svgIcon(`
      <circle cx="24" cy="24" r="6"/>
      <circle cx="24" cy="24" r="16" fill="none" stroke="#fff" stroke-width="3"/>`),
  });

export const drawTower = ({ towerLocation }: AirportData): AirportDrawing =>
  drawSymbol(towerLocation, {
    id: 'airport-tower',
    minzoom: airportLayerZoom.tower,
    size: byZoom([12, 0.5], [17, 0.7]),
    color: '#94a3b8',
    iconId: 'tower-icon',
    icon: svgIcon(`
      <rect x="20" y="20" width="8" height="28"/>
      <rect x="10" y="10" width="28" height="10" rx="2"/>`),
  });

interface FieldSymbol {
  /**
   * Serves as both source id and layer id, so it must differ from those of the other drawings.
   */
  id: string;
  minzoom: number;
  size: ExpressionSpecification;
  /**
   * Given to the map as icon-color; the SVG itself stays white.
   */
  color: string;
  iconId: string;
  icon: string;
}

function drawSymbol(
  place: (Position & { name: string }) | undefined,
  { id, minzoom, size, color, iconId, icon }: FieldSymbol,
): AirportDrawing {
  // A missing place becomes an empty list, so the code below needs no case of its own for it.
  const places = place ? [place] : [];
  return airportDrawing({
    sources: {
      [id]: {
        type: 'FeatureCollection',
        features: places.map(({ longitude, latitude, name }) => ({
          type: 'Feature',
          geometry: { type: 'Point', coordinates: [longitude, latitude] },
          properties: { name },
        })),
      },
    },
    layers: [
      {
        id,
        type: 'symbol',
        source: id,
        minzoom,
        layout: { 'icon-image': iconId, 'icon-size': size, 'icon-allow-overlap': true },
        paint: {
          'icon-color': color,
          'icon-opacity': 0.9,
          'icon-halo-color': '#0f172a',
          'icon-halo-width': 1,
        },
      },
    ],
    icons: { [iconId]: icon },
  });
}
