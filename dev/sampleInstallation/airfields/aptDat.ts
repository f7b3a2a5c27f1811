/*
 * Writes airfield designs as the text of an apt.dat file. aptDatFile frames the airports with a
 * header and an end row; airportBlock builds the taxi graph once and lets one function per kind of
 * row add its lines. Those functions turn points of the design plane into coordinates with at, and
 * join fields with row. Order carries meaning: nodes belong to the heading row above them, and the
 * last node's code ends the path. Nothing is kept between airports.
 */
import { boundaryAround } from './boundary';
import {
  type AirfieldDesign,
  FrequencyRow,
  type RunwayDesign,
  type RunwayEndDesign,
  type StandDesign,
  Surface,
} from './design';
import { placeOnEarth } from './frame';
import { taxiMarkings } from './markings';
import { type PathNode, pavementRings } from './pavement';
import type { Point } from './plane';
import { buildTaxiGraph, type TaxiGraph, type Way } from './taxiGraph';

const HEADER_CODES = { land: 1, seaplane: 16, heliport: 17 } as const;
const TAXIWAY_SURFACE = 23;
const SMOOTHNESS = 0.25;

/** An `apt.dat` file with these airports. */
export function aptDatFile(airfields: readonly AirfieldDesign[]): string {
  const header = ['I', '1200 Version - invented sample airports, not for navigation', ''];
  // Code 99 ends the file, and the empty string after it gives the last row its line break.
  return [...header, ...airfields.map(airportBlock), '99', ''].join('\n');
}

/** The rows of one airport. */
function airportBlock(design: AirfieldDesign): string {
  // Here even grass and water runways take part, unlike in pavementRows. Markings and network rows
  // use this same graph.
  const graph = buildTaxiGraph(
    [...design.runways.map(runwayWay), ...design.taxiways],
    design.holdDistanceM,
  );
  const { elevationFt, icao, name } = design;
  return [
    row(HEADER_CODES[design.kind], elevationFt, 0, 0, icao, name),
    ...metadataRows(design),
    ...design.runways.map((runway) => runwayRow(design, runway)),
    ...helipadRows(design),
    ...pavementRows(design),
    ...markingRows(design, graph),
    ...boundaryRows(design),
    ...landmarkRows(design),
    ...design.stands.flatMap((stand) => standRows(design, stand)),
    ...networkRows(design, graph),
    ...design.frequencies.map(({ use, mhz, name }) =>
      row(FrequencyRow[use], Math.round(mhz * 1000), name),
    ),
    '',
  ].join('\n');
}

/**
 * Booleans become 1 or 0, as the format knows no other flags.
 */
const row = (...fields: (string | number | boolean)[]) => fields.map(fieldText).join(' ');
const fieldText = (field: string | number | boolean) =>
  typeof field === 'boolean' ? String(Number(field)) : String(field);

/**
 * Fills two columns, latitude first. Eight decimals are about a millimetre on the ground.
 */
function at(design: AirfieldDesign, point: Point): string {
  const { latitude, longitude } = placeOnEarth(design, point);
  return `${latitude.toFixed(8)} ${longitude.toFixed(8)}`;
}

/**
 * The added 360 keeps a negative facing from giving a negative remainder: axis 8.2 with facing -90
 * gives 278.20.
 */
const heading = ({ axisHeading }: AirfieldDesign, facing: number) =>
  ((axisHeading + facing + 360) % 360).toFixed(2);

function metadataRows({ metadata, position }: AirfieldDesign): string[] {
  // Spread last below, so the design's position wins over a datum in the metadata.
  const datum = { datum_lat: position.latitude, datum_lon: position.longitude };
  return Object.entries({ ...metadata, ...datum }).map(([key, value]) => row(1302, key, value));
}

/** The runway as part of the network that aircraft follow. */
function runwayWay({ ends, widthM }: RunwayDesign): Way {
  // The pavement is given to either side of the centre line, so a 45 m runway has 22.5 and 22.5.
  return {
    kind: 'runway',
    name: ends.map(({ name }) => name).join('/'),
    points: ends.map((end) => end.at),
    pavement: [widthM / 2, widthM / 2],
    size: 'F',
  };
}

const isPaved = ({ surface }: RunwayDesign) => surface === 'asphalt' || surface === 'concrete';

function runwayRow(design: AirfieldDesign, runway: RunwayDesign): string {
  const { ends, widthM, surface, marking, isLit } = runway;
  // Water runways have a shorter row of their own, without surface, lights or markings.
  if (surface === 'water') {
    return row(101, widthM, 1, ...ends.flatMap((end) => [end.name, at(design, end.at)]));
  }
  // A 40 m asphalt runway gets shoulders; a 23 m one is too narrow, and a 30 m grass strip isn't
  // paved.
  const hasShoulder = isPaved(runway) && widthM >= 30;
  // One end for low visibility is enough, as the centre lights belong to the whole runway.
  const hasCentreLights = ends.some(isForLowVisibility);
  const hasDistanceSigns = widthM >= 45;
  return row(
    ...[100, widthM, Surface[surface], hasShoulder, SMOOTHNESS],
    ...[hasCentreLights, isLit ? 2 : 0, hasDistanceSigns],
    ...ends.flatMap((end) => {
      const { name, displacedM = 0, overrunM = 0, approachLights = 0 } = end;
      // End lights stand in for missing approach lights. On Norrvik's lit 07/25, end 07 has them
      // and end 25, with approach lights 11, doesn't.
      const hasEndLights = isLit && approachLights === 0;
      return [
        ...[name, at(design, end.at), displacedM, overrunM],
        ...[marking, approachLights, isForLowVisibility(end), hasEndLights],
      ];
    }),
  );
}

