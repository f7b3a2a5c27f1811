/*
 * Declares how flight plans are opened, completed, routed, exported and shared, along with
 * performance files and winds aloft. Opening a plan answers a `FileReading`, while `enrich` wants
 * an `FmsPlan`, so the page has to get from one to the other in between. The shared plan is read
 * with `getShared`, replaced with `setShared` and followed with `onSharedChanged`.
 */
import type { Fetched } from '../../feeds/fetched';
import type { AutoRouteRequest, AutoRouteResult } from '../../plan/autoRoute';
import type { EnrichedFlightPlan } from '../../plan/enrichedPlan';
import type { FmsPlan } from '../../plan/fmsPlan';
import type { NatTrackFeed } from '../../plan/natTracks';
import type {
  ExportPlanRequest,
  ExportPlanResult,
  FileReading,
  FileWriting,
  PlanFile,
} from '../../plan/planFiles';
import type { RouteRequest, RouteResolution } from '../../plan/routeResolution';
import type { SharedPlanSnapshot } from '../../plan/sharedPlan';
import type { WindsAloftPoint } from '../../plan/windsAloft';
import { event, notice, request, type } from '../rows';

/**
 * A null from `openFile` or `openPerformanceFile` is a cancelled dialog and no failure, whereas
 * `enrich`, `resolveRoute` and `autoRoute` use null for having no result. `setShared` is a notice,
 * so its caller gets no confirmation; `ageMs` is in milliseconds and may be left out. Channels
 * here have three prefixes, 'flightplan:', 'performance:' and 'plan:', which must be kept.
 */
export const flightPlanAPI = {
  /** Null when the pilot picks none. */
  openFile: request('flightplan:openFile', type<() => FileReading | null>),
  fetchRemote: request('flightplan:fetchRemote', type<(url: string) => FileReading>),
  /** Only of a file that the system asked the program to open. */
  readFile: request('flightplan:readFile', type<(path: string) => FileReading>),
  enrich: request('flightplan:enrich', type<(plan: FmsPlan) => EnrichedFlightPlan | null>, {
    remote: true,
  }),
  resolveRoute: request(
    'flightplan:resolveRoute',
    type<(request: RouteRequest) => RouteResolution | null>,
    { remote: true },
  ),
  autoRoute: request(
    'flightplan:autoRoute',
    type<(request: AutoRouteRequest) => AutoRouteResult | null>,
    { remote: true },
  ),
  oceanicTracks: request('flightplan:oceanicTracks', type<() => NatTrackFeed>, { remote: true }),
  exportPlan: request(
    'flightplan:exportPlan',
    type<(plan: ExportPlanRequest) => ExportPlanResult>,
    { remote: true },
  ),
  /** Null when the pilot picks none. */
  openPerformanceFile: request('performance:openFile', type<() => FileReading | null>),
  /** The forecast service's own JSON. */
  fetchWindsAloft: request('performance:windsAloft', type<(points: WindsAloftPoint[]) => Fetched>, {
    remote: true,
  }),
  savePerformanceFile: request('performance:saveFile', type<(file: PlanFile) => FileWriting>),
  getShared: request('plan:get', type<() => SharedPlanSnapshot | null>, { remote: true }),
  setShared: notice('plan:set', type<(snapshot: SharedPlanSnapshot, ageMs?: number) => void>, {
    remote: true,
  }),
  onSharedChanged: event('plan:changed', type<SharedPlanSnapshot>),
};
