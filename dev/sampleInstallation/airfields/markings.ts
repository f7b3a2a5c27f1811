import { type PathNode, tangentShare } from './pavement';
import { directionTo, distance, leftOf, type Point, plus, times, toward } from './plane';
import { endsOf, isOnRunway, type TaxiEdge, type TaxiGraph } from './taxiGraph';

/** Codes of painted lines and light strings in `apt.dat`. */
export const Paint = {
  centreLine: 51,
  runwayHold: 54,
  white: 20,
  red: 30,
} as const;
export const Lights = { greenCentre: 101, amberAndGreen: 105, runwayGuard: 104 } as const;

const TURN_RADIUS_M = 42;
/** The curve that leads onto a runway begins at this distance, whatever the angle. */
const LEAD_ON_M = 42;
/** Gentler bends need no curve, sharper ones nobody taxies. */
const MIN_TURN_SHARE = 0.08;
const MAX_TURN_SHARE = 2;

/** Centre lines, the curves between them, and the lines where aircraft hold short of runways. */
export function taxiMarkings(graph: TaxiGraph): PathNode[][] {
  const taxiEdges = graph.edges.filter(({ way }) => way.kind !== 'runway');
  return [
    ...taxiEdges.map((edge) => centreLine(edge, graph)),
    ...graph.nodes.flatMap((node, index) => turnsAt(node, index, graph)),
    ...taxiEdges.flatMap((edge) => holdLine(edge, graph)),
  ];
}

const lightsOf = (edge: TaxiEdge) => (edge.runway ? Lights.amberAndGreen : Lights.greenCentre);

/** Runways have no taxi lines across them: only the curves lead onto one. */
function centreLine(edge: TaxiEdge, graph: TaxiGraph): PathNode[] {
  const [start, end] = endsOf(edge, graph);
  const gap = Math.min(LEAD_ON_M, 0.45 * distance(start, end));
  return [
    {
      point: isOnRunway(graph, edge.from) ? toward(start, end, gap) : start,
      paint: Paint.centreLine,
      lights: lightsOf(edge),
    },
    { point: isOnRunway(graph, edge.to) ? toward(end, start, gap) : end },
  ];
}

function turnsAt(node: Point, index: number, graph: TaxiGraph): PathNode[][] {
  const leaving = graph.edges.flatMap((edge) => {
    const [start, end] = endsOf(edge, graph);
    if (edge.from === index) return [{ edge, far: end }];
    return edge.to === index ? [{ edge, far: start }] : [];
  });
  return leaving.flatMap((a, position) =>
    leaving.slice(position + 1).flatMap((b): PathNode[][] => {
      if (a.edge.way.kind === 'runway' && b.edge.way.kind === 'runway') return [];
      const share = tangentShare(directionTo(a.far, node), directionTo(node, b.far));
      if (share < MIN_TURN_SHARE || share > MAX_TURN_SHARE) return [];
      const leadsOntoRunway = [a, b].some(({ edge }) => edge.way.kind === 'runway');
      const cut = Math.min(
        leadsOntoRunway ? LEAD_ON_M : TURN_RADIUS_M * share,
        0.45 * distance(node, a.far),
        0.45 * distance(node, b.far),
      );
      const lights = Math.max(lightsOf(a.edge), lightsOf(b.edge));
      return [
        [
          { point: toward(node, a.far, cut), control: node, paint: Paint.centreLine, lights },
          { point: toward(node, b.far, cut) },
        ],
      ];
    }),
  );
}

/** Across the taxiway, where the part begins that belongs to the runway. */
function holdLine(edge: TaxiEdge, graph: TaxiGraph): PathNode[][] {
  if (!edge.runway) return [];
  const [start, end] = endsOf(edge, graph);
  const [hold, runway] = isOnRunway(graph, edge.from) ? [end, start] : [start, end];
  const left = leftOf(directionTo(hold, runway));
  const [toLeft, toRight] = edge.way.pavement;
  return [
    [
      {
        point: plus(hold, times(left, toLeft)),
        paint: Paint.runwayHold,
        lights: Lights.runwayGuard,
      },
      { point: plus(hold, times(left, -toRight)) },
    ],
  ];
}
