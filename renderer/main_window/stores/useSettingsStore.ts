import type { DesktopSettings } from '@common/app/desktopSettings';
import type { ClockMode, FontSize } from '@common/settings/appearance';
import { DEFAULT_MAP_STYLE_URL } from '@common/settings/mapStyles';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import {
  clampStripOpacity,
  clampStripScale,
  type FlightStripField,
  normalizeStripOrder,
  setStripField,
} from '../settings/flightStripReadouts';
import { applyFontSize, applyZoomLevel, clampZoomLevel } from '../settings/interfaceScale';
import { validateMapStyleUrl } from '../settings/mapStyleUrl';
import {
  type AirportsSettings,
  type AppearanceSettings,
  type AppSettings,
  DEFAULT_SETTINGS,
  type FlightStripSettings,
  type FlightsSettings,
  type FmsExportTarget,
  type GraphicsSettings,
  type LauncherSettings,
  type MapSettings,
  type PlannerSettings,
  type SimbriefSettings,
  type SupportSettings,
  type UserMapStyle,
} from './appSettings';
import { createUuid } from './createUuid';
import { persistOptions } from './persistence';
import { SETTINGS_MIGRATIONS, SETTINGS_VERSION } from './settingsMigrations';
import { STORAGE_KEYS } from './storageKeys';

interface SettingsActions {
  updateMapSettings: (changes: Partial<MapSettings>) => void;
  updateSimbriefSettings: (changes: Partial<SimbriefSettings>) => void;
  updateGraphicsSettings: (changes: Partial<GraphicsSettings>) => void;
  updateLauncherSettings: (changes: Partial<LauncherSettings>) => void;
  updateFlightsSettings: (changes: Partial<FlightsSettings>) => void;
  updatePlannerSettings: (changes: Partial<PlannerSettings>) => void;
  updateSupportSettings: (changes: Partial<SupportSettings>) => void;
  updateDesktopSettings: (changes: Partial<DesktopSettings>) => void;
  updateAirportsSettings: (changes: Partial<AirportsSettings>) => void;
  /** Takes the values as they are; the strip's own setters keep theirs within limits. */
  updateFlightStripSettings: (changes: Partial<FlightStripSettings>) => void;

  /** Ignores a style whose address is of no use or is there already. */
  addUserMapStyle: (style: UserMapStyle) => void;
  removeUserMapStyle: (id: string) => void;

  /** Answers the new target's id. */
  addFmsExportTarget: (target: Omit<FmsExportTarget, 'id'>) => string;
  updateFmsExportTarget: (id: string, changes: Partial<Omit<FmsExportTarget, 'id'>>) => void;
  removeFmsExportTarget: (id: string) => void;

  toggleFavoriteAirport: (icao: string) => void;
  removeFavoriteAirport: (icao: string) => void;
  setHomeAirport: (icao: string | null) => void;

  setFontSize: (size: FontSize) => void;
  setZoomLevel: (level: number) => void;
  setDebugOverlay: (shown: boolean) => void;
  setClockMode: (mode: ClockMode) => void;

  setFlightStripScale: (scale: number) => void;
  setFlightStripOpacity: (opacity: number) => void;
  toggleFlightStripLock: () => void;
  /** Keeps at least one readout on. */
  setFlightStripField: (field: FlightStripField, on: boolean) => void;
  setFlightStripOrder: (order: readonly string[]) => void;

  resetToDefaults: () => void;
}

export type SettingsState = AppSettings & SettingsActions;

