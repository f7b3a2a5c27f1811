export const loading = {
  title: 'Corvane',
  badge: 'Cargando datos',
  failed: 'Error de carga',
  initializing: 'Iniciando…',
  pathNotConfigured: 'Carpeta de X-Plane sin configurar',
  configurationRequired: 'Falta la configuración',
  configureXPlanePath: 'Configurar la carpeta de X-Plane',
  verifying: 'Buscando cambios…',
  upToDate: 'Todo está al día',
  stillWorking: 'Sigue en marcha, {{seconds}} s desde el último avance',
  ignoredFile:
    '{{path}} no se puede usar: {{reason}}. En su lugar se usan los datos propios de X-Plane.',
  unusableFile:
    '{{path}} no se puede usar: {{reason}}. Te faltarán sus datos hasta que se sustituya el archivo.',
  faults: {
    missing: 'no está en su sitio',
    unreadable: 'no se puede leer',
    noNavData: 'no contiene datos de navegación',
    oldFormat: 'tiene el formato de un X-Plane anterior',
    cutOff: 'está incompleto',
  },
  steps: {
    airports: 'Aeropuertos',
    navaids: 'Radioayudas',
    waypoints: 'Puntos de recorrido',
    airspaces: 'Espacios aéreos',
    airways: 'Aerovías',
  },
  messages: {
    checking: 'Buscando cambios…',
    upToDate: 'Todo está al día',
    firstLaunch: 'Primer inicio: preparando la base de datos…',
    sceneryChanged: 'El escenario ha cambiado: rehaciendo la base de datos…',
    globalAirports: 'Leyendo Global Airports…',
    customScenery: 'Leyendo Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Guardando en la base de datos…',
    airportsDone: 'Aeropuertos cargados',
    airportList: 'Cargando la lista de aeropuertos…',
    navaids: 'Cargando las radioayudas…',
    navaidsDone: 'Radioayudas cargadas',
    waypoints: 'Cargando los puntos de recorrido…',
    waypointsDone: 'Puntos de recorrido cargados',
    airspaces: 'Cargando los espacios aéreos…',
    airspacesDone: 'Espacios aéreos cargados',
    airways: 'Cargando las aerovías…',
    airwaysDone: 'Aerovías cargadas',
    complete: 'Todos los datos cargados',
    failed: 'Error de carga',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS bloquea el acceso a los archivos. Ve a Ajustes del Sistema > Privacidad y seguridad > Archivos y carpetas, da permiso a Corvane y reinicia la aplicación.',
    permissionWindows:
      'Windows bloquea el acceso a los archivos. Haz clic derecho en Corvane y elige «Ejecutar como administrador», o revisa los permisos de la carpeta en Propiedades > Seguridad.',
    permissionLinux:
      'Permiso denegado. Comprueba que tu usuario puede leer la carpeta de X-Plane, o ejecuta chmod +r sobre el archivo.',
    fileBusy:
      'Otro programa tiene bloqueado el archivo. Cierra X-Plane y las herramientas de escenarios o complementos, y vuelve a intentarlo.',
  },
};
