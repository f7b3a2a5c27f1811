/*
 * Assembles the launcher's pirate wording into a single tree. Larger branches come from sibling
 * modules and are mounted by shorthand, so each imported name is also the lookup key: renaming an
 * export here moves every text below it. The remaining texts are written inline, among them
 * `weatherModal`, a separate branch from the imported `weatherDialog`.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * The `{{...}}` names are filled in at lookup and must stay spelled as the caller passes them.
 * With h = 2 and m = 5, `untilSunset` reads "2h 5m until sunset"; the template adds no zero
 * padding. The `spawnError...` texts tell apart causes with different remedies: the admin one
 * suggests raising rights, while the access-blocked one rules that out because Corvane already has
 * them. `spawnErrorMaybeLoading` ends in "If not:" and so needs another message after it. The
 * minimum version, 12.4, is literal text here, so a changed requirement means editing this string
 * too.
 */
export const launcher = {
  title: "Riggin'",
  launch: 'Set sail in X-Plane',
  launching: "Settin' sail...",
  changeFlight: 'Change Voyage',
  changingFlight: "Changin' voyage...",
  waiting: {
    companion: "Wakin' {{name}}",
    delay: "Givin' {{names}} {{seconds}} s before X-Plane",
    start: "Waitin' fer X-Plane to start",
    flight: "Waitin' fer X-Plane to load the flight. It can take some minutes.",
  },
  givenUp: 'Launch cancelled',
  givenUpLate: 'Corvane waits no more fer X-Plane. The flight may start all the same.',
  xplaneRunning: 'X-Plane be under sail. The flight will be changed through the API.',
  selectDeparture: 'Pick a port to leave on the map',
  selectAircraft: 'Pick yer aircraft',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Saved for X-Plane {{version}}',
  weightFuelLabel: 'Weight & Fuel',
  spawnErrorMissing:
    'Nary an X-Plane executable at the configured path. Check the X-Plane install path in Settings.',
  spawnErrorGeneric:
    'X-Plane failed to set sail. See the log for details (Settings > X-Plane logs).',
  spawnErrorNeedsAdmin:
    "Windows refused to start X-Plane, cap'n. It may need administrator rights, or antivirus may be blocking it. Try running Corvane as administrator.",
  spawnErrorAccessBlocked:
    "Windows refused to start X-Plane though Corvane already sails as administrator, so this be no permissions problem. Antivirus or Controlled Folder Access is most likely blocking it. Allow X-Plane's folder and try again.",
  spawnErrorNotAllowed:
    "The system refused to start X-Plane. Check that ye may run the program in X-Plane's folder.",
  spawnErrorStarting:
    "X-Plane still be hoistin' its sails. Wait until it has loaded, then change the flight here.",
  spawnErrorMaybeLoading: 'If X-Plane is still loading, wait until it has loaded. If not:',
  spawnErrorApiUnreachable:
    'X-Plane be running, but Corvane cannot reach it on port {{port}}. Another program took that port when X-Plane started, and X-Plane will not retry until it is restarted. Close that program, then restart X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane be running, but Corvane cannot reach it on port {{port}}. {{name}} is using that port, so X-Plane started without its web API and will not retry until it is restarted. Close {{name}}, then restart X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane be running, but Corvane cannot reach it on port {{port}}. Another X-Plane process holds that port, or X-Plane is set to refuse incoming traffic. End any extra X-Plane process, check Settings → Network in X-Plane, then restart X-Plane.',
  spawnErrorXPlaneTooOld: 'Ye need X-Plane 12.4 or newer to sail with Corvane.',
  spawnErrorPathNotConfigured:
    'No X-Plane install path be configured. Set it in Settings > X-Plane.',
  spawnErrorInvalidConfig:
    "The riggin' be incomplete. Pick an aircraft and a port to leave, then try again.",
  changeFlightRejected: 'X-Plane did not accept the flight: {{message}}',
  changeFlightConnectionLost:
    'Lost the connection to X-Plane while it was loading the flight ({{reason}}). Check X-Plane: the flight may have loaded anyway.',
  aircraft,
  liveries: {
    title: 'Colours',
    default: 'Default',
    previousLivery: 'Previous colours',
    nextLivery: 'Next colours',
    thumbnailSize: 'Thumbnail size',
  },
  specs: {
    emptyWeight: 'Bare hull',
  },
  config: {
    takeoffWeight: 'Takeoff weight',
    ofMtow: 'of {{max}} max',
    maxHint: 'Maximum takeoff weight (MTOW): the heaviest yer aircraft may be when it takes off',
    overweight: '{{amount}} over the maximum',
    spare: '{{amount}} spare',
    emptyHint: 'The bare hull, with no fuel, crew or cargo',
    payloadHint: "Pilot, passengers an' plunder",
    fuel: 'Fuel',
    fuelHint: 'Fuel in the tanks at engine start',
    startState: 'Start State',
    startStateInFlight: 'In the air the engines run. Cold & dark be only fer starts on the ground.',
    loadedByXPlane:
      'X-Plane loads this aircraft by itself: its file does not say which tanks hold the fuel.',
    livery: 'Colours',
    departure: 'Port ye leave',
    conditions: 'Conditions',
  },
  startState: {
    ready: 'Shipshape',
    cold: 'Cold & dark as the deep',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m until sunset',
    untilSunrise: '{{h}}h {{m}}m until sunrise',
  },
  time: {
    live: 'Live',
    set: 'Choose the time',
    custom: 'Custom',
  },
  timePresets: {
    sunrise: 'Sunrise',
    sunset: 'Sunset',
  },
  weather,
  weatherModal: {
    customTitle: 'Brew yer own weather',
    customHint: "Clouds, wind an' visibility, layer by layer",
  },
  weatherDialog,
  logbook,
};
