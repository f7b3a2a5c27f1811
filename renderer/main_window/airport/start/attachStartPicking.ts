/*
 * Turns pointer events on the stand, helipad and runway-end layers into two outputs: a picked
 * place for onPick and hover details for onStandHover. Moves also set a hover mark on the map
 * feature, while clicks split the feature's properties into a kind and a place. The marked feature
 * is kept in the closure, because its mark has to be cleared by hand when the pointer goes on to
 * another one.
 */
import { onLayerPointer } from '@app/map/layers/onLayerPointer';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { RUNWAY_ENDS } from '../layers/runwayEnds';
import { GATE_RINGS, GATES, HELIPAD_GROUNDS } from '../stands/gates';
import { isDrawingFreehand, useTaxiRouteStore } from '../taxi/useTaxiRouteStore';
import { standHoverInfo } from './standHoverInfo';
import { markPlace, type PlaceFeature } from './startMarks';
import type { StartKind, StartPlace } from './startPlace';
import type { StandHover } from './useStandHoverStore';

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
    // Moves within one feature end here, so marks are written only on a change. The source has to
    // be compared too: stand 1 and runway end 1 share an id.
    if (hovered?.source === place?.source && hovered?.id === place?.id) return;
    if (hovered) markPlace(map, hovered, { hover: false });
    if (place) markPlace(map, place, { hover: true });
    hovered = place;
  }

  const stop = onLayerPointer(map, PLACE_LAYERS, {
    takes: () => !isDrawingFreehand(useTaxiRouteStore.getState()),
    move({ point }, [feature]) {
      if (!feature) return;
      hover({ source: feature.source, id: Number(feature.id) });
      // A runway end has no card, so moving onto one from a stand clears the card.
      onStandHover(feature.source === GATES ? standHoverInfo(point, feature.properties) : null);
    },
    leave() {
      hover(null);
      onStandHover(null);
    },
    click({ originalEvent }, [feature]) {
      if (!feature) return;
      // What surrounds the map doesn't get the click.
      originalEvent.stopPropagation();
      // An empty name counts as missing here, so a nameless stand with feature id 0 is picked as
      // "Gate 0".
      const { kind, ...place } = feature.properties as StartPlace & { kind: StartKind };
      onPick(kind, { ...place, name: place.name || `${KIND_NAMES[kind]} ${feature.id}` });
    },
  });
  return () => {
    stop();
    onStandHover(null);
  };
}
