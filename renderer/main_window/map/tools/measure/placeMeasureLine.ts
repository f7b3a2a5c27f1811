import { useMeasureStore } from '@app/stores/useMeasureStore';
import { pointIn } from '@app/ui/pagePixels';
import type { Position } from '@common/geo/position';
import { type Map as MapLibreMap, Point } from 'maplibre-gl';

/**
 * Lets each click add a point to the line, of which the last follows the pointer. Nothing else on
 * the map takes notice of the pointer meanwhile. Answers how to stop.
 */
export function placeMeasureLine(map: MapLibreMap): () => void {
  const { moveEnd, addPoint } = useMeasureStore.getState();
  const container = map.getContainer();
  const canvas = map.getCanvas();

  function placeAt(event: MouseEvent): Position {
    const { x, y } = pointIn(canvas, event);
    const { lat: latitude, lng: longitude } = map.unproject(new Point(x, y)).wrap();
    return { latitude, longitude };
  }

  function follow(event: MouseEvent): void {
    if (!isOnMap(event)) return;
    event.stopPropagation();
    moveEnd(placeAt(event));
  }

  function click(event: MouseEvent): void {
    if (!isOnMap(event)) return;
    event.stopPropagation();
    moveEnd(placeAt(event));
    addPoint();
  }

  function doubleClick(event: MouseEvent): void {
    if (!isOnMap(event)) return;
    event.stopPropagation();
    event.preventDefault();
    endMeasureLine();
  }

  function press(event: KeyboardEvent): void {
    if ((event.key !== 'Enter' && event.key !== 'Escape') || isMeantElsewhere(event)) return;
    event.stopPropagation();
    event.preventDefault();
    endMeasureLine();
  }

  /** The map's own buttons stand in the same container. */
  const isOnMap = ({ target }: MouseEvent) =>
    target instanceof Node && map.getCanvasContainer().contains(target);

  canvas.style.cursor = 'crosshair';
  map.dragPan.disable();
  map.doubleClickZoom.disable();
  container.addEventListener('mousemove', follow, { capture: true });
  container.addEventListener('click', click, { capture: true });
  container.addEventListener('dblclick', doubleClick, { capture: true });
  window.addEventListener('keydown', press, { capture: true });
  return () => {
    canvas.style.cursor = '';
    map.dragPan.enable();
    map.doubleClickZoom.enable();
    container.removeEventListener('mousemove', follow, { capture: true });
    container.removeEventListener('click', click, { capture: true });
    container.removeEventListener('dblclick', doubleClick, { capture: true });
    window.removeEventListener('keydown', press, { capture: true });
  };
}

/** Who searches for an airport meanwhile, or answers a dialog, does not mean the line. */
const isMeantElsewhere = ({ target }: KeyboardEvent): boolean =>
  target instanceof Element &&
  target.closest('input, textarea, [role$="dialog"], [role="menu"], [role="listbox"]') !== null;

/** Keeps the line that is being placed if it has got anywhere. */
export function endMeasureLine(): void {
  const { finish, cancel } = useMeasureStore.getState();
  if (!finish()) cancel();
}
