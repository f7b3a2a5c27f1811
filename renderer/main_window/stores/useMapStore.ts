/*
 * Holds the shared state of the map view in one Zustand store, made of a kept part and a passing
 * part. The kept part is described by `keptMapState` and `keptOverlaySwitches`, whose fields are
 * handed to `persistOptions` along with the migrations; the passing part, such as zoom, bearing
 * and hover, begins anew at each start. The same schema gives the kept fields their first values,
 * by parsing an empty object. A new kept field therefore needs a fallback in its schema, or
 * creating the store would throw.
 */
import { AIRCRAFT_CLASSES, type AircraftClass } from '@common/settings/aircraftClasses';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { type AirportFilters, airportFilters, DEFAULT_AIRPORT_FILTERS } from './airportFilters';
import type { ContextMenuPoint } from './contextMenuPoint';
import {
  DEFAULT_LAYER_VISIBILITY,
  DEFAULT_NAV_VISIBILITY,
  type LayerVisibility,
  layerVisibility,
  type NavToggle,
  type NavVisibility,
  navVisibility,
} from './layerVisibility';
import { MAP_MIGRATIONS, MAP_VERSION } from './mapMigrations';
import type { NavInfo } from './navInfo';
import type { NetworkSelection } from './networkSelection';
import type { AtcStaffing } from './onlineRecords';
import {
  createOverlaySetters,
  FIRST_OVERLAY_SWITCHES,
  keptOverlaySwitches,
  type OverlaySwitches,
} from './overlaySwitches';
import { persistOptions } from './persistence';
import type { ProfileHover } from './profileHover';
import type { RoutePreview } from './routePreview';
import { STORAGE_KEYS } from './storageKeys';

export type { LayerVisibility, NavVisibility } from './layerVisibility';

/** Where a floating card was dragged, in pixels; null while it is at its docked place. */
const cardPosition = z.object({ x: z.number(), y: z.number() }).nullable().catch(null);
/**
 * Includes null already, since the schema is nullable. Its `catch(null)` also sends a card with a
 * broken or absent position back to its docked place.
 */
type CardPosition = z.infer<typeof cardPosition>;

/** What is kept from one start to the next. */
const keptMapState = z.object({
  layerVisibility,
  navVisibility,
  isNightMode: z.boolean().catch(false),
  airportFilters,
  rangeRingsEnabled: z.boolean().catch(false),
  /** Hours of flight that a ring stands for. */
  rangeRingsDuration: z.number().catch(2),
  rangeRingsCategories: z.array(z.enum(AIRCRAFT_CLASSES)).catch([...AIRCRAFT_CLASSES]),
  flightStripPosition: cardPosition,
  landingCardPosition: cardPosition,
  profileStripOpen: z.boolean().catch(true),
  profileStripPosition: cardPosition,
  terrainShadingEnabled: z.boolean().catch(true),
  terrain3dEnabled: z.boolean().catch(true),
  mapTiltEnabled: z.boolean().catch(true),
  /** Draws less while the aircraft flies, and leaves more to the simulator. */
  saveGpuWhileFlying: z.boolean().catch(true),
});

/** The ground under the pointer; not every base map knows it. */
interface CursorElevation {
  /**
   * Tells a base map without elevations apart from one that has no value at this point, where
   * `valueM` alone is null.
   */
  supported: boolean;
  valueM: number | null;
}

/**
 * None of these fields is in the persisted list, so they can change often, as while the map moves,
 * without being stored. A field that should survive a restart belongs in `keptMapState` instead.
 */
interface PassingMapState {
  currentZoom: number;
  /** Degrees. */
  mapBearing: number;
  cursorElevation: CursorElevation;
  navInfo: NavInfo | null;
  networkSelection: NetworkSelection | null;
  atcStaffing: AtcStaffing;
  contextMenuPoint: ContextMenuPoint | null;
  showPlaneTracker: boolean;
  followPlane: boolean;
  routePreview: RoutePreview | null;
  profileHover: ProfileHover | null;
}

