import { SolidPolygonLayer } from '@deck.gl/layers';
import { MapLibreOverlay } from '@deck.gl/maplibre';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { type BeamFace, beamFaces } from './beamFaces';
import type { GlidePath } from './glidePaths';

/** Draws beams in the air, right below one of the map's layers. Answers how to remove them. */
export function addBeams(
  map: MapLibreMap,
  paths: readonly GlidePath[],
  beforeId: string,
): () => void {
  const beams = () =>
    new SolidPolygonLayer<BeamFace, { beforeId: string }>({
      id: 'nav-ils-deck-beams',
      beforeId,
      data: paths.flatMap((path) => beamFaces(path, map.getTerrain() !== null)),
      getPolygon: ({ ring }) => ring,
      getFillColor: ({ alpha }) => [255, 136, 0, alpha],
      _full3d: true,
      // All faces are to be seen through each other.
      parameters: { depthWriteEnabled: false },
    });
  const overlay = new MapLibreOverlay({
    interleaved: true,
    layers: [beams()],
    onLoad: () => map.triggerRepaint(),
    ...framesOf(map),
  });
  map.addControl(overlay);
  const followGround = () => {
    overlay.setProps({ layers: [beams()] });
    map.triggerRepaint();
  };
  map.on('terrain', followGround);
  return () => {
    map.off('terrain', followGround);
    overlay.finalize();
  };
}

/** By itself the overlay would ask the page for one frame after the other, even while nothing moves. */
function framesOf(map: MapLibreMap) {
  let next: () => void = () => undefined;
  return {
    animationFrameProvider: {
      requestAnimationFrame(draw: FrameRequestCallback): number {
        next = () => draw(performance.now());
        void map.once('render', next);
        return 1;
      },
      cancelAnimationFrame: () => map.off('render', next),
    },
  };
}