/** The pilot's preferences. Windows of one installation share them through the browser's storage. */
export const useSettingsStore = create<SettingsState>()(
  persist(
    (set) => {
      const change =
        <Slice extends keyof AppSettings>(slice: Slice) =>
        (changes: Partial<AppSettings[Slice]>) =>
          set((state) => ({ [slice]: { ...state[slice], ...changes } }));
      const changeAppearance: (changes: Partial<AppearanceSettings>) => void = change('appearance');
      const changeStrip: (changes: Partial<FlightStripSettings>) => void = change('flightStrip');

      const changeExportTargets = (edit: (targets: FmsExportTarget[]) => FmsExportTarget[]) =>
        set(({ simbrief }) => ({
          simbrief: { ...simbrief, fmsExportTargets: edit(simbrief.fmsExportTargets) },
        }));

      return {
        ...DEFAULT_SETTINGS,

        updateMapSettings: change('map'),
        updateSimbriefSettings: change('simbrief'),
        updateGraphicsSettings: change('graphics'),
        updateLauncherSettings: change('launcher'),
        updateFlightsSettings: change('flights'),
        updatePlannerSettings: change('planner'),
        updateSupportSettings: change('support'),
        updateDesktopSettings: change('desktop'),
        updateAirportsSettings: change('airports'),
        updateFlightStripSettings: changeStrip,

        addUserMapStyle: (style) =>
          set((state) => {
            const { map } = state;
            const isKnown = map.userMapStyles.some(({ url }) => url === style.url);
            if (isKnown || validateMapStyleUrl(style.url) !== null) return state;
            return { map: { ...map, userMapStyles: [...map.userMapStyles, style] } };
          }),
        removeUserMapStyle: (id) =>
          set((state) => {
            const { map } = state;
            const removed = map.userMapStyles.find((style) => style.id === id);
            if (!removed) return state;
            return {
              map: {
                ...map,
                userMapStyles: map.userMapStyles.filter((style) => style !== removed),
                mapStyleUrl:
                  map.mapStyleUrl === removed.url ? DEFAULT_MAP_STYLE_URL : map.mapStyleUrl,
              },
            };
          }),

        addFmsExportTarget: (target) => {
          const id = createUuid();
          changeExportTargets((targets) => [...targets, { ...target, id }]);
          return id;
        },
        updateFmsExportTarget: (id, changes) =>
          changeExportTargets((targets) =>
            targets.map((target) => (target.id === id ? { ...target, ...changes } : target)),
          ),
        removeFmsExportTarget: (id) =>
          changeExportTargets((targets) => targets.filter((target) => target.id !== id)),

        toggleFavoriteAirport: (icao) =>
          set(({ airports }) => {
            const code = icao.toUpperCase();
            const others = airports.favoriteIcaos.filter((favorite) => favorite !== code);
            const wasFavorite = others.length < airports.favoriteIcaos.length;
            return {
              airports: { ...airports, favoriteIcaos: wasFavorite ? others : [...others, code] },
            };
          }),
        removeFavoriteAirport: (icao) =>
          set((state) => {
            const { airports } = state;
            const code = icao.toUpperCase();
            if (!airports.favoriteIcaos.includes(code)) return state;
            const favoriteIcaos = airports.favoriteIcaos.filter((favorite) => favorite !== code);
            return { airports: { ...airports, favoriteIcaos } };
          }),
        setHomeAirport: (icao) => change('airports')({ homeIcao: icao?.toUpperCase() || null }),

        setFontSize: (fontSize) => {
          applyFontSize(fontSize);
          changeAppearance({ fontSize });
        },
        setZoomLevel: (level) => {
          const zoomLevel = clampZoomLevel(level);
          applyZoomLevel(zoomLevel);
          changeAppearance({ zoomLevel });
        },
        setDebugOverlay: (debugOverlay) => changeAppearance({ debugOverlay }),
        setClockMode: (clockMode) => changeAppearance({ clockMode }),

        setFlightStripScale: (scale) => changeStrip({ scale: clampStripScale(scale) }),
        setFlightStripOpacity: (opacity) => changeStrip({ opacity: clampStripOpacity(opacity) }),
        toggleFlightStripLock: () =>
          set(({ flightStrip }) => ({
            flightStrip: { ...flightStrip, locked: !flightStrip.locked },
          })),
        setFlightStripField: (field, on) =>
          set(({ flightStrip }) => ({
            flightStrip: { ...flightStrip, fields: setStripField(flightStrip.fields, field, on) },
          })),
        setFlightStripOrder: (order) => changeStrip({ order: normalizeStripOrder(order) }),

        resetToDefaults: () => {
          applyFontSize(DEFAULT_SETTINGS.appearance.fontSize);
          applyZoomLevel(DEFAULT_SETTINGS.appearance.zoomLevel);
          set(DEFAULT_SETTINGS);
        },
      };
    },
    persistOptions({
      name: STORAGE_KEYS.settings,
      version: SETTINGS_VERSION,
      fields: Object.keys(DEFAULT_SETTINGS) as (keyof AppSettings)[],
      migrations: SETTINGS_MIGRATIONS,
      onRestored: ({ appearance }) => {
        applyFontSize(appearance.fontSize);
        applyZoomLevel(appearance.zoomLevel);
      },
    }),
  ),
);

/** For a page to call once as it loads. */
export function applyStoredFontSize(): void {
  applyFontSize(useSettingsStore.getState().appearance.fontSize);
}
