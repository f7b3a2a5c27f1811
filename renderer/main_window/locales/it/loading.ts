/**
 * Italian text for the data loading screen, from the first check to completion or failure. Names
 * in double braces are filled in at run time and must stay as they are: customScenery with current
 * 3 and total 40 ends in "3/40". The faults are lower-case fragments without a full stop, so they
 * can follow the colon in ignoredFile and unusableFile. Those two differ in outcome: in the first
 * X-Plane's data takes over, in the second the data is absent until the file is replaced.
 * Permission hints are split by operating system because the remedy differs, while fileBusy serves
 * whichever system is running.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Caricamento dati',
  failed: 'Caricamento non riuscito',
  initializing: 'Inizializzazione…',
  pathNotConfigured: 'Percorso di X-Plane non impostato',
  configurationRequired: 'Configurazione necessaria',
  configureXPlanePath: 'Imposta il percorso di X-Plane',
  verifying: 'Ricerca di modifiche…',
  upToDate: 'Tutto è aggiornato',
  stillWorking: 'Ancora al lavoro, ultimo aggiornamento {{seconds}} s fa',
  ignoredFile: 'Impossibile usare {{path}}: {{reason}}. Al suo posto valgono i dati di X-Plane.',
  unusableFile:
    'Impossibile usare {{path}}: {{reason}}. I suoi dati mancano finché non sostituisci il file.',
  faults: {
    missing: 'il file non c’è',
    unreadable: 'il file non è leggibile',
    noNavData: 'non contiene dati di navigazione',
    oldFormat: 'ha il formato di un X-Plane più vecchio',
    cutOff: 'il file è troncato',
  },
  steps: {
    airports: 'Aeroporti',
    navaids: 'Radioassistenze',
    waypoints: 'Waypoint',
    airspaces: 'Spazi aerei',
    airways: 'Aerovie',
  },
  messages: {
    checking: 'Ricerca di modifiche…',
    upToDate: 'Tutto è aggiornato',
    firstLaunch: 'Primo avvio: preparazione del database…',
    sceneryChanged: 'Scenari modificati: ricostruzione del database…',
    globalAirports: 'Lettura di Global Airports…',
    customScenery: 'Scansione di Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Salvataggio nel database…',
    airportsDone: 'Aeroporti caricati',
    airportList: 'Caricamento dell’elenco aeroporti…',
    navaids: 'Caricamento delle radioassistenze…',
    navaidsDone: 'Radioassistenze caricate',
    waypoints: 'Caricamento dei waypoint…',
    waypointsDone: 'Waypoint caricati',
    airspaces: 'Caricamento degli spazi aerei…',
    airspacesDone: 'Spazi aerei caricati',
    airways: 'Caricamento delle aerovie…',
    airwaysDone: 'Aerovie caricate',
    complete: 'Tutti i dati sono caricati',
    failed: 'Caricamento non riuscito',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS blocca l’accesso ai file. Vai in Impostazioni di Sistema > Privacy e sicurezza > File e cartelle, autorizza Corvane e riavvia l’app.',
    permissionWindows:
      'Windows blocca l’accesso ai file. Fai clic destro su Corvane e scegli «Esegui come amministratore», oppure controlla le autorizzazioni della cartella in Proprietà > Sicurezza.',
    permissionLinux:
      'Autorizzazione negata. Controlla che il tuo utente possa leggere la cartella di X-Plane, oppure esegui chmod +r sul file.',
    fileBusy:
      'Il file è bloccato da un altro programma. Chiudi X-Plane e gli strumenti per scenari o add-on, poi riprova.',
  },
};
