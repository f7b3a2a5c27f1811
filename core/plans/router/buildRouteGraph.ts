import { greatCircleNm } from '@common/geo/greatCircle';
import type { Airspace } from '@common/nav/airspace';
import type { NavaidType } from '@common/nav/navaid';
import type { NatTrack } from '@common/plan/natTracks';
import { addAirwayEdges } from './airwayEdges';
import { type Airways, fixKey } from './airwayLinks';
import type { AutoRouteInput } from './autoRouteInput';
import { isCoordinateFix } from './coordinateFix';
import { findCorridor } from './corridor';
import { PENALTIES, RESTRICTED_CLASSES, restrictedAirspacePenalties } from './restrictedAirspace';
import type { RouteDataSource } from './routeDataSource';
import { createRouteEdges } from './routeEdges';
import { addNode, isWithin, type RouteGraph, type RouteNode } from './routeGraph';
import { addTrackEdges } from './trackEdges';

const NODE_TYPES: readonly NavaidType[] = ['VOR', 'NDB', 'DME', 'VOR-DME', 'VORTAC', 'TACAN'];
const MAX_FIXES = 200_000;
const TERMINAL_RADIUS_NM = 30;
const TERMINAL_SHARE = 0.25;

interface RouteSources {
  source: RouteDataSource;
  airways: Airways;
  tracks: readonly NatTrack[];
}

/** The airways and ocean tracks around the shortest way. */
export function buildRouteGraph(input: AutoRouteInput, sources: RouteSources): RouteGraph {
  const { graph, nodes, airspaces } = readCorridor(input, sources);
  const { airways, tracks } = sources;
  const { cruiseAltitudeFt, restrictedAirspace } = input;
  const factors = PENALTIES[restrictedAirspace];
  const penalties = restrictedAirspacePenalties(airspaces, cruiseAltitudeFt, factors);
  if (restrictedAirspace === 'avoid') graph.avoid = penalties;
  markTerminalNodes(graph, input);
  addAirwayEdges(graph, airways.links, { input, nodes, penalties, tracks });
  addTrackEdges(graph, tracks, input);
  return graph;
}

function readCorridor(input: AutoRouteInput, { source, airways, tracks }: RouteSources) {
  const graph: RouteGraph = {
    idents: [],
    positions: [],
    edges: createRouteEdges(),
    enroute: new Set(),
    terminal: new Set(),
    avoid: [],
    procedureEnds: new Set(),
    trackLengthsNm: new Map(),
    chosenTrack: null,
  };
  const nodes = new Map<string, RouteNode>();
  const airspaces: Airspace[] = [];
  const trackFixes = new Set(
    tracks.flatMap(({ points, feederFixes }) => [...points.map(({ id }) => id), ...feederFixes]),
  );
  /** Four of five fixes belong to the procedures of airports alone: no route comes by. */
  const isOnSomeWay = (key: string, ident: string) =>
    airways.fixes.has(key) || isCoordinateFix(ident) || trackFixes.has(ident);

  for (const { minLat, maxLat, minLon, maxLon } of findCorridor(input, tracks)) {
    const box = [minLat, maxLat, minLon, maxLon] as const;
    source.visitWaypointsInBounds(
      ([id, region, latitude, longitude]) => {
        const key = fixKey(id, region, 'fix');
        if (isOnSomeWay(key, id)) nodes.set(key, addNode(graph, id, { latitude, longitude }));
      },
      ...box,
      MAX_FIXES,
    );
    for (const navaid of source.selectNavaidsInBounds(...box, NODE_TYPES, MAX_FIXES)) {
      const { id, country, type } = navaid;
      const key = fixKey(id, country, type === 'NDB' ? 'ndb' : 'vor');
      if (!nodes.has(key) && isOnSomeWay(key, id)) nodes.set(key, addNode(graph, id, navaid));
    }
    airspaces.push(...source.selectAirspacesInBounds(...box, RESTRICTED_CLASSES));
  }
  return { graph, nodes, airspaces };
}

function markTerminalNodes({ positions, terminal }: RouteGraph, input: AutoRouteInput): void {
  const { departure, arrival, from, to } = input;
  const radiusNm = Math.min(TERMINAL_RADIUS_NM, TERMINAL_SHARE * greatCircleNm(from, to));
  for (const [node, position] of positions.entries()) {
    if (isWithin(radiusNm, position, departure) || isWithin(radiusNm, position, arrival)) {
      terminal.add(node);
    }
  }
}
