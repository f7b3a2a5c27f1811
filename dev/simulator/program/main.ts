import process from 'node:process';

// The system lists X-Plane by this name, so it comes before everything that takes time to load.
process.title = process.platform === 'darwin' ? 'X-Plane' : 'X-Plane-x86_64';
const { runStandIn } = await import('./runStandIn');
const [xplaneFolder = '', loadingMs, ...args] = process.argv.slice(2);
await runStandIn(xplaneFolder, Number(loadingMs), args);
