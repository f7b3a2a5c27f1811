import { z } from 'zod';
import { isMapOverlay, type MapOverlayId, overlays } from './overlays';

export type OverlaySwitches = Record<MapOverlayId, boolean>;

/** `setVatsimEnabled` for `vatsimEnabled`, and so on. */
type OverlaySetters = {
  [Id in MapOverlayId as `set${Capitalize<Id>}`]: (on: boolean) => void;
};

const rows = overlays.flatMap(({ id, ...row }) => (isMapOverlay(id) ? [{ ...row, id }] : []));

export const FIRST_OVERLAY_SWITCHES = Object.fromEntries(
  rows.map(({ id, isOnAtFirst = false }) => [id, isOnAtFirst]),
) as OverlaySwitches;

/** The switches that last from one start to the next, with the check of a stored one. */
export const keptOverlaySwitches: { [Id in MapOverlayId]?: z.ZodType<boolean> } =
  Object.fromEntries(rows.filter(({ isKept }) => isKept).map(({ id }) => [id, z.boolean()]));

/** The switches that last as long as the window. */
export const passingOverlayIds: readonly MapOverlayId[] = rows
  .filter(({ isKept }) => !isKept)
  .map(({ id }) => id);

/** What changes as one is switched: of the online networks, one is on at a time. */
function switchOverlay(id: MapOverlayId, on: boolean): Partial<OverlaySwitches> {
  const networks = rows.filter(({ isNetwork }) => isNetwork).map((network) => network.id);
  const others = on && networks.includes(id) ? networks : [];
  return { ...Object.fromEntries(others.map((other) => [other, false])), [id]: on };
}

export const createOverlaySetters = (
  set: (changes: Partial<OverlaySwitches>) => void,
): OverlaySetters & { setOverlay: (id: MapOverlayId, on: boolean) => void } => {
  const setOverlay = (id: MapOverlayId, on: boolean) => set(switchOverlay(id, on));
  const setters = rows.map(({ id }) => [
    `set${id.charAt(0).toUpperCase()}${id.slice(1)}`,
    (on: boolean) => setOverlay(id, on),
  ]);
  return { ...(Object.fromEntries(setters) as OverlaySetters), setOverlay };
};
