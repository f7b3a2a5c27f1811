import type { FlightInit } from '../../sim/flightInit';
import type { DatarefValue, FlightChangeResult, SimActionResult } from '../../sim/simActions';
import type { SimTrafficSnapshot } from '../../sim/simTraffic';
import type { XPlaneState } from '../../sim/xplaneState';
import { event, request, type } from '../rows';

/** The running simulator. State and traffic come only to the page that asked for them. */
export const xplaneServiceAPI = {
  isAPIAvailable: request('xplaneService:isAPIAvailable', type<() => boolean>),
  setPort: request('xplaneService:setPort', type<(port: number) => void>),
  getCapabilities: request('xplaneService:getCapabilities', type<() => unknown>),
  startFlight: request(
    'xplaneService:startFlight',
    type<(flight: FlightInit) => FlightChangeResult>,
  ),
  getDataref: request('xplaneService:getDataref', type<(name: string) => DatarefValue | null>),
  setDataref: request(
    'xplaneService:setDataref',
    type<(name: string, value: DatarefValue) => SimActionResult>,
  ),
  commandExists: request('xplaneService:commandExists', type<(name: string) => boolean>),
  activateCommand: request(
    'xplaneService:activateCommand',
    type<(name: string, durationSeconds?: number) => SimActionResult>,
    ([name, durationSeconds]) => [name, durationSeconds ?? 0],
  ),
  startStateStream: request('xplaneService:startStateStream', type<() => SimActionResult>),
  stopStateStream: request('xplaneService:stopStateStream', type<() => SimActionResult>),
  forceReconnect: request('xplaneService:forceReconnect', type<() => SimActionResult>),
  isStreamConnected: request('xplaneService:isStreamConnected', type<() => boolean>),
  onStateUpdate: event('xplaneService:stateUpdate', type<XPlaneState>),
  onConnectionChange: event('xplaneService:connectionChange', type<boolean>),
  onStateClear: event('xplaneService:stateClear', type<undefined>),
  setTrafficEnabled: request(
    'xplaneService:setTrafficEnabled',
    type<(isEnabled: boolean) => SimActionResult>,
  ),
  onTrafficUpdate: event('xplaneService:trafficUpdate', type<SimTrafficSnapshot>),
};
