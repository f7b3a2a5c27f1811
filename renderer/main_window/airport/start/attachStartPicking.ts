import type { StandHover } from '@app/stores/useStandHoverStore';
import type { MapLayerMouseEvent, Map as MapLibreMap } from 'maplibre-gl';
import { RUNWAY_ENDS } from '../layers/runwayEnds';
import { GATE_RINGS, GATES, HELIPAD_GROUNDS } from '../stands/gates';
import { standHoverInfo } from './standHoverInfo';
import { markPlace, type PlaceFeature } from './startMarks';
import type { StartKind, StartPlace } from './startPlace';

interface StartPickingHandlers {
  onPick: (kind: StartKind, place: StartPlace) => void;
  onStandHover: (hover: StandHover | null) => void;
}

const PLACE_LAYERS = [GATE_RINGS, HELIPAD_GROUNDS, RUNWAY_ENDS];

/** What a place is called that has no name of its own. */
const KIND_NAMES: Record<StartKind, string> = {
  stand: 'Gate',
  runwayEnd: 'Runway End',
  helipad: 'Helipad',
};

/** Lets the places of the open airport be pointed at and clicked. Answers how to stop. */
export function attachStartPicking(
  map: MapLibreMap,
  { onPick, onStandHover }: StartPickingHandlers,
): () => void {
  let hovered: PlaceFeature | null = null;

  function hover(place: PlaceFeature | null): void {
    if (hovered?.source === place?.source && hovered?.id === place?.id) return;
    if (hovered) markPlace(map, hovered, { hover: false });
    if (place) markPlace(map, place, { hover: true });
    map.getCanvas().style.cursor = place ? 'pointer' : '';
    hovered = place;
  }

  const enter = (event: MapLayerMouseEvent) => {
    const feature = event.features?.[0];
    if (!feature) return;
    // Names no airport that lies below.
    event.preventDefault();
    hover({ source: feature.source, id: Number(feature.id) });
    onStandHover(feature.source === GATES ? standHoverInfo(event.point, feature.properties) : null);
  };
  const leave = () => {
    hover(null);
    onStandHover(null);
  };

  const pick = (event: MapLayerMouseEvent) => {
    const feature = event.features?.[0];
    if (!feature || event.defaultPrevented) return;
    // Neither what lies below on the map nor what surrounds it gets the click.
    event.preventDefault();
    event.originalEvent.stopPropagation();
    const { kind, ...place } = feature.properties as StartPlace & { kind: StartKind };
    onPick(kind, { ...place, name: place.name || `${KIND_NAMES[kind]} ${feature.id}` });
  };

  const subscriptions = [
    map.on('mousemove', PLACE_LAYERS, enter),
    map.on('mouseleave', PLACE_LAYERS, leave),
    map.on('click', PLACE_LAYERS, pick),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.unsubscribe();
    onStandHover(null);
  };
}
