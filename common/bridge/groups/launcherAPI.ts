import { request, type } from '../rows';

export const launcherAPI = {
  scanAircraft: request('launcher:scanAircraft', type<() => unknown>),
  getAircraft: request('launcher:getAircraft', type<() => unknown>),
  getWeatherPresets: request('launcher:getWeatherPresets', type<() => unknown>),
  launch: request(
    'launcher:launch',
    type<(argument1: unknown, argument2: unknown, argument3: unknown) => unknown>,
  ),
  getAircraftImage: request('launcher:getAircraftImage', type<(argument1: unknown) => unknown>),
};
