/*
 * Converts the parsed parts of an airport into GeoJSON feature collections, one function for each
 * kind of thing on the map. Shapes of runways, shoulders, overruns and painted lines come from the
 * geometry modules, while the other positions are taken from the data. Small builders at the end
 * wrap coordinates and properties into features. Parts without a shape, or whose nodes can't be
 * found, are left out rather than drawn empty.
 */
import type {
  AirportBoundary,
  AirportLinearFeature,
  AirportPavement,
  AirportRunway,
  AirportWaterRunway,
  AirportWindsock,
  TaxiNetwork,
} from '@common/airports/airportData';
import { SurfaceType } from '@common/airports/aptCodes';
import { type LonLat, toLonLat } from '@common/geo/position';
import type {
  Feature,
  FeatureCollection,
  GeoJsonProperties,
  Geometry,
  LineString,
  MultiLineString,
  Point,
  Polygon,
} from 'geojson';
import { runwayOverrunPolygons, runwayPolygon, runwayShoulderPolygon } from './runwayGeometry';
import { runwayPaintedLines } from './runwayPaintedLines';

/** What the map draws of an airport. The features hold copies: the airport stays as it is. */

export interface RunwayProperties {
  /**
   * A surface code; water runways get SurfaceType.WATER_RUNWAY.
   */
  surface: number;
  /** Both designators, such as 16L-34R. */
  name: string;
  width: number;
  /**
   * Tells which optional fields are filled: lights and shoulder on land, buoys on water.
   */
  water: boolean;
  centerlineLights?: boolean;
  edgeLights?: boolean;
  shoulderSurface?: number;
  shoulderWidth?: number;
  perimeterBuoys?: boolean;
}

/**
 * Land and water runways share one collection, land first, and are told apart by the water
 * property.
 */
export function runwaysToGeoJSON(
  runways: readonly AirportRunway[],
  waterRunways: readonly AirportWaterRunway[] = [],
): FeatureCollection<Polygon, RunwayProperties> {
  const land = runways.map((runway) =>
    polygon([runwayPolygon(runway)], {
      surface: runway.surface_type,
      name: runwayName(runway),
      width: runway.width,
      water: false,
      centerlineLights: runway.centerline_lights,
      edgeLights: runway.edge_lights,
      shoulderSurface: runway.shoulder_surface_type,
      shoulderWidth: runway.shoulder_width,
    }),
  );
  const water = waterRunways.map((runway) =>
    polygon([runwayPolygon(runway)], {
      surface: SurfaceType.WATER_RUNWAY,
      name: runwayName(runway),
      width: runway.width,
      water: true,
      perimeterBuoys: runway.perimeter_buoys,
    }),
  );
  return collection<Polygon, RunwayProperties>([...land, ...water]);
}

export const runwayNamePoints = (runways: readonly (AirportRunway | AirportWaterRunway)[]) =>
  collection(
    runways.map((runway) => {
      // The label goes halfway between the two ends, on land and water alike.
      const [first, second] = runway.ends;
      return point(midpoint(toLonLat(first), toLonLat(second)), { name: runwayName(runway) });
    }),
  );

export function runwayShouldersToGeoJSON(runways: readonly AirportRunway[]) {
  return collection(
    runways.flatMap((runway) => {
      const ring = runwayShoulderPolygon(runway);
      // A runway without a shoulder shape adds no feature, as flatMap drops the empty list.
      if (!ring) return [];
      return polygon([ring], {
        surface: runway.shoulder_surface_type,
        name: `${runwayName(runway)} shoulder`,
        runwaySurface: runway.surface_type,
        shoulderWidth: runway.shoulder_width,
      });
    }),
  );
}

/** The white lines of each runway that has any. */
export function runwayLinesToGeoJSON(runways: readonly AirportRunway[]) {
  return collection(
    runways.flatMap((runway): Feature<MultiLineString, { name: string }>[] => {
      const coordinates = runwayPaintedLines(runway);
      // Without this, a runway without paint would become a feature with no lines in it.
      if (coordinates.length === 0) return [];
      return [
        {
          type: 'Feature',
          geometry: { type: 'MultiLineString', coordinates },
          properties: { name: runwayName(runway) },
        },
      ];
    }),
  );
}

/**
 * Each overrun is a feature of its own with the runway's surface, and endName tells at which end
 * it lies.
 */
export function runwayOverrunsToGeoJSON(runways: readonly AirportRunway[]) {
  return collection(
    runways.flatMap((runway) =>
      runwayOverrunPolygons(runway).map(({ endName, polygon: ring }) =>
        polygon([ring], { surface: runway.surface_type, endName }),
      ),
    ),
  );
}

export function pavementsToGeoJSON(pavements: readonly AirportPavement[]) {
  // GeoJSON takes the first ring of a polygon as its outline and the others as holes, so the
  // pavement's own coordinates must come first.
  return collection(
    pavements.map(({ coordinates, holes = [], name, surface_type, smoothness }) =>
      polygon([coordinates, ...holes].map(copyPositions), {
        name,
        surface: surface_type,
        smoothness,
      }),
    ),
  );
}

