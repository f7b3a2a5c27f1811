/*
 * Builds the French text for preparing and launching a flight, combining strings written here with
 * four sections imported from sibling modules. The sections enter the object by shorthand, so each
 * import name is also its key, and renaming one changes the lookup path. The text follows the
 * launch: choose aircraft and departure, start companion programs, wait for X-Plane, then wait for
 * the flight to load. When X-Plane is already running, the changeFlight texts replace the launch
 * ones.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * givenUp says the launch was cancelled; givenUpLate is for when waiting stops but the flight may
 * still begin. The three spawnErrorApi texts about a blocked port differ by what is known: no
 * culprit, a named program, or another X-Plane process. spawnErrorMaybeLoading ends in a colon
 * because more advice is meant to follow it. Windows refusals also split in two, since advising
 * administrator rights is pointless when the app already has them. ofMtow is a lower-case fragment
 * that continues a weight, and untilSunset does no padding: h 1 and m 5 give "1h 5m avant le
 * coucher du soleil".
 */
export const launcher = {
  title: 'Préparation du vol',
  launch: 'Lancer X-Plane',
  launching: 'Lancement…',
  changeFlight: 'Changer le vol',
  changingFlight: 'Changement…',
  waiting: {
    companion: 'Lancement de {{name}}',
    delay: '{{names}} : {{seconds}} s d’avance sur X-Plane',
    start: 'En attente du lancement de X-Plane',
    flight: 'En attente du chargement du vol par X-Plane. Cela peut prendre quelques minutes.',
  },
  givenUp: 'Lancement annulé',
  givenUpLate: 'Corvane n’attend plus X-Plane. Le vol commencera peut-être quand même.',
  xplaneRunning: 'X-Plane est lancé. Le vol sera changé par l’API.',
  selectDeparture: 'Choisissez un départ sur la carte',
  selectAircraft: 'Choisissez un avion',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Enregistré pour X-Plane {{version}}',
  weightFuelLabel: 'Masse et carburant',
  spawnErrorMissing:
    'X-Plane est introuvable à l’emplacement défini. Vérifiez le dossier X-Plane dans les paramètres.',
  spawnErrorGeneric:
    'Impossible de lancer X-Plane. Le journal en dit plus (Paramètres > Journal X-Plane).',
  spawnErrorNeedsAdmin:
    'Windows a refusé de lancer X-Plane. Il lui faut peut-être les droits d’administrateur, ou un antivirus le bloque. Essayez d’exécuter Corvane en tant qu’administrateur.',
  spawnErrorAccessBlocked:
    'Windows a refusé de lancer X-Plane alors que Corvane s’exécute déjà en tant qu’administrateur : ce n’est donc pas une question de droits. Un antivirus ou le dispositif d’accès contrôlé aux dossiers le bloque sans doute. Autorisez-y le dossier de X-Plane et réessayez.',
  spawnErrorNotAllowed:
    'Le système a refusé de lancer X-Plane. Vérifiez que vous pouvez exécuter le programme dans le dossier de X-Plane.',
  spawnErrorStarting:
    'X-Plane démarre encore. Attendez qu’il soit chargé, puis changez le vol ici.',
  spawnErrorMaybeLoading: 'Si X-Plane se charge encore, attendez la fin du chargement. Sinon :',
  spawnErrorApiUnreachable:
    'X-Plane est lancé, mais Corvane ne peut pas le joindre sur le port {{port}}. Un autre programme occupait ce port au démarrage de X-Plane, qui ne réessaiera pas avant d’être relancé. Fermez ce programme, puis relancez X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane est lancé, mais Corvane ne peut pas le joindre sur le port {{port}}. {{name}} occupe ce port : X-Plane a donc démarré sans son API web et ne réessaiera pas avant d’être relancé. Fermez {{name}}, puis relancez X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane est lancé, mais Corvane ne peut pas le joindre sur le port {{port}}. Un autre processus X-Plane occupe ce port, ou X-Plane refuse les connexions entrantes. Arrêtez les processus X-Plane en trop, vérifiez Paramètres → Réseau dans X-Plane, puis relancez-le.',
  spawnErrorXPlaneTooOld: 'Corvane nécessite X-Plane 12.4 ou une version plus récente.',
  spawnErrorPathNotConfigured:
    'Aucun dossier X-Plane n’est défini. Choisissez-le dans Paramètres > X-Plane.',
  spawnErrorInvalidConfig:
    'La préparation du vol est incomplète. Choisissez un avion et un départ, puis réessayez.',
  changeFlightRejected: 'X-Plane n’a pas accepté le vol : {{message}}',
  changeFlightConnectionLost:
    'La connexion à X-Plane a été perdue pendant le chargement du vol ({{reason}}). Regardez dans X-Plane : le vol est peut-être chargé quand même.',
  aircraft,
  liveries: {
    title: 'Livrées',
    default: 'Par défaut',
    previousLivery: 'Livrée précédente',
    nextLivery: 'Livrée suivante',
    thumbnailSize: 'Taille des vignettes',
  },
  specs: {
    emptyWeight: 'À vide',
  },
  config: {
    takeoffWeight: 'Masse au décollage',
    ofMtow: 'sur {{max}} max.',
    maxHint:
      'Masse maximale au décollage (MTOW) : ce que l’avion peut peser au plus quand il décolle',
    overweight: '{{amount}} de trop',
    spare: '{{amount}} de marge',
    emptyHint: 'L’avion lui-même, sans carburant, passagers ni fret',
    payloadHint: 'Pilote, passagers et fret',
    fuel: 'Carburant',
    fuelHint: 'Carburant dans les réservoirs à la mise en route',
    startState: 'État de départ',
    startStateInFlight: 'En vol, les moteurs tournent. « Cold & dark » ne vaut qu’au sol.',
    loadedByXPlane:
      'X-Plane charge cet avion lui-même : son fichier ne dit pas dans quels réservoirs est le carburant.',
    livery: 'Livrée',
    departure: 'Départ',
    conditions: 'Conditions',
  },
  startState: {
    ready: 'Prêt à voler',
    cold: 'Cold & dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m avant le coucher du soleil',
    untilSunrise: '{{h}}h {{m}}m avant le lever du soleil',
  },
  time: {
    live: 'En direct',
    set: 'Choisir l’heure',
    custom: 'Autre',
  },
  timePresets: {
    sunrise: 'Lever',
    sunset: 'Coucher',
  },
  weather,
  weatherModal: {
    customTitle: 'Météo personnalisée',
    customHint: 'Nuages, vent et visibilité, couche par couche',
  },
  weatherDialog,
  logbook,
};
