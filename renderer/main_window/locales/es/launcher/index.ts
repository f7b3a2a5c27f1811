/*
 * Builds the Spanish wording for setting up a flight, starting X-Plane or changing the flight in a
 * running simulator, and explaining failures. The aircraft, logbook, weather and weatherDialog
 * texts come from sibling modules and are nested below under their import names, so renaming an
 * import also changes the lookup path, for example launcher.logbook.empty. The remaining texts are
 * written inline.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * The spawnErrorApi texts differ by what blocks the web API port: Unreachable blames an unnamed
 * program and takes port, HeldBy also takes name, and HeldByXPlane points to another X-Plane
 * process or a refused connection. NeedsAdmin suggests running Corvane as administrator, while
 * AccessBlocked is for when it already does, so swapping them would give useless advice.
 * MaybeLoading ends in a colon because more advice is meant to follow it. The sunset and sunrise
 * texts add no padding: h 2 and m 5 read "2h 5m hasta la puesta de sol".
 */
export const launcher = {
  title: 'Configuración del vuelo',
  launch: 'Iniciar X-Plane',
  launching: 'Iniciando…',
  changeFlight: 'Cambiar vuelo',
  changingFlight: 'Cambiando…',
  waiting: {
    companion: 'Iniciando {{name}}',
    delay: 'Dando {{seconds}} s a {{names}} antes de X-Plane',
    start: 'Esperando a que arranque X-Plane',
    flight: 'Esperando a que X-Plane cargue el vuelo. Puede tardar unos minutos.',
  },
  givenUp: 'Inicio cancelado',
  givenUpLate: 'Corvane ya no espera a X-Plane. Aun así, el vuelo puede empezar.',
  xplaneRunning: 'X-Plane está en marcha. El vuelo se cambiará a través de la API.',
  selectDeparture: 'Elige una salida en el mapa',
  selectAircraft: 'Elige un avión',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Guardado para X-Plane {{version}}',
  weightFuelLabel: 'Peso y combustible',
  spawnErrorMissing:
    'No se encuentra el ejecutable de X-Plane en la carpeta configurada. Revísala en Ajustes > X-Plane.',
  spawnErrorGeneric:
    'No se pudo iniciar X-Plane. Consulta el registro para más detalles (Ajustes > Registros de X-Plane).',
  spawnErrorNeedsAdmin:
    'Windows no permitió iniciar X-Plane. Puede que necesite permisos de administrador o que el antivirus lo bloquee. Prueba a ejecutar Corvane como administrador.',
  spawnErrorAccessBlocked:
    'Windows no permitió iniciar X-Plane aunque Corvane ya se ejecuta como administrador, así que no es un problema de permisos. Lo más probable es que lo bloquee el antivirus o el Acceso controlado a carpetas. Permite la carpeta de X-Plane y vuelve a intentarlo.',
  spawnErrorNotAllowed:
    'El sistema no permitió iniciar X-Plane. Comprueba que puedes ejecutar el programa de la carpeta de X-Plane.',
  spawnErrorStarting:
    'X-Plane todavía está arrancando. Espera a que termine de cargar y cambia el vuelo aquí.',
  spawnErrorMaybeLoading: 'Si X-Plane aún se está cargando, espera a que termine. Si no:',
  spawnErrorApiUnreachable:
    'X-Plane está en marcha, pero Corvane no puede conectar con él en el puerto {{port}}. Otro programa ocupó ese puerto cuando arrancó X-Plane, y X-Plane no volverá a intentarlo hasta que se reinicie. Cierra ese programa y reinicia X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane está en marcha, pero Corvane no puede conectar con él en el puerto {{port}}. {{name}} usa ese puerto, así que X-Plane arrancó sin su API web y no volverá a intentarlo hasta que se reinicie. Cierra {{name}} y reinicia X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane está en marcha, pero Corvane no puede conectar con él en el puerto {{port}}. Otro proceso de X-Plane ocupa ese puerto, o X-Plane está configurado para rechazar el tráfico entrante. Cierra los procesos de X-Plane que sobren, revisa Settings → Network en X-Plane y reinícialo.',
  spawnErrorXPlaneTooOld: 'Corvane necesita X-Plane 12.4 o una versión posterior.',
  spawnErrorPathNotConfigured:
    'No hay ninguna carpeta de X-Plane configurada. Elígela en Ajustes > X-Plane.',
  spawnErrorInvalidConfig:
    'La configuración del vuelo está incompleta. Elige un avión y una salida, y vuelve a intentarlo.',
  changeFlightRejected: 'X-Plane no aceptó el vuelo: {{message}}',
  changeFlightConnectionLost:
    'Se perdió la conexión con X-Plane mientras cargaba el vuelo ({{reason}}). Mira en X-Plane: puede que el vuelo se haya cargado igualmente.',
  aircraft,
  liveries: {
    title: 'Libreas',
    default: 'Predeterminada',
    previousLivery: 'Librea anterior',
    nextLivery: 'Librea siguiente',
    thumbnailSize: 'Tamaño de las miniaturas',
  },
  specs: {
    emptyWeight: 'En vacío',
  },
  config: {
    takeoffWeight: 'Peso al despegue',
    ofMtow: 'de {{max}} máx.',
    maxHint: 'Peso máximo al despegue (MTOW): lo máximo que puede pesar el avión al despegar',
    overweight: '{{amount}} por encima del máximo',
    spare: '{{amount}} de margen',
    emptyHint: 'El avión solo, sin combustible, personas ni carga',
    payloadHint: 'Piloto, pasajeros y carga',
    fuel: 'Combustible',
    fuelHint: 'Combustible en los depósitos al arrancar motores',
    startState: 'Estado inicial',
    startStateInFlight:
      'En el aire los motores están en marcha. Cold & dark solo vale para inicios en tierra.',
    loadedByXPlane:
      'X-Plane carga este avión por su cuenta: su archivo no indica en qué depósitos va el combustible.',
    livery: 'Librea',
    departure: 'Salida',
    conditions: 'Condiciones',
  },
  startState: {
    ready: 'Listo para volar',
    cold: 'Cold & dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m hasta la puesta de sol',
    untilSunrise: '{{h}}h {{m}}m hasta la salida del sol',
  },
  time: {
    live: 'En vivo',
    set: 'Elegir hora',
    custom: 'Personalizada',
  },
  timePresets: {
    sunrise: 'Orto',
    sunset: 'Ocaso',
  },
  weather,
  weatherModal: {
    customTitle: 'Meteorología personalizada',
    customHint: 'Nubes, viento y visibilidad, capa por capa',
  },
  weatherDialog,
  logbook,
};
