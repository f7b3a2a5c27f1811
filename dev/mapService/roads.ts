/*
 * Makes up roads and built-up areas from a list of towns. The towns are taken from the largest
 * down, and each is joined to the nearest of those already seen, so a road's class follows from
 * its smaller end. Noise bends the roads and dents the outlines of the houses; as it depends on
 * the place alone, the same towns give the same map.
 */
import type { Feature, Position } from 'geojson';
import { noise } from './noise';

interface Town {
  population: number;
  place: Position;
}

/** Smaller ones have no road of their own. */
const SMALLEST_TOWN = 20_000;
const SMALLEST_HOUSES = 8_000;
const LONGEST_ROAD_KM = 170;
const KM_PER_DEGREE = 111;
const ROADS_PER_TOWN = 2;
/** By how many people live in the smaller town at its end. */
const ROAD_CLASSES: [population: number, name: string][] = [
  [400_000, 'motorway'],
  [150_000, 'trunk'],
  [60_000, 'primary'],
  [0, 'secondary'],
];

/** Roads from each town to the nearest larger ones, and the houses around it. */
export function townsAndRoads(towns: readonly Town[]): { roads: Feature[]; houses: Feature[] } {
  const large = towns
    .filter(({ population }) => population >= SMALLEST_TOWN)
    .toSorted((one, other) => other.population - one.population);
  const byDegree = new Map<string, Town[]>();
  const roads = large.flatMap((town) => {
    const [longitude = 0, latitude = 0] = town.place;
    const [column, row] = [Math.floor(longitude), Math.floor(latitude)];
    // Only the cells around are searched: longitude 8.5 and latitude 50.1 mean columns 6 to 10 and
    // rows 49 to 51.
    const around = [-2, -1, 0, 1, 2].flatMap((right) =>
      [-1, 0, 1].flatMap((up) => byDegree.get(`${column + right} ${row + up}`) ?? []),
    );
    const cell = `${column} ${row}`;
    // Filed after the search, or the town would find itself at 0 km.
    byDegree.set(cell, [...(byDegree.get(cell) ?? []), town]);
    return around
      .map((other) => ({ other, km: distanceKm(town.place, other.place) }))
      .filter(({ km }) => km <= LONGEST_ROAD_KM)
      .sort((one, next) => one.km - next.km)
      .slice(0, ROADS_PER_TOWN)
      .map(({ other, km }) => road(town, other, km));
  });
  const houses = towns.filter(({ population }) => population >= SMALLEST_HOUSES).map(housesOf);
  return { roads, houses };
}

function distanceKm([x1 = 0, y1 = 0]: Position, [x2 = 0, y2 = 0]: Position): number {
  const shrink = Math.cos((y1 * Math.PI) / 180);
  return KM_PER_DEGREE * Math.hypot((x2 - x1) * shrink, y2 - y1);
}

function road({ place: from, population }: Town, { place: to }: Town, km: number): Feature {
  const [x1 = 0, y1 = 0] = from;
  const [x2 = 0, y2 = 0] = to;
  // A road of 100 km gets 13 steps, so 14 points.
  const steps = Math.max(1, Math.round(km / 8));
  const coordinates = Array.from({ length: steps + 1 }, (_, step) => {
    const share = step / steps;
    const [x, y] = [x1 + (x2 - x1) * share, y1 + (y2 - y1) * share];
    // The sine is 0 at both ends, so the bent road still meets its towns.
    const bend = 0.5 * Math.sin(Math.PI * share) * noise(3 * x, 3 * y);
    return [x - bend * (y2 - y1), y + bend * (x2 - x1)];
  });
  // The first limit reached counts: 200,000 people make a trunk road. The last limit, 0, takes the
  // rest.
  const [, roadClass] = ROAD_CLASSES.find(([smallest]) => population >= smallest) ?? [];
  return {
    type: 'Feature',
    geometry: { type: 'LineString', coordinates },
    properties: { class: roadClass },
  };
}

const CORNERS = 14;
/** Around the middle of a large city, its parts have houses of their own. */
const WIDEST_KM = 5;

function housesOf({ place: [x = 0, y = 0], population }: Town): Feature {
  // 100,000 people give 3 km; from about 278,000 on, the limit of 5 km holds.
  const radius = Math.min(WIDEST_KM, 0.3 * Math.sqrt(population / 1000)) / KM_PER_DEGREE;
  const shrink = Math.cos((y * Math.PI) / 180);
  const ring = Array.from({ length: CORNERS }, (_, corner) => {
    const angle = (corner / CORNERS) * 2 * Math.PI;
    const [right, up] = [Math.cos(angle), Math.sin(angle)];
    // The noise stays above -1, so the reach stays positive and the outline does not cross itself.
    const reach = radius * (1 + noise(x * 9 + right, y * 9 + up));
    return [x + (reach * right) / shrink, y + reach * up];
  });
  // GeoJSON wants a ring closed, so its first point comes again at the end.
  return {
    type: 'Feature',
    geometry: { type: 'Polygon', coordinates: [[...ring, ring[0] ?? []]] },
    properties: { class: 'residential' },
  };
}
