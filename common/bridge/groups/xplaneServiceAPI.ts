import { event, request, type } from '../rows';

export const xplaneServiceAPI = {
  isAPIAvailable: request('xplaneService:isAPIAvailable', type<() => unknown>),
  setPort: request('xplaneService:setPort', type<(argument1: unknown) => unknown>),
  getCapabilities: request('xplaneService:getCapabilities', type<() => unknown>),
  startFlight: request('xplaneService:startFlight', type<(argument1: unknown) => unknown>),
  getDataref: request('xplaneService:getDataref', type<(argument1: unknown) => unknown>),
  setDataref: request(
    'xplaneService:setDataref',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
  commandExists: request('xplaneService:commandExists', type<(argument1: unknown) => unknown>),
  activateCommand: request(
    'xplaneService:activateCommand',
    type<(name: string, durationSeconds?: number) => unknown>,
    ([name, durationSeconds]) => [name, durationSeconds ?? 0],
  ),
  startStateStream: request('xplaneService:startStateStream', type<() => unknown>),
  stopStateStream: request('xplaneService:stopStateStream', type<() => unknown>),
  forceReconnect: request('xplaneService:forceReconnect', type<() => unknown>),
  isStreamConnected: request('xplaneService:isStreamConnected', type<() => unknown>),
  onStateUpdate: event('xplaneService:stateUpdate', type<unknown>),
  onConnectionChange: event('xplaneService:connectionChange', type<unknown>),
  onStateClear: event('xplaneService:stateClear', type<undefined>),
  setTrafficEnabled: request(
    'xplaneService:setTrafficEnabled',
    type<(argument1: unknown) => unknown>,
  ),
  onTrafficUpdate: event('xplaneService:trafficUpdate', type<unknown>),
};
