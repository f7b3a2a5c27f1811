/*
 * Hides from the toggles that overlays live in two stores, the map store and the graphics
 * settings. Reading and writing are split into two functions that must sort the ids in the same
 * way, or a toggle would show one value and change another.
 */
import { isMapOverlay, type OverlayId } from '@app/stores/overlays';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { type SettingsState, useSettingsStore } from '@app/stores/useSettingsStore';

/** Whether an overlay is switched on, and what its button does. */
export function useOverlaySwitch(id: OverlayId): [isOn: boolean, flip: () => void] {
  const graphics = useSettingsStore((state) => state.graphics);
  // Uses the graphics of this render, so a change in either store gives a fresh answer.
  const isOn = useMapStore((map) => isOverlayOn(id, map, graphics));
  return [isOn, () => switchOverlay(id, !isOn)];
}

function isOverlayOn(id: OverlayId, map: MapState, graphics: SettingsState['graphics']): boolean {
  if (isMapOverlay(id)) return map[id];
  if (id === 'natTracks') return map.navVisibility.natTracks;
  // 'auto' counts as on, and a flip never brings it back.
  if (id === 'airfieldLights') return graphics.airfieldLights !== 'off';
  return graphics[id];
}

function switchOverlay(id: OverlayId, on: boolean): void {
  // Runs on a press and not in a render, so it takes the stores' current state without
  // subscribing.
  const map = useMapStore.getState();
  const { updateGraphicsSettings } = useSettingsStore.getState();
  if (isMapOverlay(id)) map.setOverlay(id, on);
  else if (id === 'natTracks') map.setNavVisibility({ natTracks: on });
  else if (id === 'airfieldLights') updateGraphicsSettings({ airfieldLights: on ? 'on' : 'off' });
  else updateGraphicsSettings({ [id]: on });
}
