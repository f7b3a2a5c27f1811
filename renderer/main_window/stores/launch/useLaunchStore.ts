import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { z } from 'zod';
import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persistOptions } from '../persistence';
import { STORAGE_KEYS } from '../storageKeys';
import { storedList, storedMap } from '../storedValues';
import {
  AIRCRAFT_TYPES,
  type AircraftType,
  aircraftTypeOf,
  ENGINE_CLASSES,
  type EngineClass,
} from './aircraftKinds';
import { fieldElevationFt } from './fieldElevation';
import { type LaunchHistoryEntry, launchHistoryEntry, MAX_HISTORY_ENTRIES } from './launchHistory';
import { LAUNCH_MIGRATIONS, LAUNCH_VERSION } from './launchMigrations';
import {
  type CloudLayer,
  type CustomWeather,
  type LaunchWeatherConfig,
  launchWeatherConfig,
  MAX_CLOUD_LAYERS,
  MAX_WIND_LAYERS,
  type WeatherChoice,
  type WindLayer,
} from './launchWeather';
import { LIVERY_THUMB_WIDTH, snapLiveryThumbWidth } from './liveryThumbs';
import { nextCloudLayer, nextWindLayer } from './nextLayer';
import { ownWeather, weatherOfChoice } from './presetWeather';

export type { LaunchHistoryEntry } from './launchHistory';

/** The livery name of an aircraft's own paint. */
export const DEFAULT_LIVERY = 'Default';
/** What a newly chosen aircraft carries: half its fuel and nobody. */
export const DEFAULT_TANK_PERCENT = 50;
export const DEFAULT_PAYLOAD_LB = 0;

/** What the planner has worked out for the next flight. */
export interface PlannedLoad {
  /** Tells one plan from the next, however often this one is worked out anew. */
  flight: string;
  departureIcao: string;
  aircraftType: string;
  /** A briefing is chosen with its aircraft. */
  isBriefing: boolean;
  /** Null while it is not known. */
  blockFuelLbs: number | null;
}

/** The next flight. */
interface LaunchSetup {
  /** Relative to the X-Plane folder. */
  selectedAircraftPath: string | null;
  /** Null after a start until the installed aircraft are known. */
  selectedAircraft: ScannedAircraft | null;
  /** An aircraft that is to be selected by its name once the installed ones are known. */
  pendingAircraftName: string | null;
  plannedLoad: PlannedLoad | null;
  /** The plan for which an aircraft or its fuel was last chosen: that choice stays. */
  equippedFlight: string | null;
  /** When the pilot picked the planner's aircraft, which outlasts the flight. */
  planPick: number | null;
  /** The pick that was there when an aircraft or its fuel was last chosen: that choice is later. */
  seenPick: number | null;
  selectedLivery: string;
  /** How full each tank is, in the order of the aircraft's tanks. */
  tankPercentages: number[];
  /** The pilot has filled the tanks, so that they don't follow the plan. */
  isFuelChosen: boolean;
  /** Pounds, in the order of the aircraft's payload stations. */
  payloadWeights: number[];
  /** Hours of the local day at the departure. */
  timeOfDay: number;
  /** The flight starts at the real present time, whatever `timeOfDay` says. */
  useRealWorldTime: boolean;
  /** Engines off. */
  coldAndDark: boolean;
  weatherConfig: LaunchWeatherConfig;

  searchQuery: string;
  filterCategory: string;
  filterManufacturer: string;
  filterAircraftType: AircraftType | 'all';
  filterEngineType: EngineClass | 'all';
  showFavoritesOnly: boolean;

  isLaunching: boolean;
  /** What the launch waits for, in words for the pilot. */
  launchStep: string | null;
  /** Why the last launch failed, in words for the pilot. */
  launchError: string | null;
}

/** What stays when a flight is set up anew. */
interface LaunchMemory {
  /** The latest launches, newest first. */
  logbook: LaunchHistoryEntry[];
  lastLiveryByAircraft: Record<string, string>;
  /** By the type filter under which it was chosen, and by its own type. */
  lastAircraftByType: Record<string, string>;
  /** Paths of aircraft. */
  favorites: string[];
  liveryThumbWidth: number;
}