interface MapActions {
  /**
   * Takes just the layers to change; the others keep their values.
   */
  setLayerVisibility: (changes: Partial<LayerVisibility>) => void;
  toggleLayer: (layer: keyof LayerVisibility) => void;
  setNavVisibility: (changes: Partial<NavVisibility>) => void;
  /**
   * Takes `NavToggle`, not every key of `NavVisibility`: `airwaysMode` holds text such as 'off',
   * which a negation would turn into the boolean false.
   */
  toggleNavLayer: (layer: NavToggle) => void;
  setAirwaysMode: (mode: string) => void;
  resetLayerVisibility: () => void;
  setIsNightMode: (on: boolean) => void;
  toggleNightMode: () => void;

  setCurrentZoom: (zoom: number) => void;
  setMapBearing: (bearing: number) => void;
  /**
   * May be called for each move of the pointer, as equal values cause no update.
   */
  setCursorElevation: (elevation: CursorElevation) => void;
  setNavInfo: (info: NavInfo | null) => void;
  setNetworkSelection: (selection: NetworkSelection | null) => void;
  setAtcStaffing: (staffing: AtcStaffing) => void;
  setContextMenuPoint: (point: ContextMenuPoint | null) => void;

  setShowPlaneTracker: (on: boolean) => void;
  setFollowPlane: (on: boolean) => void;

  setAirportFilters: (changes: Partial<AirportFilters>) => void;
  resetAirportFilters: () => void;
  setRangeRingsEnabled: (on: boolean) => void;
  setRangeRingsDuration: (hours: number) => void;
  /**
   * Adds the class if it is absent and removes it if it is present.
   */
  toggleRangeRingsCategory: (aircraftClass: AircraftClass) => void;

  setRoutePreview: (preview: RoutePreview | null) => void;
  setFlightStripPosition: (position: CardPosition | null) => void;
  setLandingCardPosition: (position: CardPosition | null) => void;
  setProfileStripOpen: (open: boolean) => void;
  setProfileStripPosition: (position: CardPosition | null) => void;
  setProfileHover: (hover: ProfileHover | null) => void;

  setTerrainShadingEnabled: (on: boolean) => void;
  setTerrain3dEnabled: (on: boolean) => void;
  setMapTiltEnabled: (on: boolean) => void;
  setSaveGpuWhileFlying: (on: boolean) => void;
}

/**
 * The overlay setters' types come from the function that creates them, so a setter added there
 * appears here without a second declaration.
 */
export type MapState = z.infer<typeof keptMapState> &
  PassingMapState &
  OverlaySwitches &
  MapActions &
  ReturnType<typeof createOverlaySetters>;

/**
 * The annotation makes the compiler demand a first value for each passing field.
 */
const PASSING_STATE: PassingMapState = {
  currentZoom: 2,
  mapBearing: 0,
  cursorElevation: { supported: false, valueM: null },
  navInfo: null,
  networkSelection: null,
  atcStaffing: {},
  contextMenuPoint: null,
  showPlaneTracker: false,
  followPlane: false,
  routePreview: null,
  profileHover: null,
};

