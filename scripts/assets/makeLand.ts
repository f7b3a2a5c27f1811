/*
 * Converts the land of a TopoJSON world atlas into a single GeoJSON MultiPolygon, with rounded
 * coordinates, and writes it as one line.
 */
import { writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { MultiPolygon, Position } from 'geojson';
import { feature } from 'topojson-client';
import type { GeometryCollection, Topology } from 'topojson-specification';
import { flatPolygons } from '../../dev/mapService/worldLayers';

/** Draws the land that the map shows until its base map is there, from public data. */
const FILE = 'renderer/main_window/public/land.geojson';
/**
 * A hundredth of a degree is about 1.1 km at the equator, which is fine enough for a 1:110m
 * outline.
 */
const DECIMALS = 2;

const world: Topology<{ land: GeometryCollection }> = createRequire(import.meta.url)(
  'world-atlas/land-110m.json',
);
const rounded = (place: Position) => place.map((degrees) => Number(degrees.toFixed(DECIMALS)));
const land: MultiPolygon = {
  type: 'MultiPolygon',
  coordinates: feature(world, world.objects.land)
    .features.flatMap(flatPolygons)
    .map((rings) => rings.map((ring) => ring.map(rounded))),
};
writeFileSync(FILE, `${JSON.stringify(land)}\n`);
