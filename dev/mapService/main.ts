/*
 * Starts the services with the number in PORT, or 0, and prints their address.
 */
import { startServices } from '../services/startServices';

const { url } = await startServices(Number(process.env.PORT ?? 0));
console.info(`Map service: ${url}`);
