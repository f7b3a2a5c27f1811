/*
 * Starts the sample services and then takes commands from the terminal, one a line, to give a
 * service a trouble or make it well again.
 */
import { createInterface } from 'node:readline';
import { MAP_SERVICES } from '@common/settings/mapStyles';
import { SERVICES } from '@core/http/services';
import { startServices, TROUBLES, type Trouble } from './startServices';
import { RADAR_TILE_HOST } from './weatherRadar';

const services = await startServices(Number(process.env.PORT ?? 0));
const addresses = new Map(
  Object.entries({ ...SERVICES, ...MAP_SERVICES, radarTiles: RADAR_TILE_HOST }),
);
const isTrouble = (word: string): word is Trouble => word in TROUBLES;

console.info(`Outside services: ${services.url}`);
console.info(
  `Type ${Object.keys(TROUBLES).join(', ')} or well, and ${[...addresses.keys()].join(', ')}`,
);
for await (const line of createInterface({ input: process.stdin })) {
  // A command is the state and then the name, with one space between, such as "well radarTiles".
  // Two spaces leave the name empty, and the line is refused.
  const [state = '', name = ''] = line.trim().split(' ');
  const address = addresses.get(name);
  if (address && state === 'well') services.trouble(address, null);
  else if (address && isTrouble(state)) services.trouble(address, state);
  else console.info(`There is no "${line.trim()}"`);
}
