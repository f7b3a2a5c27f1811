import type { FlightInit } from '../../sim/flightInit';
import type { DatarefValue, FlightChangeResult, SimActionResult } from '../../sim/simActions';
import type { SimTrafficSnapshot } from '../../sim/simTraffic';
import type { XPlaneState } from '../../sim/xplaneState';
import { event, request, type } from '../rows';

/** The running simulator. State and traffic come only to the page that asked for them. */
export const xplaneServiceAPI = {
  isAPIAvailable: request('xplaneService:isAPIAvailable', type<() => boolean>, { remote: true }),
  setPort: request('xplaneService:setPort', type<(port: number) => void>),
  getCapabilities: request('xplaneService:getCapabilities', type<() => unknown>, { remote: true }),
  startFlight: request(
    'xplaneService:startFlight',
    type<(flight: FlightInit) => FlightChangeResult>,
    // Looked at only where the answer can tell the pilot what is wrong with it.
    { remote: true, pack: ([flight]): [unknown] => [flight] },
  ),
  getDataref: request('xplaneService:getDataref', type<(name: string) => DatarefValue | null>, {
    remote: true,
  }),
  setDataref: request(
    'xplaneService:setDataref',
    type<(name: string, value: DatarefValue) => SimActionResult>,
    { remote: true },
  ),
  commandExists: request('xplaneService:commandExists', type<(name: string) => boolean>, {
    remote: true,
  }),
  activateCommand: request(
    'xplaneService:activateCommand',
    type<(name: string, durationSeconds?: number) => SimActionResult>,
    { remote: true, pack: ([name, seconds = 0]): [string, number] => [name, seconds] },
  ),
  startStateStream: request('xplaneService:startStateStream', type<() => SimActionResult>, {
    remote: true,
  }),
  stopStateStream: request('xplaneService:stopStateStream', type<() => SimActionResult>, {
    remote: true,
  }),
  forceReconnect: request('xplaneService:forceReconnect', type<() => SimActionResult>, {
    remote: true,
  }),
  isStreamConnected: request('xplaneService:isStreamConnected', type<() => boolean>, {
    remote: true,
  }),
  onStateUpdate: event('xplaneService:stateUpdate', type<XPlaneState>),
  onConnectionChange: event('xplaneService:connectionChange', type<boolean>),
  onStateClear: event('xplaneService:stateClear', type<undefined>),
  setTrafficEnabled: request(
    'xplaneService:setTrafficEnabled',
    type<(isEnabled: boolean) => SimActionResult>,
    { remote: true },
  ),
  onTrafficUpdate: event('xplaneService:trafficUpdate', type<SimTrafficSnapshot>),
};
