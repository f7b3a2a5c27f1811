/**
 * Follows an add-on installation in Italian from dropping files through analysis, password, review
 * and progress to the result. `password.wrong` is chosen by i18next: 1 gives "Resta 1 tentativo",
 * 3 "Restano 3 tentativi". Pairs such as `detectedOne` and `detectedMany` lack the plural endings,
 * so the caller must choose between them. `errors` mixes the app's own codes with system codes;
 * `EACCES` and `EPERM` both mean refused access and share one text. `HOLDS_AIRCRAFT` quotes the
 * label in `review.overwrite`, so change them together. Warnings leave the installation possible,
 * while errors explain why it stopped or failed.
 */
export const installer = {
  dropZone: {
    title: 'Trascina qui i file da installare',
    subtitle: 'Archivi ZIP, 7z o RAR, o una cartella',
    browse: 'o sfoglia i file',
    ariaLabel: 'Trascina o fai clic per scegliere gli archivi di add-on',
  },
  analyzing: 'Analisi dei file',
  analyzingHint: 'Riconoscimento di tipi e contenuti',
  analysisFailed: 'Impossibile analizzare i file',
  noAddonFound:
    'In questo archivio non c’è nessun add-on di X-Plane. Estrailo: forse contiene un programma di installazione, un altro archivio o file da copiare in un add-on che hai già.',
  password: {
    title: 'Password necessaria',
    description: '{{name}} è protetto. Inserisci la password per continuare.',
    label: 'Password',
    unlock: 'Sblocca',
    cancel: 'Annulla',
    wrong_one: 'Password errata. Resta {{count}} tentativo.',
    wrong_other: 'Password errata. Restano {{count}} tentativi.',
    tooMany:
      'Troppe password errate. Controlla la password sulla pagina di download dell’add-on e riprova.',
  },
  detectedOne: 'Trovato 1 add-on',
  detectedMany: 'Trovati {{count}} add-on',
  clear: 'Togli tutti',
  version: 'Versione {{version}}',
  forAircraft: 'Per {{aircraft}}',
  review: {
    alreadyInstalled: 'Già installato',
    installedVersion: 'Installata {{version}}',
    newVersion: 'Nuova {{version}}',
    installedCycle: 'Ciclo installato {{cycle}}',
    newCycle: 'Nuovo ciclo {{cycle}}',
    overwrite: 'Sovrascrivi',
    overwriteHint:
      'Conserva i file che la nuova versione non sostituisce e una copia delle impostazioni che sostituisce.',
    clean: 'Installazione pulita',
    cleanHint:
      'Sposta prima la vecchia cartella in un backup. Livree, impostazioni e script tornano al loro posto, il resto rimane nel backup.',
    locked: 'Bloccato. Per sostituirlo, sbloccalo in Add-on e trascina di nuovo il file.',
    installedIn: 'in {{folder}}',
    noneSelected: 'Seleziona almeno un add-on da installare',
    backedUp: 'Backup dei file precedenti in {{path}}',
  },
  backups: {
    title: 'Sostituiti dalle installazioni',
    hint: 'Restano finché non li getti via.',
    throwAway: 'Getta via',
    confirm:
      'Gettare via ciò che è stato sostituito di «{{name}}»? L’operazione non si può annullare.',
  },
  variant: {
    label: 'Variante',
    asShipped: 'Come fornito',
  },
  warnings: {
    LARGE_ADDON: 'Add-on grande: {{gb}} GB',
    FLYWITHLUA_MISSING: 'FlyWithLua non è installato: senza, lo script non funziona.',
    AIRCRAFT_NOT_FOUND:
      'Nessun aereo installato corrisponde a {{aircraft}}. La livrea va in Aircraft/Unknown; spostala nella cartella liveries dell’aereo.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Fornitore di dati di navigazione sconosciuto: «{{name}}». Si installa in Custom Data.',
    NESTED_ARCHIVE: 'Trovato in {{name}}',
    LINKS_LEFT_OUT: 'I link che non portano a nulla sono stati esclusi: {{names}}',
    OTHERS_LEFT_OUT: 'Trovato anche, ma non installato: {{names}}',
    MISSING_LIBRARIES:
      'Servono librerie che non sono installate: {{libraries}}. Installale, o parti dello scenario resteranno vuote.',
  },
  installOne: 'Installa add-on',
  installMany: 'Installa {{count}} add-on',
  installing: 'Installazione…',
  progress: 'Installazione {{current}} di {{total}}',
  successOne: 'Installazione completata!',
  successMany: '{{count}} add-on installati!',
  partialSuccess: 'Installati {{success}} add-on su {{total}}',
  installFailed: 'Installazione non riuscita',
  successHint: 'I tuoi add-on sono pronti all’uso',
  successSceneryHint:
    'Avvia X-Plane una volta perché aggiunga il nuovo scenario a scenery_packs.ini. Corvane modifica quel file solo quando glielo chiedi tu.',
  installMore: 'Installa altri add-on',
  errors: {
    NOT_ARCHIVE: 'Non è un archivio .zip, .7z o .rar, né una cartella.',
    SOURCE_NOT_FOUND: 'L’archivio non è più dov’era. Trascinalo di nuovo.',
    UNSUPPORTED_FORMAT:
      'Questo formato di archivio non è supportato. Gli zip divisi in .z01 vanno prima uniti in un solo .zip.',
    PASSWORD_REQUIRED: 'Questo archivio richiede una password.',
    INVALID_PASSWORD: 'Password errata per questo archivio.',
    EXTRACTION_FAILED:
      'Impossibile leggere l’archivio. Forse è incompleto o danneggiato; scaricalo di nuovo.',
    MISSING_VOLUME:
      'Manca la parte {{missing}} di questo archivio diviso. Metti tutte le parti nella stessa cartella.',
    VERIFY_MARKERS:
      'La cartella estratta non è un add-on completo, quindi non è stato cambiato nulla.',
    VERIFY_FAILED:
      'Dopo l’installazione alcuni file non erano al loro posto: {{files}}. Installa di nuovo.',
    PATH_TRAVERSAL: 'L’archivio contiene percorsi di file non sicuri ed è stato rifiutato.',
    SIZE_EXCEEDED: 'L’archivio è troppo grande da installare.',
    SUSPICIOUS_RATIO: 'L’archivio sembra una zip bomb ed è stato rifiutato.',
    DISK_SPACE: 'Spazio libero su disco insufficiente.',
    INSTALL_FAILED: 'Installazione non riuscita.',
    LOCKED: 'L’hai bloccato tu. Sbloccalo prima in Add-on.',
    HOLDS_AIRCRAFT:
      'La sua cartella contiene anche altri aerei: {{files}}. Spostali prima, oppure scegli «Sovrascrivi».',
    TARGET_AWAY:
      'La sua cartella è su un’unità non collegata. Nulla è stato cambiato; collega l’unità e installa di nuovo.',
    NOT_FOUND: 'La cartella di X-Plane non è impostata.',
    EACCES:
      'Corvane non può scrivere nella cartella di X-Plane. Controlla le autorizzazioni della cartella.',
    EPERM:
      'Corvane non può scrivere nella cartella di X-Plane. Controlla le autorizzazioni della cartella.',
    ENOSPC: 'L’unità è piena.',
    EBUSY: 'Un file è in uso. Chiudi X-Plane e riprova.',
    ENAMETOOLONG: 'Il percorso di un file è troppo lungo per questo sistema.',
    UNKNOWN: 'Qualcosa è andato storto durante l’installazione.',
  },
};
