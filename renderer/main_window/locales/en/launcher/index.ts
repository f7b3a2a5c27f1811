/*
 * English text for setting up a flight and starting X-Plane, or changing the flight in a running
 * one. Four larger groups live in their own modules and are nested here under their import names,
 * so renaming an import also changes the key path. The waiting texts follow the start: companion
 * programs, a delay, X-Plane itself, then the loading of the flight, and a separate group of
 * messages explains why a start failed.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * The API errors differ by what holds the port: an unidentified program, a program known by name,
 * or another X-Plane process, and just the named case takes {{name}} as well as {{port}}.
 * Likewise, the two refusals by Windows depend on whether Corvane already runs as administrator,
 * since advising that again would not help. The sun countdowns take hours and minutes apart, so 95
 * minutes must arrive as h 1 and m 35 to read "1h 35m until sunset". Weights such as {{amount}}
 * and {{max}} need their unit in the value, because the text adds none.
 */
export const launcher = {
  title: 'Flight Setup',
  launch: 'Launch X-Plane',
  launching: 'Launching...',
  changeFlight: 'Change Flight',
  changingFlight: 'Changing...',
  waiting: {
    companion: 'Starting {{name}}',
    delay: 'Giving {{names}} {{seconds}} s before X-Plane',
    start: 'Waiting for X-Plane to start',
    flight: 'Waiting for X-Plane to load the flight. This can take some minutes.',
  },
  givenUp: 'Launch cancelled',
  givenUpLate: 'Corvane no longer waits for X-Plane. The flight may start all the same.',
  xplaneRunning: 'X-Plane is running. The flight will be changed through the API.',
  selectDeparture: 'Select a departure on the map',
  selectAircraft: 'Select an aircraft',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Saved for X-Plane {{version}}',
  weightFuelLabel: 'Weight & Fuel',
  spawnErrorMissing:
    'X-Plane executable not found at the configured path. Check the X-Plane install path in Settings.',
  spawnErrorGeneric: 'Failed to launch X-Plane. See the log for details (Settings > X-Plane logs).',
  spawnErrorNeedsAdmin:
    'Windows refused to start X-Plane. It may need administrator rights, or antivirus may be blocking it. Try running Corvane as administrator.',
  spawnErrorAccessBlocked:
    "Windows refused to start X-Plane even though Corvane is already running as administrator, so this is not a permissions problem. Antivirus or Controlled Folder Access is most likely blocking it. Allow X-Plane's folder and try again.",
  spawnErrorNotAllowed:
    "The system refused to start X-Plane. Check that you may run the program in X-Plane's folder.",
  spawnErrorStarting:
    'X-Plane is still starting. Wait until it has loaded, then change the flight here.',
  spawnErrorMaybeLoading: 'If X-Plane is still loading, wait until it has loaded. If not:',
  spawnErrorApiUnreachable:
    'X-Plane is running, but Corvane cannot reach it on port {{port}}. Another program took that port when X-Plane started, and X-Plane will not retry until it is restarted. Close that program, then restart X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane is running, but Corvane cannot reach it on port {{port}}. {{name}} is using that port, so X-Plane started without its web API and will not retry until it is restarted. Close {{name}}, then restart X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane is running, but Corvane cannot reach it on port {{port}}. Another X-Plane process is holding that port, or X-Plane is set to refuse incoming traffic. End any extra X-Plane process, check Settings → Network in X-Plane, then restart X-Plane.',
  spawnErrorXPlaneTooOld: 'Corvane needs X-Plane 12.4 or newer.',
  spawnErrorPathNotConfigured:
    'No X-Plane install path is configured. Set it in Settings > X-Plane.',
  spawnErrorInvalidConfig:
    'The flight configuration is incomplete. Pick an aircraft and a departure, then try again.',
  changeFlightRejected: 'X-Plane did not accept the flight: {{message}}',
  changeFlightConnectionLost:
    'Lost the connection to X-Plane while it was loading the flight ({{reason}}). Check X-Plane: the flight may have loaded anyway.',
  aircraft,
  liveries: {
    title: 'Liveries',
    default: 'Default',
    previousLivery: 'Previous livery',
    nextLivery: 'Next livery',
    thumbnailSize: 'Thumbnail size',
  },
  specs: {
    emptyWeight: 'Empty',
  },
  config: {
    takeoffWeight: 'Takeoff weight',
    ofMtow: 'of {{max}} max',
    maxHint: 'Maximum takeoff weight (MTOW): the heaviest the aircraft may be when it takes off',
    overweight: '{{amount}} over the maximum',
    spare: '{{amount}} spare',
    emptyHint: 'The aircraft itself, with no fuel, people or cargo',
    payloadHint: 'Pilot, passengers and cargo',
    fuel: 'Fuel',
    fuelHint: 'Fuel in the tanks at engine start',
    startState: 'Start State',
    startStateInFlight: 'In the air the engines run. Cold & Dark holds for starts on the ground.',
    loadedByXPlane:
      'X-Plane loads this aircraft by itself: its file does not say which tanks the fuel is in.',
    livery: 'Livery',
    departure: 'Departure',
    conditions: 'Conditions',
  },
  startState: {
    ready: 'Ready',
    cold: 'Cold & Dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m until sunset',
    untilSunrise: '{{h}}h {{m}}m until sunrise',
  },
  time: {
    live: 'Live',
    set: 'Choose time',
    custom: 'Custom',
  },
  timePresets: {
    sunrise: 'Sunrise',
    sunset: 'Sunset',
  },
  weather,
  weatherModal: {
    customTitle: 'Custom weather',
    customHint: 'Clouds, wind and visibility, layer by layer',
  },
  weatherDialog,
  logbook,
} as const;