interface LaunchActions {
  selectAircraft: (aircraft: ScannedAircraft | null) => void;
  /** Gives the chosen aircraft its record again, and keeps what was set up for it as far as it fits. */
  hydrateAircraft: (aircraft: ScannedAircraft | null) => void;
  setPendingAircraftName: (name: string | null) => void;
  setSelectedLivery: (name: string) => void;
  setTankPercentage: (index: number, percent: number) => void;
  setAllTanksPercentage: (percent: number) => void;
  setPayloadWeight: (index: number, weightLb: number) => void;
  setTimeOfDay: (hours: number) => void;
  setUseRealWorldTime: (isOn: boolean) => void;
  setColdAndDark: (isOn: boolean) => void;

  setWeatherConfig: (config: LaunchWeatherConfig) => void;
  setWeatherMode: (mode: LaunchWeatherConfig['mode']) => void;
  setWeatherPreset: (choice: WeatherChoice) => void;
  // Each of these makes the weather the pilot's own.
  updateCustomWeather: (changes: Partial<CustomWeather>) => void;
  addCloudLayer: () => void;
  removeCloudLayer: (index: number) => void;
  updateCloudLayer: (index: number, changes: Partial<CloudLayer>) => void;
  addWindLayer: () => void;
  removeWindLayer: (index: number) => void;
  updateWindLayer: (index: number, changes: Partial<WindLayer>) => void;

  setSearchQuery: (text: string) => void;
  setFilterCategory: (category: string) => void;
  setFilterManufacturer: (manufacturer: string) => void;
  /** Also goes back to the aircraft that was last chosen under that filter. */
  setFilterAircraftType: (type: AircraftType | 'all') => void;
  setFilterEngineType: (type: EngineClass | 'all') => void;
  setShowFavoritesOnly: (isOn: boolean) => void;
  toggleFavorite: (path: string) => void;
  setLiveryThumbWidth: (width: number) => void;

  setIsLaunching: (isOn: boolean) => void;
  setLaunchError: (message: string | null) => void;
  addLogbookEntry: (entry: LaunchHistoryEntry) => void;
  removeLogbookEntry: (id: string) => void;
  clearLogbook: () => void;
  resetConfig: () => void;
}

export type LaunchState = LaunchSetup & LaunchMemory & LaunchActions;

const newSetup = (): LaunchSetup => ({
  selectedAircraftPath: null,
  selectedAircraft: null,
  pendingAircraftName: null,
  plannedLoad: null,
  equippedFlight: null,
  planPick: null,
  seenPick: null,
  selectedLivery: DEFAULT_LIVERY,
  tankPercentages: [],
  isFuelChosen: false,
  payloadWeights: [],
  timeOfDay: 12,
  useRealWorldTime: false,
  coldAndDark: false,
  weatherConfig: weatherOfChoice('clear'),
  searchQuery: '',
  filterCategory: 'all',
  filterManufacturer: 'all',
  filterAircraftType: 'all',
  filterEngineType: 'all',
  showFavoritesOnly: false,
  isLaunching: false,
  launchStep: null,
  launchError: null,
});

const NO_AIRCRAFT = {
  selectedAircraftPath: null,
  selectedAircraft: null,
  selectedLivery: DEFAULT_LIVERY,
  tankPercentages: [],
  isFuelChosen: false,
  payloadWeights: [],
};

const fuelOf = ({ tankNames }: ScannedAircraft) => tankNames.map(() => DEFAULT_TANK_PERCENT);
const payloadOf = ({ payloadStations }: ScannedAircraft) =>
  payloadStations.map(() => DEFAULT_PAYLOAD_LB);

/** Whoever chooses an aircraft or its fuel has seen the plan by then, and wants it so. */
export const chosenForPlan = ({ plannedLoad, equippedFlight, planPick }: LaunchSetup) => ({
  equippedFlight: plannedLoad?.flight ?? equippedFlight,
  seenPick: planPick,
});

/** The aircraft's own paint where the wanted one is not installed any more. */
const liveryOf = ({ liveries }: ScannedAircraft, wanted?: string): string =>
  liveries.find(({ name }) => name === wanted)?.name ?? DEFAULT_LIVERY;

const replaced = <Item>(list: readonly Item[], index: number, item: Item): Item[] =>
  list.map((old, place) => (place === index ? item : old));
