/*
 * Shows a small aircraft on the map at the place that the pointer is over in the vertical profile.
 * The hook passes each new hover from the store to a marker, and a null hover takes the marker
 * off. The drawing is loaded when the marker is first shown and kept while it is hidden.
 */
import { svgAddress } from '@app/map/layers/svgImage';
import { useMap } from '@app/map/MapContext';
import type { ProfileHover } from '@app/stores/profileHover';
import { useMapStore } from '@app/stores/useMapStore';
import { type Map as MapLibreMap, Marker } from 'maplibre-gl';
import { useEffect } from 'react';
import { loadOwnshipImage } from './ownship/ownshipImages';

const SIZE_PX = 30;
const PAINT = { fill: '#ffffff', edge: '#0b7ba3' };

/** Marks the place under the pointer in the vertical profile. */
export function useProfileHoverMarker(): void {
  const map = useMap();
  useEffect(() => {
    const marker = createHoverMarker(map);
    const stop = useMapStore.subscribe(({ profileHover }, before) => {
      if (profileHover !== before.profileHover) marker.show(profileHover);
    });
    return () => {
      stop();
      marker.show(null);
    };
  }, [map]);
}

/** An aircraft over the map and not in it, so that the map isn't drawn anew while the pointer moves. */
function createHoverMarker(map: MapLibreMap) {
  const picture = new Image(SIZE_PX, SIZE_PX);
  picture.alt = '';
  picture.className = 'pointer-events-none';
  const marker = new Marker({
    element: picture,
    rotationAlignment: 'map',
    pitchAlignment: 'map',
    opacityWhenCovered: 0,
    subpixelPositioning: true,
  });
  let isShown = false;

  return {
    show(hover: ProfileHover | null): void {
      // The place is set before the marker is added, because a marker needs coordinates once it is
      // on a map.
      if (hover) marker.setLngLat([hover.longitude, hover.latitude]).setRotation(hover.headingDeg);
      // While the pointer moves along the profile the marker stays on the map, and just its place
      // and heading change.
      if (isShown === (hover !== null)) return;
      isShown = hover !== null;
      if (!isShown) {
        marker.remove();
        return;
      }
      marker.addTo(map);
      // The source stays set after the first load, so showing the marker again needs no new
      // drawing.
      if (!picture.src) void drawAircraft(picture);
    },
  };
}

async function drawAircraft(picture: HTMLImageElement): Promise<void> {
  const svg = await loadOwnshipImage({ icaoType: '', aircraftCategory: 'airliner' }, PAINT);
  picture.src = svgAddress(svg);
}
