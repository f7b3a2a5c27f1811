/*
 * Puts together the Italian texts for setting up a flight and starting X-Plane. Four larger groups
 * come from tables of their own and go in unchanged; the rest is written here, from the start
 * button and the waiting steps to the failures, weights, time and conditions. Lookups follow the
 * object's path, so the name of an imported table is also part of its keys. `weatherDialog` is
 * imported and `weatherModal` is written here: they are separate groups despite the similar names.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * The start errors are split by what the user can do. For a port in use, `spawnErrorApiHeldBy`
 * needs the program's `name`, `spawnErrorApiUnreachable` does without it, and
 * `spawnErrorApiHeldByXPlane` is for another X-Plane process. `spawnErrorMaybeLoading` ends in a
 * colon, so further text must follow it. `givenUpLate` and `changeFlightConnectionLost` leave the
 * outcome open, because the flight may still load. `ofMtow` continues a weight shown before it,
 * and `emptyHint` and `payloadHint` divide the weight so that the pilot belongs to the payload. In
 * `conditions`, 1 and 5 give "1h 5m al tramonto".
 */
export const launcher = {
  title: 'Configurazione volo',
  launch: 'Avvia X-Plane',
  launching: 'Avvio…',
  changeFlight: 'Cambia volo',
  changingFlight: 'Cambio…',
  waiting: {
    companion: 'Avvio di {{name}}',
    delay: '{{names}}: {{seconds}} s di anticipo su X-Plane',
    start: 'In attesa che X-Plane si avvii',
    flight: 'In attesa che X-Plane carichi il volo. Può richiedere qualche minuto.',
  },
  givenUp: 'Avvio annullato',
  givenUpLate: 'Corvane non aspetta più X-Plane. Il volo può partire lo stesso.',
  xplaneRunning: 'X-Plane è in esecuzione. Il volo sarà cambiato tramite l’API.',
  selectDeparture: 'Seleziona una partenza sulla mappa',
  selectAircraft: 'Seleziona un aereo',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Salvato per X-Plane {{version}}',
  weightFuelLabel: 'Peso e carburante',
  spawnErrorMissing:
    'L’eseguibile di X-Plane non è nel percorso impostato. Controlla il percorso di installazione di X-Plane nelle Impostazioni.',
  spawnErrorGeneric:
    'Impossibile avviare X-Plane. I dettagli sono nel log (Impostazioni > Log di X-Plane).',
  spawnErrorNeedsAdmin:
    'Windows ha rifiutato di avviare X-Plane. Forse servono i diritti di amministratore, o lo blocca l’antivirus. Prova ad avviare Corvane come amministratore.',
  spawnErrorAccessBlocked:
    'Windows ha rifiutato di avviare X-Plane anche se Corvane è già in esecuzione come amministratore: non è quindi un problema di autorizzazioni. Molto probabilmente lo blocca l’antivirus o l’accesso alle cartelle controllato. Autorizza la cartella di X-Plane e riprova.',
  spawnErrorNotAllowed:
    'Il sistema ha rifiutato di avviare X-Plane. Controlla di poter eseguire il programma nella cartella di X-Plane.',
  spawnErrorStarting:
    'X-Plane si sta ancora avviando. Aspetta che abbia finito di caricare, poi cambia il volo qui.',
  spawnErrorMaybeLoading: 'Se X-Plane sta ancora caricando, attendi che finisca. Altrimenti:',
  spawnErrorApiUnreachable:
    'X-Plane è in esecuzione, ma Corvane non riesce a raggiungerlo sulla porta {{port}}. Un altro programma ha preso quella porta all’avvio di X-Plane, che non riproverà finché non lo riavvii. Chiudi quel programma, poi riavvia X-Plane.',
  spawnErrorApiHeldBy:
    'X-Plane è in esecuzione, ma Corvane non riesce a raggiungerlo sulla porta {{port}}. La sta usando {{name}}: X-Plane si è quindi avviato senza la sua API web e non riproverà finché non lo riavvii. Chiudi {{name}}, poi riavvia X-Plane.',
  spawnErrorApiHeldByXPlane:
    'X-Plane è in esecuzione, ma Corvane non riesce a raggiungerlo sulla porta {{port}}. Un altro processo di X-Plane occupa quella porta, oppure X-Plane è impostato per rifiutare il traffico in entrata. Termina gli altri processi di X-Plane, controlla Impostazioni → Rete in X-Plane, poi riavvialo.',
  spawnErrorXPlaneTooOld: 'Corvane richiede X-Plane 12.4 o una versione più recente.',
  spawnErrorPathNotConfigured:
    'Il percorso di installazione di X-Plane non è impostato. Indicalo in Impostazioni > X-Plane.',
  spawnErrorInvalidConfig:
    'La configurazione del volo è incompleta. Scegli un aereo e una partenza, poi riprova.',
  changeFlightRejected: 'X-Plane non ha accettato il volo: {{message}}',
  changeFlightConnectionLost:
    'Connessione con X-Plane persa durante il caricamento del volo ({{reason}}). Controlla X-Plane: il volo potrebbe essersi caricato comunque.',
  aircraft,
  liveries: {
    title: 'Livree',
    default: 'Predefinita',
    previousLivery: 'Livrea precedente',
    nextLivery: 'Livrea successiva',
    thumbnailSize: 'Dimensione delle miniature',
  },
  specs: {
    emptyWeight: 'A vuoto',
  },
  config: {
    takeoffWeight: 'Peso al decollo',
    ofMtow: 'di {{max}} max',
    maxHint: 'Peso massimo al decollo (MTOW): il massimo che l’aereo può pesare quando decolla',
    overweight: '{{amount}} oltre il massimo',
    spare: '{{amount}} di margine',
    emptyHint: 'L’aereo da solo, senza carburante, persone o merci',
    payloadHint: 'Pilota, passeggeri e merci',
    fuel: 'Carburante',
    fuelHint: 'Carburante nei serbatoi all’avvio dei motori',
    startState: 'Stato iniziale',
    startStateInFlight: 'In volo i motori sono accesi. Cold & dark vale per le partenze da terra.',
    loadedByXPlane:
      'X-Plane carica questo aereo da sé: il suo file non dice in quali serbatoi sta il carburante.',
    livery: 'Livrea',
    departure: 'Partenza',
    conditions: 'Condizioni',
  },
  startState: {
    ready: 'Pronto al volo',
    cold: 'Cold & dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m al tramonto',
    untilSunrise: '{{h}}h {{m}}m all’alba',
  },
  time: {
    live: 'Attuale',
    set: 'Scegli l’ora',
    custom: 'Personalizzata',
  },
  timePresets: {
    sunrise: 'Alba',
    sunset: 'Tramonto',
  },
  weather,
  weatherModal: {
    customTitle: 'Meteo personalizzato',
    customHint: 'Nubi, vento e visibilità, strato per strato',
  },
  weatherDialog,
  logbook,
};
