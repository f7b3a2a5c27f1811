/*
 * Prepares the next flight for an assistant: aircraft, livery, fuel, payload, weather and time,
 * all held in the launch store. Commands that change the setup answer with a summary read back
 * from the store, so the assistant sees what was really set. Fuel and payload need an aircraft
 * that is chosen and whose file names its tanks; the others do not ask for one.
 */
import { chooseAircraft } from '@app/simlink/launch/aircraft/chooseAircraft';
import { isLoadedByXPlane } from '@app/stores/launch/aircraftLoad';
import { DEFAULT_WIND_LAYER } from '@app/stores/launch/launchWeather';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import { sameName } from '@common/text/sameName';
import { chosenAircraft, installedAircraft, matchAircraftByName } from '../aircraft';
import { type AssistantCommands, answer, isRefusal, type Refusal, refuse } from '../commandResult';
import { launchFlight, missingBeforeLaunch } from '../launchFlight';
import { launchSummary } from '../records/nextFlight';
import { assistantStateSnapshot } from '../records/state';

const MOST_AIRCRAFT = 300;
const MOST_LIVERIES = 40;

/**
 * Fetched anew for each use, because a state taken earlier does not show what was changed since.
 */
const setup = () => useLaunchStore.getState();
const answerSetup = () => answer(launchSummary());

export const launchCommands = {
  async list_aircraft({ search = '' }) {
    const installed = await installedAircraft();
    if (isRefusal(installed)) return installed;
    // An empty search is part of every text and so lists all aircraft. `total` counts the matches
    // before the list is cut: of 450 matches, 300 are listed and the total says 450.
    const text = search.toUpperCase();
    const found = installed.filter(({ name, icao, manufacturer }) =>
      [name, icao, manufacturer].some((one) => one.toUpperCase().includes(text)),
    );
    return answer({
      aircraft: found.slice(0, MOST_AIRCRAFT).map((aircraft) => ({
        name: aircraft.name,
        type: aircraft.icao,
        manufacturer: aircraft.manufacturer,
        helicopter: aircraft.isHelicopter,
        liveries: aircraft.liveries.slice(0, MOST_LIVERIES).map(({ name }) => name),
      })),
      total: found.length,
    });
  },

  async choose_aircraft({ name, livery }) {
    const installed = await installedAircraft();
    if (isRefusal(installed)) return installed;
    const aircraft = matchAircraftByName(installed, name);
    if (isRefusal(aircraft)) return aircraft;
    // The result is not needed. This applies the aircraft of a waiting plan first, so that the
    // assistant's choice comes after it and is the one that stands.
    await chosenAircraft();
    chooseAircraft(aircraft);
    if (livery) {
      const { liveries } = aircraft;
      const chosen = liveries.find(
        (one) => sameName(one.name, livery) || sameName(one.displayName, livery),
      );
      // The aircraft stays selected although the livery is unknown, which is why the refusal says
      // so. The dialog is not opened in that case.
      if (!chosen) {
        const names = liveries.slice(0, MOST_LIVERIES).map((one) => one.name);
        return refuse(
          `${aircraft.name} is selected, but it has no livery "${livery}". It has: ${names.join(', ')}.`,
        );
      }
      setup().setSelectedLivery(chosen.name);
    }
    useAppStore.getState().setShowLaunchDialog(true);
    return answerSetup();
  },

  async set_fuel({ percent }) {
    const aircraft = await aircraftToLoad();
    if (isRefusal(aircraft)) return aircraft;
    if (aircraft.tankNames.length === 0) return refuse(`${aircraft.name} has no fuel tanks.`);
    setup().setAllTanksPercentage(percent);
    return answerSetup();
  },

  async set_payload({ weights_lbs: weights }) {
    const aircraft = await aircraftToLoad();
    if (isRefusal(aircraft)) return aircraft;
    const { name, payloadStations: stations } = aircraft;
    if (stations.length === 0) return refuse(`${name} has no payload stations.`);
    // Weights go to stations by position, so their numbers must agree, or a weight could land on
    // the wrong station or be missing.
    if (weights.length !== stations.length) {
      return refuse(`This aircraft has ${stations.length} payload stations; give one weight each.`);
    }
    // All weights are checked before the first is stored, so a refusal leaves the payload as it
    // was. With limits of 400 and 200 lbs, the weights 300 and 250 are refused for the second
    // station.
    const full = stations.find(({ maxWeight }, station) => (weights[station] ?? 0) > maxWeight);
    if (full) return refuse(`${full.name} holds at most ${full.maxWeight} lbs.`);
    for (const [station, weight] of weights.entries()) setup().setPayloadWeight(station, weight);
    return answerSetup();
  },

  set_weather({ preset }) {
    setup().setWeatherPreset(preset);
    return answerSetup();
  },

  set_custom_weather({ wind, ...changes }) {
    // Equal heights are refused too: a layer from 3000 to 3000 ft has no thickness.
    if (changes.clouds?.some(({ base_ft, tops_ft }) => tops_ft <= base_ft)) {
      return refuse('A cloud layer needs its tops above its base.');
    }
    // A wind layer may be given in part, and the default layer fills in the rest. When no wind is
    // given, the key is left out altogether, so that no undefined value is handed to the store in
    // its place.
    setup().updateCustomWeather({
      ...changes,
      ...(wind && { wind: wind.map((layer) => ({ ...DEFAULT_WIND_LAYER, ...layer })) }),
    });
    return answer({ ...launchSummary(), custom_weather: setup().weatherConfig.custom });
  },

  set_time({ hour, use_real_time }) {
    if (hour === undefined && use_real_time === undefined) {
      return refuse('Give hour or use_real_time.');
    }
    if (hour !== undefined) setup().setTimeOfDay(hour);
    // Giving just an hour also turns real time off, as it would otherwise compete with that hour:
    // `hour: 14` alone stores 14 and sets real time to false.
    setup().setUseRealWorldTime(use_real_time ?? false);
    return answerSetup();
  },

  set_cold_and_dark({ enabled }) {
    setup().setColdAndDark(enabled);
    return answerSetup();
  },

  async show_launch_dialog() {
    // Awaited first, so that an aircraft known only by its path, or one that a new plan calls for,
    // is in the store before the answer tells what is still missing.
    await chosenAircraft();
    useAppStore.getState().setShowLaunchDialog(true);
    return answer({ ...assistantStateSnapshot(), still_missing: missingBeforeLaunch() });
  },

  launch_flight: launchFlight,
} satisfies Partial<AssistantCommands>;

/**
 * The chosen aircraft if its fuel and payload can be set here, otherwise the reason why not. One
 * that X-Plane loads by itself is refused before any tank or station is looked at.
 */
async function aircraftToLoad(): Promise<ScannedAircraft | Refusal> {
  const aircraft = await chosenAircraft();
  if (!aircraft) return refuse('Choose an aircraft first.');
  if (!isLoadedByXPlane(aircraft)) return aircraft;
  return refuse(`The file of ${aircraft.name} names no tanks, so X-Plane loads it by itself.`);
}