const merged = <Item extends object>(
  list: readonly Item[],
  index: number,
  changes: Partial<Item>,
): Item[] => list.map((old, place) => (place === index ? { ...old, ...changes } : old));

/** A weather that the pilot has changed is the pilot's own. */
function changeWeather(
  { weatherConfig }: LaunchSetup,
  change: (own: CustomWeather, fieldFt: number) => Partial<CustomWeather>,
): Pick<LaunchSetup, 'weatherConfig'> {
  const fieldFt = fieldElevationFt();
  const own = ownWeather(weatherConfig, fieldFt);
  const custom = { ...own, ...change(own, fieldFt) };
  return { weatherConfig: { ...weatherConfig, mode: 'custom', custom } };
}

/** What the pilot has chosen for the next flight, and for earlier ones. */
export const useLaunchStore = create<LaunchState>()(
  persist(
    (set) => ({
      ...newSetup(),
      logbook: [],
      lastLiveryByAircraft: {},
      lastAircraftByType: {},
      favorites: [],
      liveryThumbWidth: LIVERY_THUMB_WIDTH.default,

      selectAircraft: (aircraft) =>
        set((state) => {
          if (!aircraft) return NO_AIRCRAFT;
          const { path } = aircraft;
          return {
            selectedAircraftPath: path,
            selectedAircraft: aircraft,
            selectedLivery: liveryOf(aircraft, state.lastLiveryByAircraft[path]),
            tankPercentages: fuelOf(aircraft),
            isFuelChosen: false,
            payloadWeights: payloadOf(aircraft),
            ...chosenForPlan(state),
            lastAircraftByType: {
              ...state.lastAircraftByType,
              [state.filterAircraftType]: path,
              [aircraftTypeOf(aircraft)]: path,
            },
            launchError: null,
          };
        }),
      hydrateAircraft: (aircraft) =>
        set(({ selectedLivery, tankPercentages, payloadWeights }) => {
          if (!aircraft) return NO_AIRCRAFT;
          const { tankNames, payloadStations } = aircraft;
          return {
            selectedAircraft: aircraft,
            selectedLivery: liveryOf(aircraft, selectedLivery),
            tankPercentages:
              tankPercentages.length === tankNames.length ? tankPercentages : fuelOf(aircraft),
            payloadWeights:
              payloadWeights.length === payloadStations.length
                ? payloadWeights
                : payloadOf(aircraft),
          };
        }),
      setPendingAircraftName: (pendingAircraftName) => set({ pendingAircraftName }),
      setSelectedLivery: (selectedLivery) =>
        set(({ selectedAircraftPath: path, lastLiveryByAircraft }) => ({
          selectedLivery,
          ...(path && {
            lastLiveryByAircraft: { ...lastLiveryByAircraft, [path]: selectedLivery },
          }),
        })),
      setTankPercentage: (index, percent) =>
        set((state) => ({
          tankPercentages: replaced(state.tankPercentages, index, percent),
          isFuelChosen: true,
          ...chosenForPlan(state),
        })),
      setAllTanksPercentage: (percent) =>
        set((state) => ({
          tankPercentages: state.tankPercentages.map(() => percent),
          isFuelChosen: true,
          ...chosenForPlan(state),
        })),
      setPayloadWeight: (index, weightLb) =>
        set(({ payloadWeights }) => ({
          payloadWeights: replaced(payloadWeights, index, weightLb),
        })),
      setTimeOfDay: (timeOfDay) => set({ timeOfDay }),
      setUseRealWorldTime: (useRealWorldTime) => set({ useRealWorldTime }),
      setColdAndDark: (coldAndDark) => set({ coldAndDark }),

      setWeatherConfig: (weatherConfig) => set({ weatherConfig }),
      setWeatherMode: (mode) =>
        set(({ weatherConfig }) => ({ weatherConfig: { ...weatherConfig, mode } })),
      setWeatherPreset: (choice) => set({ weatherConfig: weatherOfChoice(choice) }),
      updateCustomWeather: (changes) => set((state) => changeWeather(state, () => changes)),
      addCloudLayer: () =>
        set((state) => {
          if (state.weatherConfig.custom.clouds.length >= MAX_CLOUD_LAYERS) return state;
          return changeWeather(state, ({ clouds }, fieldFt) => ({
            clouds: [...clouds, nextCloudLayer(clouds, fieldFt)],
          }));
        }),
      removeCloudLayer: (index) =>
        set((state) =>
          changeWeather(state, ({ clouds }) => ({ clouds: clouds.toSpliced(index, 1) })),
        ),
      updateCloudLayer: (index, changes) =>
        set((state) =>
          changeWeather(state, ({ clouds }) => ({ clouds: merged(clouds, index, changes) })),
        ),
      addWindLayer: () =>
        set((state) => {
          if (state.weatherConfig.custom.wind.length >= MAX_WIND_LAYERS) return state;
          return changeWeather(state, ({ wind }, fieldFt) => ({
            wind: [...wind, nextWindLayer(wind, fieldFt)],
          }));
        }),
      removeWindLayer: (index) =>
        set((state) => changeWeather(state, ({ wind }) => ({ wind: wind.toSpliced(index, 1) }))),
      updateWindLayer: (index, changes) =>
        set((state) =>
          changeWeather(state, ({ wind }) => ({ wind: merged(wind, index, changes) })),
        ),

      setSearchQuery: (searchQuery) => set({ searchQuery }),
      setFilterCategory: (filterCategory) => set({ filterCategory }),
      setFilterManufacturer: (filterManufacturer) => set({ filterManufacturer }),
      setFilterAircraftType: (filterAircraftType) =>
        set(({ lastAircraftByType, lastLiveryByAircraft, selectedAircraftPath }) => {
          const path = lastAircraftByType[filterAircraftType];
          if (!path || path === selectedAircraftPath) return { filterAircraftType };
          // What was loaded into the other aircraft is nothing for this one.
          return {
            ...NO_AIRCRAFT,
            filterAircraftType,
            selectedAircraftPath: path,
            selectedLivery: lastLiveryByAircraft[path] ?? DEFAULT_LIVERY,
          };
        }),
      setFilterEngineType: (filterEngineType) => set({ filterEngineType }),
      setShowFavoritesOnly: (showFavoritesOnly) => set({ showFavoritesOnly }),
      toggleFavorite: (path) =>
        set(({ favorites }) => ({
          favorites: favorites.includes(path)
            ? favorites.filter((favorite) => favorite !== path)
            : [...favorites, path],
        })),
      setLiveryThumbWidth: (width) => set({ liveryThumbWidth: snapLiveryThumbWidth(width) }),

      setIsLaunching: (isLaunching) => set({ isLaunching }),
      setLaunchError: (launchError) => set({ launchError }),
      addLogbookEntry: (entry) =>
        set(({ logbook }) => ({ logbook: [entry, ...logbook].slice(0, MAX_HISTORY_ENTRIES) })),
      removeLogbookEntry: (id) =>
        set(({ logbook }) => ({ logbook: logbook.filter((entry) => entry.id !== id) })),
      clearLogbook: () => set({ logbook: [] }),
      resetConfig: () => set(newSetup()),
    }),
    persistOptions({
      name: STORAGE_KEYS.launch,
      version: LAUNCH_VERSION,
      migrations: LAUNCH_MIGRATIONS,
      fields: {
        selectedAircraftPath: z.string().nullable(),
        equippedFlight: z.string().nullable(),
        seenPick: z.number().nullable(),
        selectedLivery: z.string(),
        tankPercentages: z.array(z.number()),
        isFuelChosen: z.boolean(),
        payloadWeights: z.array(z.number()),
        timeOfDay: z.number().min(0).max(24),
        useRealWorldTime: z.boolean(),
        coldAndDark: z.boolean(),
        weatherConfig: launchWeatherConfig,
        searchQuery: z.string(),
        filterCategory: z.string(),
        filterManufacturer: z.string(),
        filterAircraftType: z.enum(['all', ...AIRCRAFT_TYPES]),
        filterEngineType: z.enum(['all', ...ENGINE_CLASSES]),
        showFavoritesOnly: z.boolean(),
        logbook: storedList(launchHistoryEntry),
        lastLiveryByAircraft: storedMap(z.string()),
        lastAircraftByType: storedMap(z.string()),
        favorites: storedList(z.string()),
        liveryThumbWidth: z.number().transform(snapLiveryThumbWidth),
      },
    }),
  ),
);
