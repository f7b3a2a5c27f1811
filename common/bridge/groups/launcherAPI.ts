import type { FlightInit } from '../../sim/flightInit';
import type { ColdStartResult, LaunchEnvVar, WeatherPreset } from '../../sim/launcher';
import type { AircraftScanResult, ScannedAircraft } from '../../sim/scannedAircraft';
import { notice, request, type } from '../rows';

/** The installed aircraft, and X-Plane's start with one of them. */
export const launcherAPI = {
  scanAircraft: request('launcher:scanAircraft', type<() => AircraftScanResult>, { remote: true }),
  /** The aircraft of the last scan. */
  getAircraft: request('launcher:getAircraft', type<() => ScannedAircraft[]>, { remote: true }),
  getWeatherPresets: request('launcher:getWeatherPresets', type<() => WeatherPreset[]>, {
    remote: true,
  }),
  launch: request(
    'launcher:launch',
    type<(flight: FlightInit, extraArgs: string[], environment: LaunchEnvVar[]) => ColdStartResult>,
    // The flight is looked at only where the answer can tell the pilot what is wrong with it.
    { remote: true, pack: (args): [unknown, string[], LaunchEnvVar[]] => args },
  ),
  /** What X-Plane is started with when a tablet asks for that. */
  setStartOptions: request(
    'launcher:setStartOptions',
    type<(extraArgs: string[], environment: LaunchEnvVar[]) => void>,
  ),
  /** Ends the wait for a launch or another flight that the caller has asked for. */
  giveUp: notice('launcher:giveUp', type<() => void>, { remote: true }),
  /** The picture as a data address. */
  getAircraftImage: request('launcher:getAircraftImage', type<(path: string) => string | null>, {
    remote: true,
  }),
};
