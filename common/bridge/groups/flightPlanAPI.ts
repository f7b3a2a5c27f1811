import { event, notice, request, type } from '../rows';

export const flightPlanAPI = {
  openFile: request('flightplan:openFile', type<() => unknown>),
  fetchRemote: request('flightplan:fetchRemote', type<(argument1: unknown) => unknown>),
  readFile: request('flightplan:readFile', type<(argument1: unknown) => unknown>),
  enrich: request('flightplan:enrich', type<(argument1: unknown) => unknown>),
  resolveRoute: request('flightplan:resolveRoute', type<(argument1: unknown) => unknown>),
  autoRoute: request('flightplan:autoRoute', type<(argument1: unknown) => unknown>),
  oceanicTracks: request('flightplan:oceanicTracks', type<() => unknown>),
  exportPlan: request('flightplan:exportPlan', type<(argument1: unknown) => unknown>),
  openPerformanceFile: request('performance:openFile', type<() => unknown>),
  fetchWindsAloft: request('performance:windsAloft', type<(argument1: unknown) => unknown>),
  savePerformanceFile: request('performance:saveFile', type<(argument1: unknown) => unknown>),
  getShared: request('plan:get', type<() => unknown>),
  setShared: notice('plan:set', type<(argument1: unknown) => void>),
  onSharedChanged: event('plan:changed', type<unknown>),
};
