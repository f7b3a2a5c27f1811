import { flyTo } from '@app/map/flyTo';
import { cachedAirportList } from '@app/queries/useAirportList';
import { movedOverGround, type StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportSummary } from '@common/airports/airport';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import type { Map as MapLibreMap } from 'maplibre-gl';

interface StartPinOptions {
  /** Goes to the pin; otherwise the map stays where it is. */
  fly?: boolean;
  heading?: number;
}

interface StartPinActions {
  /**
   * Lets the next flight start at a free point. Without a place the pin goes to the middle of the map,
   * or away if there is one.
   */
  placeStartPin: (place?: Position, options?: StartPinOptions) => void;
}

const PIN_ZOOM = 14;

export const createStartPinActions = (map: MapLibreMap): StartPinActions => ({
  placeStartPin(place, { fly = true, heading = 0 } = {}) {
    if (place) {
      setCustomStart(place, heading, { isNew: true });
      if (fly) flyTo(map, place, { zoom: Math.max(map.getZoom(), PIN_ZOOM) });
      return;
    }
    const { startPosition, setStartPosition } = useAppStore.getState();
    if (startPosition?.type === 'custom') {
      setStartPosition(null);
      return;
    }
    const { lat: latitude, lng: longitude } = map.getCenter().wrap();
    setCustomStart({ latitude, longitude }, heading);
  },
});

/**
 * Makes a free point the start. How the flight begins there stays as the pilot has chosen it, unless
 * this is another pin.
 */
export function setCustomStart(
  { latitude, longitude }: Position,
  heading: number,
  { isNew = false } = {},
): void {
  const { startPosition, selectedICAO, setStartPosition } = useAppStore.getState();
  const place = { latitude, longitude };
  const elevationFt = isPinAt(startPosition, place)
    ? startPosition.elevationFt
    : elevationNear(place);
  setStartPosition({
    elevationFt,
    ...(!isNew &&
      startPosition?.type === 'custom' &&
      movedOverGround(chosenMode(startPosition), elevationFt)),
    type: 'custom',
    name: 'Custom',
    airport: selectedICAO ?? 'ZZZZ',
    latitude,
    longitude,
    heading: Math.round(heading),
    index: -1,
  });
}

/** Sets the start right once it is known how high the ground is there. */
export function setGroundUnderPin(place: Position, elevationFt: number): void {
  const { startPosition, setStartPosition } = useAppStore.getState();
  if (isPinAt(startPosition, place)) setStartPosition(movedOverGround(startPosition, elevationFt));
}

const isPinAt = (start: StartPosition | null, place: Position): start is StartPosition =>
  start?.type === 'custom' &&
  start.latitude === place.latitude &&
  start.longitude === place.longitude;

/** Of the nearest airport; undefined while none is known. */
function elevationNear(place: Position): number | undefined {
  let nearest: AirportSummary | undefined;
  let nearestNm = Number.POSITIVE_INFINITY;
  for (const airport of cachedAirportList()) {
    const distanceNm = greatCircleNm(place, airport);
    if (distanceNm < nearestNm) [nearest, nearestNm] = [airport, distanceNm];
  }
  return nearest?.elevation;
}

const chosenMode = ({
  elevationFt,
  customStartMode,
  airAltitudeM,
  airSpeedEnum,
  airSpeedMs,
  airSpeedUnit,
  boatPosition,
  boatApproachNm,
}: StartPosition) => ({
  elevationFt,
  customStartMode,
  airAltitudeM,
  airSpeedEnum,
  airSpeedMs,
  airSpeedUnit,
  boatPosition,
  boatApproachNm,
});