const isForLowVisibility = ({ ils }: RunwayEndDesign) => ils !== undefined && ils.category !== 'I';

function helipadRows(design: AirfieldDesign): string[] {
  return design.helipads.map((pad) =>
    row(
      ...[102, pad.name, at(design, pad.at), heading(design, 0), pad.sizeM, pad.sizeM],
      ...[Surface.concrete, 0, 0, SMOOTHNESS, 1],
    ),
  );
}

function pavementRows(design: AirfieldDesign): string[] {
  // A second graph without grass and water runways, so that no asphalt is laid along them.
  const pavedWays = [...design.runways.filter(isPaved).map(runwayWay), ...design.taxiways];
  const taxiways = {
    name: 'Taxiways',
    surface: TAXIWAY_SURFACE,
    rings: pavementRings(buildTaxiGraph(pavedWays, design.holdDistanceM)),
  };
  const aprons = design.aprons.map(({ outline, ...apron }) => ({ ...apron, rings: [outline] }));
  // Aprons come after the taxiways because later pavement lies on top. A field without taxiways
  // gets no asphalt area, even if its runway is paved.
  const areas = design.taxiways.length > 0 ? [taxiways, ...aprons] : aprons;
  return areas.flatMap(({ name, surface, rings }) => [
    row(110, surface, SMOOTHNESS, heading(design, 0), name),
    ...rings.flatMap((ring) => nodeRows(design, ring, 'ring')),
  ]);
}

function markingRows(design: AirfieldDesign, graph: TaxiGraph): string[] {
  return [...taxiMarkings(graph), ...design.markings].flatMap((line) => [
    row(120, 'Marking'),
    ...nodeRows(design, line, 'chain'),
  ]);
}

function boundaryRows(design: AirfieldDesign): string[] {
  // Centre lines and middles are enough, as boundaryAround adds 150 m. The hospital's pads at -18
  // and 18 give a fence of 336 by 300 m.
  const points = [
    ...design.runways.flatMap(({ ends }) => ends.map((end) => end.at)),
    ...design.taxiways.flatMap((taxiway) => taxiway.points),
    ...design.stands.map((stand) => stand.at),
    ...design.helipads.map((pad) => pad.at),
  ];
  const ring = boundaryAround(points).map((point) => ({ point }));
  return [row(130, 'Boundary'), ...nodeRows(design, ring, 'ring')];
}

/** The last node of a path has a row code that ends it. */
const NODE_CODES = {
  ring: { plain: 113, curve: 114 },
  chain: { plain: 115, curve: 116 },
  open: { plain: 111, curve: 112 },
} as const;

function nodeRows(design: AirfieldDesign, nodes: PathNode[], path: 'ring' | 'chain'): string[] {
  return nodes.flatMap(({ point, control, paint = 0, lights = 0 }, index) => {
    // Three plain nodes of a ring get 111, 111, 113. If the last one is curved it becomes two
    // rows, 111 and 114, and the second closes the ring.
    const codes = NODE_CODES[index === nodes.length - 1 ? path : 'open'];
    const place = at(design, point);
    if (!control) return [row(codes.plain, place, paint, lights)];
    // The plain node before it keeps the stretch that arrives here straight.
    return [
      row(NODE_CODES.open.plain, place, paint, lights),
      row(codes.curve, place, at(design, control), paint, lights),
    ];
  });
}

function landmarkRows(design: AirfieldDesign): string[] {
  // Stays null without a tower, which leaves out both the tower and the beacon on it.
  const tower = design.tower && at(design, design.tower);
  return [
    ...design.windsocks.map((point) => row(19, at(design, point), 1, 'Windsock')),
    ...(tower ? [row(14, tower, 120, 0, 'Tower'), row(18, tower, 1, 'Beacon')] : []),
  ];
}

function standRows(design: AirfieldDesign, stand: StandDesign): string[] {
  const { type, aircraft, name, size, operation, airlines = [] } = stand;
  // Row 1301 has no name of its own and describes the stand just above, so the two must stay
  // together.
  return [
    row(1300, at(design, stand.at), heading(design, stand.facing), type, aircraft, name),
    row(1301, size, operation, ...airlines),
  ];
}

function networkRows(design: AirfieldDesign, { nodes, edges }: TaxiGraph): string[] {
  // Runways alone make no network.
  if (design.taxiways.length === 0) return [];
  return [
    row(1200, 'Taxi network'),
    ...nodes.map((node, id) => row(1201, at(design, node), 'both', id)),
    ...edges.flatMap(({ from, to, way, runway }) => {
      const isRunway = way.kind === 'runway';
      // from and to are indexes into nodes, the same numbers that the 1201 rows have just written
      // as ids.
      const edge = row(
        1202,
        from,
        to,
        'twoway',
        isRunway ? 'runway' : `taxiway_${way.size}`,
        way.name,
      );
      // Rows 1204 apply to the edge above them. They list runways with commas, so '16/34' becomes
      // '16,34'.
      const zone = runway?.name.replace('/', ',');
      return zone ? [edge, row(1204, 'departure', zone), row(1204, 'arrival', zone)] : [edge];
    }),
  ];
}
