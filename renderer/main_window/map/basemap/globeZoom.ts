import type { Map as MapLibreMap } from 'maplibre-gl';

const WORLD_PX = 512;
/** The horizon hides the outermost part of a globe that is seen from near by. */
const SEEN_SHARE = 0.8;
/** Of the window's smaller side. */
const FIRST_SHARE = 0.9;
const SMALLEST_SHARE = 0.45;

interface Size {
  width: number;
  height: number;
}

/** The zoom at which the globe fills a share of the window. Away from the equator it is drawn larger. */
function globeZoom({ width, height }: Size, latitude: number, share: number): number {
  const equatorPx = (Math.PI * Math.min(width, height) * share) / SEEN_SHARE;
  return Math.log2((equatorPx / WORLD_PX) * Math.cos((latitude * Math.PI) / 180));
}

export const firstZoom = (size: Size, latitude: number): number =>
  Math.max(0, globeZoom(size, latitude, FIRST_SHARE));

/** Lets the pilot zoom out until the globe is small in the window, whatever size that has. */
export function keepSmallestZoom(map: MapLibreMap): void {
  const update = () => {
    const { clientWidth: width, clientHeight: height } = map.getContainer();
    map.setMinZoom(Math.max(0, globeZoom({ width, height }, 0, SMALLEST_SHARE)));
  };
  update();
  map.on('resize', update);
}
