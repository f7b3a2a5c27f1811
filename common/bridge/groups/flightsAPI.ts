import { event, request, type } from '../rows';

export const flightsAPI = {
  list: request('flights:list', type<() => unknown>),
  get: request('flights:get', type<(argument1: unknown) => unknown>),
  delete: request('flights:delete', type<(argument1: unknown) => unknown>),
  clear: request('flights:clear', type<() => unknown>),
  liveState: request('flights:liveState', type<() => unknown>),
  setAircraftHint: request('flights:setAircraftHint', type<(argument1: unknown) => unknown>),
  setEnabled: request('flights:setEnabled', type<(argument1: unknown) => unknown>),
  openFolder: request('flights:openFolder', type<() => unknown>),
  update: request('flights:update', type<(argument1: unknown, argument2: unknown) => unknown>),
  create: request('flights:create', type<(argument1: unknown) => unknown>),
  exportCsv: request('flights:exportCsv', type<() => unknown>),
  importCsv: request('flights:importCsv', type<() => unknown>),
  onEvent: event('flights:event', type<unknown>),
};
