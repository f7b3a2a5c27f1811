import { startMapService } from './mapService';

const { url } = await startMapService(Number(process.env.PORT ?? 0));
console.info(`Map service: ${url}`);