/** What the toolbar, the panels, the map's hooks and the assistant share of the map's view. */
export const useMapStore = create<MapState>()(
  persist(
    (set) => ({
      ...keptMapState.parse({}),
      ...PASSING_STATE,
      ...FIRST_OVERLAY_SWITCHES,

      // Zustand merges the top level of the state only. The nested record has to be spread by
      // hand, or a change of one layer would drop all the others.
      setLayerVisibility: (changes) =>
        set(({ layerVisibility }) => ({ layerVisibility: { ...layerVisibility, ...changes } })),
      // Reads the old value inside the updater, so two toggles in a row cancel out instead of both
      // starting from the same value.
      toggleLayer: (layer) =>
        set(({ layerVisibility }) => ({
          layerVisibility: { ...layerVisibility, [layer]: !layerVisibility[layer] },
        })),
      setNavVisibility: (changes) =>
        set(({ navVisibility }) => ({ navVisibility: { ...navVisibility, ...changes } })),
      toggleNavLayer: (layer) =>
        set(({ navVisibility }) => ({
          navVisibility: { ...navVisibility, [layer]: !navVisibility[layer] },
        })),
      // Lives inside `navVisibility`, so it is stored and reset together with the navigation
      // layers.
      setAirwaysMode: (airwaysMode) =>
        set(({ navVisibility }) => ({ navVisibility: { ...navVisibility, airwaysMode } })),
      // Resets both records in one update, so subscribers never see one reset without the other.
      // Night mode, the terrain settings and the range rings stay as they are.
      resetLayerVisibility: () =>
        set({ layerVisibility: DEFAULT_LAYER_VISIBILITY, navVisibility: DEFAULT_NAV_VISIBILITY }),
      setIsNightMode: (isNightMode) => set({ isNightMode }),
      toggleNightMode: () => set(({ isNightMode }) => ({ isNightMode: !isNightMode })),

      setCurrentZoom: (currentZoom) => set({ currentZoom }),
      setMapBearing: (mapBearing) => set({ mapBearing }),
      // Picks out the two known fields, so anything else on the given object stays out of the
      // state.
      setCursorElevation: ({ supported, valueM }) =>
        set((state) => {
          // Compares the values, because callers may pass a new object each time.
          const { cursorElevation: current } = state;
          const isSame = current.supported === supported && current.valueM === valueM;
          // Returning the very same state makes Zustand skip its listeners. With 120 m stored, a
          // second 120 m wakes nobody, while 121 m or null does.
          return isSame ? state : { cursorElevation: { supported, valueM } };
        }),
      setNavInfo: (navInfo) => set({ navInfo }),
      setNetworkSelection: (networkSelection) => set({ networkSelection }),
      setAtcStaffing: (atcStaffing) => set({ atcStaffing }),
      setContextMenuPoint: (contextMenuPoint) => set({ contextMenuPoint }),

      ...createOverlaySetters(set),
      // The map does not go on after an aircraft that nobody sees.
      setShowPlaneTracker: (showPlaneTracker) =>
        set({ showPlaneTracker, ...(!showPlaneTracker && { followPlane: false }) }),
      // Leaves `showPlaneTracker` alone: the link between the two works one way, from hiding the
      // aircraft to ending the following.
      setFollowPlane: (followPlane) => set({ followPlane }),

      // Merged one level deep: a list such as `surfaceTypes` is replaced as a whole, so pass the
      // complete new list.
      setAirportFilters: (changes) =>
        set(({ airportFilters }) => ({ airportFilters: { ...airportFilters, ...changes } })),
      resetAirportFilters: () => set({ airportFilters: DEFAULT_AIRPORT_FILTERS }),
      setRangeRingsEnabled: (rangeRingsEnabled) => set({ rangeRingsEnabled }),
      // In hours, and taken as given, without a check of the range.
      setRangeRingsDuration: (rangeRingsDuration) => set({ rangeRingsDuration }),
      // The order of the list is the order of switching on, not that of `AIRCRAFT_CLASSES`:
      // toggling 'jet' off and on gives turboprop, prop, jet. Removing the last class leaves an
      // empty list, which is valid for the schema. One unknown class, however, makes the schema
      // fall back to all classes.
      toggleRangeRingsCategory: (aircraftClass) =>
        set(({ rangeRingsCategories: shown }) => ({
          rangeRingsCategories: shown.includes(aircraftClass)
            ? shown.filter((one) => one !== aircraftClass)
            : [...shown, aircraftClass],
        })),

      setRoutePreview: (routePreview) => set({ routePreview }),
      // Null puts the card back at its docked place; the same goes for the landing card and the
      // profile strip.
      setFlightStripPosition: (flightStripPosition) => set({ flightStripPosition }),
      setLandingCardPosition: (landingCardPosition) => set({ landingCardPosition }),
      setProfileStripOpen: (profileStripOpen) => set({ profileStripOpen }),
      setProfileStripPosition: (profileStripPosition) => set({ profileStripPosition }),
      // Passing state, unlike the strip's position and whether it is open, which are kept.
      setProfileHover: (profileHover) => set({ profileHover }),

      // This setting and the three after it are kept, and their schemas fall back to true.
      setTerrainShadingEnabled: (terrainShadingEnabled) => set({ terrainShadingEnabled }),
      setTerrain3dEnabled: (terrain3dEnabled) => set({ terrain3dEnabled }),
      setMapTiltEnabled: (mapTiltEnabled) => set({ mapTiltEnabled }),
      setSaveGpuWhileFlying: (saveGpuWhileFlying) => set({ saveGpuWhileFlying }),
    }),
    persistOptions({
      name: STORAGE_KEYS.map,
      version: MAP_VERSION,
      fields: { ...keptMapState.shape, ...keptOverlaySwitches },
      migrations: MAP_MIGRATIONS,
    }),
  ),
);
