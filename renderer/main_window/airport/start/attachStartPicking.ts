import type { StandHover } from '@app/stores/useStandHoverStore';
import type { MapGeoJSONFeature, MapLayerMouseEvent, Map as MapLibreMap } from 'maplibre-gl';
import { RUNWAY_ENDS } from '../layers/runwayEnds';
import { GATE_RINGS, HELIPAD_GROUNDS } from '../stands/gates';
import { standHoverInfo } from './standHoverInfo';
import { markPlace, type PlaceFeature } from './startMarks';
import type { StartKind, StartPlace } from './startPlace';

interface StartPickingHandlers {
  onPick: (kind: StartKind, place: StartPlace) => void;
  onStandHover: (hover: StandHover | null) => void;
}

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

  function hover(feature: MapGeoJSONFeature | undefined): void {
    if (hovered) markPlace(map, hovered, { hover: false });
    hovered = feature ? { source: feature.source, id: Number(feature.id) } : null;
    if (hovered) markPlace(map, hovered, { hover: true });
    map.getCanvas().style.cursor = hovered ? 'pointer' : '';
  }

  const enterStand = ({ point, features }: MapLayerMouseEvent) => {
    const stand = features?.[0];
    if (!stand) return;
    if (stand.id !== hovered?.id) hover(stand);
    onStandHover(standHoverInfo(point, stand.properties));
  };
  const leaveStand = () => {
    hover(undefined);
    onStandHover(null);
  };
  const enterRunwayEnd = ({ features }: MapLayerMouseEvent) => hover(features?.[0]);
  const leaveRunwayEnd = () => hover(undefined);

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
    map.on('mousemove', GATE_RINGS, enterStand),
    map.on('mouseleave', GATE_RINGS, leaveStand),
    map.on('mouseenter', HELIPAD_GROUNDS, enterStand),
    map.on('mouseleave', HELIPAD_GROUNDS, leaveStand),
    map.on('mouseenter', RUNWAY_ENDS, enterRunwayEnd),
    map.on('mouseleave', RUNWAY_ENDS, leaveRunwayEnd),
    map.on('click', [GATE_RINGS, HELIPAD_GROUNDS, RUNWAY_ENDS], pick),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.unsubscribe();
    onStandHover(null);
  };
}
