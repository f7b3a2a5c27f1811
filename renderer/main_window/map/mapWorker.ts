import { prewarm, setWorkerUrl } from 'maplibre-gl';
import workerUrl from 'maplibre-gl/dist/maplibre-gl-worker.mjs?worker&url';

// For every module that creates a map to import.
setWorkerUrl(workerUrl);
// The worker is ready by the time that there is something to draw.
prewarm();