/** Stretches without paint and lights are left out. */
export function linearFeaturesToGeoJSON(features: readonly AirportLinearFeature[]) {
  // One of the two codes is enough: a line with lights but no paint stays in. Both codes go along
  // as properties, so that layers for paint and for lights can filter the same source.
  return collection(
    features
      .filter((feature) => feature.painted_line_type >= 1 || feature.lighting_line_type >= 1)
      .map((feature) =>
        line(copyPositions(feature.coordinates), {
          name: feature.name,
          lineType: feature.painted_line_type,
          lightingType: feature.lighting_line_type,
        }),
      ),
  );
}

/**
 * All paths of a boundary become rings of one polygon, the first as its outline and any further
 * ones as holes.
 */
export function boundariesToGeoJSON(boundaries: readonly AirportBoundary[]) {
  return collection(
    boundaries.map(({ paths }) =>
      polygon(
        paths.map((path) => copyPositions(path.coordinates)),
        {},
      ),
    ),
  );
}

export function windsocksToGeoJSON(windsocks: readonly AirportWindsock[]) {
  return collection(
    windsocks.map(({ longitude, latitude, name, illuminated }) =>
      point([longitude, latitude], { name, illuminated }),
    ),
  );
}

/** One label in the middle of every taxiway stretch; the map thins them out. */
export function taxiwayNamePoints({ nodes, edges }: TaxiNetwork) {
  const positions = nodePositions(nodes);
  return collection(
    edges.flatMap(({ fromNodeId, toNodeId, name }) => {
      // The parser keeps edges whose nodes it could not read, so either end may be unknown here.
      const from = positions.get(fromNodeId);
      const to = positions.get(toNodeId);
      // A name with a slash is a runway's.
      if (!from || !to || name.includes('/')) return [];
      return point(midpoint(from, to), { name });
    }),
  );
}

export interface TaxiEdgeProperties {
  /**
   * Taxi edges are 'runway' if their width class says so and 'taxi' otherwise; edges from the
   * truck list are 'truck'.
   */
  kind: 'runway' | 'taxi' | 'truck';
  /**
   * The line runs from the first node to the second, so its own direction is the one of travel.
   */
  oneway: boolean;
  /**
   * Empty where the edge has no name.
   */
  name: string;
}

export function taxiNetworkToGeoJSON({ nodes, edges, truckEdges }: TaxiNetwork) {
  const positions = nodePositions(nodes);
  // Answers a list of one line, or an empty one if a node is missing, so that flatMap can drop the
  // edge.
  const edgeLine = (
    edge: { fromNodeId: number; toNodeId: number; direction: string; name?: string },
    kind: TaxiEdgeProperties['kind'],
  ): Feature<LineString, TaxiEdgeProperties>[] => {
    const from = positions.get(edge.fromNodeId);
    const to = positions.get(edge.toNodeId);
    if (!from || !to) return [];
    const oneway = edge.direction === 'oneway';
    // Edges that meet at a node get the same position from the map, so each line takes its own
    // copy.
    return [line(copyPositions([from, to]), { kind, oneway, name: edge.name ?? '' })];
  };
  // Edges of all kinds share one collection and differ by kind; the nodes have one of their own.
  return {
    edges: collection([
      ...edges.flatMap((edge) => edgeLine(edge, edge.widthClass === 'runway' ? 'runway' : 'taxi')),
      ...truckEdges.flatMap((edge) => edgeLine(edge, 'truck')),
    ]),
    nodes: collection(
      nodes.map(({ longitude, latitude, usage, id }) =>
        point([longitude, latitude], { usage, nodeId: id }),
      ),
    ),
  };
}

const runwayName = ({ ends: [first, second] }: AirportRunway | AirportWaterRunway): string =>
  `${first.name}-${second.name}`;

/**
 * Built once per network, so that each edge finds its ends without a search through the nodes. If
 * an id occurs twice, the later node wins.
 */
const nodePositions = (nodes: TaxiNetwork['nodes']): Map<number, LonLat> =>
  new Map(nodes.map(({ id, longitude, latitude }) => [id, [longitude, latitude]]));

/**
 * The plain mean of the degrees, which is near enough over an airport's short distances: [8, 47]
 * and [8.1, 47.1] give [8.05, 47.05].
 */
const midpoint = (a: LonLat, b: LonLat): LonLat => [(a[0] + b[0]) / 2, (a[1] + b[1]) / 2];

/**
 * Copies the pairs as well as the list, so that a change to a feature can't reach the airport.
 */
const copyPositions = (positions: readonly LonLat[]): LonLat[] =>
  positions.map(([longitude, latitude]) => [longitude, latitude]);

const collection = <G extends Geometry, P extends GeoJsonProperties>(
  features: Feature<G, P>[],
): FeatureCollection<G, P> => ({ type: 'FeatureCollection', features });

/**
 * Expects the outline first, then any holes.
 */
const polygon = <P extends GeoJsonProperties>(
  coordinates: LonLat[][],
  properties: P,
): Feature<Polygon, P> => ({
  type: 'Feature',
  geometry: { type: 'Polygon', coordinates },
  properties,
});

const line = <P extends GeoJsonProperties>(
  coordinates: LonLat[],
  properties: P,
): Feature<LineString, P> => ({
  type: 'Feature',
  geometry: { type: 'LineString', coordinates },
  properties,
});

const point = <P extends GeoJsonProperties>(
  coordinates: LonLat,
  properties: P,
): Feature<Point, P> => ({ type: 'Feature', geometry: { type: 'Point', coordinates }, properties });
