/*
 * Builds the flight_launched event out of a launch's outcome and the facts around it, but does not
 * send it. launchEvent puts together one flat object from the outcome, the launcher settings, the
 * pilot's setup and the kind of start. Arguments, aircraft path and livery are reduced to flags,
 * and a weather preset is named only if it is in the shared list.
 */
import {
  DEFAULT_LIVERY,
  DEFAULT_PAYLOAD_LB,
  DEFAULT_TANK_PERCENT,
  type LaunchState,
} from '@app/stores/launch/useLaunchStore';
import type { StartPosition } from '@app/stores/startPosition';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import { WEATHER_PRESETS } from '@common/analytics/valueSets';
import type { ScannedAircraft } from '@common/sim/scannedAircraft';
import type { LaunchOutcome } from './launchOutcome';

type LaunchEvent = AnalyticsEventProperties<'flight_launched'>;

/** The aircraft that come with X-Plane. */
const OWN_AIRCRAFT = /^[^/]*\/Laminar Research\//;
const MAX_ATTEMPTS = 1000;

/**
 * What the outcome does not tell. companionCount holds the companion programs that did start, so
 * with one of three failing it is 2.
 */
interface LaunchFacts {
  aircraft: ScannedAircraft;
  setup: LaunchState;
  start: StartPosition;
  attempt: number;
  companionCount: number;
}

/** What is reported of a launch; the back end drops it without the pilot's consent. */
export function launchEvent(outcome: LaunchOutcome, facts: LaunchFacts): LaunchEvent {
  const { aircraft, start } = facts;
  const { mode, success } = outcome;
  // Details of a success are read only after success has been checked, and fall back to null or
  // false. On success the failure spreads as false, which adds no properties. Custom arguments
  // count only for a cold start, as a running X-Plane does not get them.
  return {
    mode,
    airport: start.airport,
    airport_source: outcome.airport_source,
    attempt: Math.min(facts.attempt, MAX_ATTEMPTS),
    launch_method: (success && outcome.launch_method) || null,
    custom_args: mode === 'cold_start' && hasCustomArgs(),
    connection_recovered: (success && outcome.connection_recovered) || false,
    aircraft_type: aircraft.icao || null,
    helicopter: aircraft.isHelicopter,
    start_type: start.type,
    success,
    ...(!success && outcome.failure),
    companion_apps_launched: facts.companionCount,
    ...setupFacts(facts.setup, aircraft.path),
    start_variant: startVariant(start),
  };
}

function hasCustomArgs(): boolean {
  const { customLaunchArgs, launchEnv } = useSettingsStore.getState().launcher;
  // One entry in either of the two is enough.
  return customLaunchArgs.length + launchEnv.length > 0;
}

function setupFacts(setup: LaunchState, aircraftPath: string) {
  const { mode, preset, custom } = setup.weatherConfig;
  // The custom weather is there in every mode, so its layers are counted only when it is the
  // chosen one; otherwise both counts are 0.
  const isCustom = mode === 'custom';
  // One tank or payload station that differs from its default makes the whole custom, and an empty
  // list counts as unchanged. The const assertion keeps the literal types that the event asks for.
  return {
    weather_mode: mode,
    weather_preset: (mode === 'preset' && WEATHER_PRESETS.find((one) => one === preset)) || null,
    cloud_layers: isCustom ? custom.clouds.length : 0,
    wind_layers: isCustom ? custom.wind.length : 0,
    fuel_custom: setup.tankPercentages.some((percent) => percent !== DEFAULT_TANK_PERCENT),
    payload_custom: setup.payloadWeights.some((weight) => weight !== DEFAULT_PAYLOAD_LB),
    time_mode: setup.useRealWorldTime ? 'real_world' : 'custom',
    cold_and_dark: setup.coldAndDark,
    livery_default: setup.selectedLivery === DEFAULT_LIVERY,
    aircraft_default: OWN_AIRCRAFT.test(aircraftPath),
    aircraft_favorite: setup.favorites.includes(aircraftPath),
  } as const;
}

/**
 * The first match wins, so a helipad with an approach distance is reported as a helipad. A custom
 * start without a mode counts as one on the ground, and an approach distance of 0 as none.
 */
function startVariant(start: StartPosition): LaunchEvent['start_variant'] {
  if (start.type === 'custom') return start.customStartMode ?? 'ground';
  if (start.isHelipad) return 'helipad';
  if (start.approachDistanceNm) return 'approach';
  return start.towType ? `tow_${start.towType}` : 'standard';
}
