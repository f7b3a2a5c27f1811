/**
 * German texts for the screen that follows the loading of navigation data. The steps entries are
 * bare nouns, while messages holds full status lines, such as "Custom Scenery wird gelesen: 3/40".
 * ignoredFile says X-Plane's own data takes over; unusableFile says the data stays absent until
 * the file is replaced. The faults phrases are short fragments because they fit inside the
 * brackets of those two, as in "(Datei fehlt)". Some wording, such as upToDate and failed, exists
 * both at the top level and under messages, so change both together. The hints give a separate
 * remedy per operating system for denied access.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Daten werden geladen',
  failed: 'Laden fehlgeschlagen',
  initializing: 'Wird vorbereitet …',
  pathNotConfigured: 'Kein X-Plane-Ordner festgelegt',
  configurationRequired: 'Einrichtung nötig',
  configureXPlanePath: 'X-Plane-Ordner festlegen',
  verifying: 'Änderungen werden gesucht …',
  upToDate: 'Alles ist aktuell',
  stillWorking: 'Läuft noch, letzte Meldung vor {{seconds}} s',
  ignoredFile: '{{path}} ist nicht verwendbar ({{reason}}). X-Planes eigene Daten springen ein.',
  unusableFile:
    '{{path}} ist nicht verwendbar ({{reason}}). Bis die Datei ersetzt ist, fehlen ihre Daten.',
  faults: {
    missing: 'Datei fehlt',
    unreadable: 'Datei nicht lesbar',
    noNavData: 'keine Navigationsdaten enthalten',
    oldFormat: 'Format eines älteren X-Plane',
    cutOff: 'Datei abgeschnitten',
  },
  steps: {
    airports: 'Flughäfen',
    navaids: 'Funkfeuer',
    waypoints: 'Wegpunkte',
    airspaces: 'Lufträume',
    airways: 'Luftstraßen',
  },
  messages: {
    checking: 'Änderungen werden gesucht …',
    upToDate: 'Alles ist aktuell',
    firstLaunch: 'Erster Start: Datenbank wird angelegt …',
    sceneryChanged: 'Szenerie geändert: Datenbank wird neu aufgebaut …',
    globalAirports: 'Global Airports werden gelesen …',
    customScenery: 'Custom Scenery wird gelesen: {{current}}/{{total}}',
    savingDatabase: 'Datenbank wird gespeichert …',
    airportsDone: 'Flughäfen geladen',
    airportList: 'Flughafenliste wird geladen …',
    navaids: 'Funkfeuer werden geladen …',
    navaidsDone: 'Funkfeuer geladen',
    waypoints: 'Wegpunkte werden geladen …',
    waypointsDone: 'Wegpunkte geladen',
    airspaces: 'Lufträume werden geladen …',
    airspacesDone: 'Lufträume geladen',
    airways: 'Luftstraßen werden geladen …',
    airwaysDone: 'Luftstraßen geladen',
    complete: 'Alle Daten geladen',
    failed: 'Laden fehlgeschlagen',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS blockiert den Dateizugriff. Erlaube Corvane unter Systemeinstellungen > Datenschutz & Sicherheit > Dateien & Ordner und starte die App neu.',
    permissionWindows:
      'Windows blockiert den Dateizugriff. Klick Corvane mit der rechten Maustaste an und wähle „Als Administrator ausführen“ oder prüfe die Rechte des Ordners unter Eigenschaften > Sicherheit.',
    permissionLinux:
      'Zugriff verweigert. Prüfe, ob dein Benutzer den X-Plane-Ordner lesen darf, oder führe chmod +r für die Datei aus.',
    fileBusy:
      'Ein anderes Programm sperrt die Datei. Schließ X-Plane und alle Szenerie- oder Add-on-Werkzeuge und versuch es erneut.',
  },
};
