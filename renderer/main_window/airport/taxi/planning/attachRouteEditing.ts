import { pointIn } from '@app/ui/pagePixels';
import type { GuidancePoint } from '@common/app/flightStrip';
import { type Map as MapLibreMap, type MapMouseEvent, Point } from 'maplibre-gl';
import { nearestTaxiEdgePoint } from '../taxiLookups';
import { setTaxiRouteDimmed, setTaxiRouteHandle, setTaxiRoutePreview } from '../taxiRouteLayer';
import { isFreehand, useTaxiRouteStore } from '../useTaxiRouteStore';
import { findRouteGrip } from './findRouteGrip';
import { previewDrag, type RouteGrip, routeSnapCandidate } from './previewDrag';

interface RouteDrag {
  grip: RouteGrip;
  /** On the screen. */
  from: Point;
  /** Where the route would go, and whether it can; null until the pointer has moved. */
  target: { nodeId: number; isBlocked: boolean } | null;
}

/** A hand that clicks is not quite still. */
const DRAG_PX = 4;
/** A click on the grass, farther from every taxiway, leaves the route alone. */
const CLICK_REACH_PX = 60;

/** Lets the pilot build a taxi route with clicks, and drag it elsewhere. Answers how to stop. */
export function attachRouteEditing(map: MapLibreMap): () => void {
  const canvas = map.getCanvas();
  const container = map.getCanvasContainer();
  let grip: RouteGrip | null = null;
  let drag: RouteDrag | null = null;

  function hover(event: MapMouseEvent): void {
    const found = findRouteGrip(map, event.point, useTaxiRouteStore.getState());
    if (!found && !grip) return;
    grip = found;
    canvas.style.cursor = found ? 'grab' : '';
    setTaxiRouteHandle(map, found && { ...found.at, isGrabbed: false, name: '' });
  }

  function press(event: MapMouseEvent): void {
    if (!grip || event.originalEvent.button !== 0) return;
    event.preventDefault(); // The map stays where it is.
    drag = { grip, from: event.point, target: null };
    canvas.style.cursor = 'grabbing';
  }

  function pull({ grip, target }: RouteDrag, place: GuidancePoint): RouteDrag['target'] {
    const route = useTaxiRouteStore.getState();
    const { graph } = route;
    const snapped = graph && routeSnapCandidate(graph, place, grip, route);
    if (!snapped) return target;
    setTaxiRouteHandle(map, { ...snapped, isGrabbed: true });
    if (snapped.nodeId === target?.nodeId) return target;
    const { points, isBlocked } = previewDrag(graph, route, grip, snapped.nodeId);
    setTaxiRoutePreview(map, points, isBlocked);
    return { nodeId: snapped.nodeId, isBlocked };
  }

  function move(event: MapMouseEvent): void {
    if (!drag) {
      hover(event);
      return;
    }
    if (!drag.target && event.point.dist(drag.from) < DRAG_PX) return;
    setTaxiRouteDimmed(map, true);
    const { lng: longitude, lat: latitude } = event.lngLat;
    drag.target = pull(drag, { longitude, latitude });
  }

  function endDrag(): void {
    drag = null;
    grip = null;
    setTaxiRoutePreview(map, null);
    setTaxiRouteHandle(map, null);
    setTaxiRouteDimmed(map, false);
    canvas.style.cursor = '';
  }

  function release(): void {
    if (!drag) return;
    const { grip, target } = drag;
    endDrag();
    if (!target || target.isBlocked) return;
    const { replaceNetworkNode, insertViaNode } = useTaxiRouteStore.getState();
    (grip.kind === 'anchor' ? replaceNetworkNode : insertViaNode)(grip.index, target.nodeId);
  }

  function click(event: MapMouseEvent): void {
    const route = useTaxiRouteStore.getState();
    const { clickModeEnabled, graph, addNetworkNode, addWaypoint } = route;
    const isTaken = event.defaultPrevented || event.originalEvent.detail > 1;
    const isOnAnchor = () => findRouteGrip(map, event.point, route)?.kind === 'anchor';
    if (!clickModeEnabled || isTaken || drag || isOnAnchor()) return;
    const { lng, lat } = event.lngLat;
    if (isFreehand(route) || !graph) {
      addWaypoint(lng, lat);
      return;
    }
    // A route to a runway is led elsewhere by dragging it, and no stray click cuts it.
    if (route.selectedRunway && route.networkNodeIds.length > 0) return;
    // Not the nearest node: on a long taxiway that may be one of the runway beside it.
    const taxiway = nearestTaxiEdgePoint(graph, lng, lat);
    if (!taxiway) return;
    const { longitude, latitude, nodeId } = taxiway;
    const distancePx = map.project([longitude, latitude]).dist(event.point);
    if (distancePx < CLICK_REACH_PX) addNetworkNode(nodeId);
  }

  /** Takes an anchor between the ends away, before the map would zoom in. */
  function doubleClick(event: MouseEvent): void {
    const route = useTaxiRouteStore.getState();
    const { x, y } = pointIn(container, event);
    const pointer = new Point(x, y);
    const found = findRouteGrip(map, pointer, route);
    const isVia = found && found.index > 0 && found.index < route.clickedNodeIds.length - 1;
    if (found?.kind !== 'anchor' || !isVia) return;
    event.preventDefault();
    event.stopPropagation();
    route.removeViaNode(found.index);
  }

  map.on('mousemove', move);
  map.on('mousedown', press);
  map.on('click', click);
  // The pilot may let go beside the map.
  window.addEventListener('mouseup', release);
  container.addEventListener('dblclick', doubleClick, { capture: true });
  const stopWatching = useTaxiRouteStore.subscribe(({ clickedNodeIds }, previous) => {
    // What the pointer holds is no longer what it was.
    if (clickedNodeIds !== previous.clickedNodeIds && (drag || grip)) endDrag();
  });
  return () => {
    map.off('mousemove', move);
    map.off('mousedown', press);
    map.off('click', click);
    window.removeEventListener('mouseup', release);
    container.removeEventListener('dblclick', doubleClick, { capture: true });
    stopWatching();
    if (drag || grip) endDrag();
  };
}
