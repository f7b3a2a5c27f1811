/*
 * Assembles the German texts for setting up and starting a flight. Aircraft, weather, weather
 * dialog and logbook wording comes from sibling modules and is nested under the imported names, so
 * renaming an import also renames a translation key. The rest is written inline and follows a
 * launch: choosing place and aircraft, loading and conditions, waiting for companion apps and
 * X-Plane, then success, giving up or an error. When X-Plane already runs, the wording switches
 * from starting the simulator to changing its flight over the API.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * The spawnError texts split similar failures by what the user can do. NeedsAdmin suggests running
 * as administrator, while AccessBlocked applies when that is already so and points to antivirus or
 * folder protection. The ApiHeldBy text names the program on the port, ApiUnreachable is for when
 * no name is known, and ApiHeldByXPlane for a second simulator process; each ends in restarting
 * X-Plane. MaybeLoading ends in a colon because further text follows it. Placeholders take bare
 * values: h 2 and m 5 give "2h 5m bis Sonnenuntergang", and 10 seconds for a companion gives "10 s
 * Vorsprung vor X-Plane".
 */
export const launcher = {
  title: 'Flug einrichten',
  launch: 'X-Plane starten',
  launching: 'Wird gestartet …',
  changeFlight: 'Flug ändern',
  changingFlight: 'Wird geändert …',
  waiting: {
    companion: '{{name}} wird gestartet',
    delay: '{{names}}: {{seconds}} s Vorsprung vor X-Plane',
    start: 'Warten, bis X-Plane startet',
    flight: 'Warten, bis X-Plane den Flug geladen hat. Das kann einige Minuten dauern.',
  },
  givenUp: 'Start von X-Plane abgebrochen',
  givenUpLate: 'Corvane wartet nicht länger auf X-Plane. Der Flug beginnt vielleicht trotzdem.',
  xplaneRunning: 'X-Plane läuft. Der Flug wird über die API geändert.',
  selectDeparture: 'Wähle einen Abflugort auf der Karte',
  selectAircraft: 'Wähle ein Flugzeug',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Gespeichert für X-Plane {{version}}',
  weightFuelLabel: 'Gewicht & Kraftstoff',
  spawnErrorMissing:
    'X-Plane wurde am festgelegten Ort nicht gefunden. Prüfe den X-Plane-Ordner in den Einstellungen.',
  spawnErrorGeneric:
    'X-Plane ließ sich nicht starten. Näheres steht im Log (Einstellungen > X-Plane-Logs).',
  spawnErrorNeedsAdmin:
    'Windows hat den Start von X-Plane verweigert. Vielleicht sind Administratorrechte nötig, oder ein Virenschutz blockiert es. Führe Corvane einmal als Administrator aus.',
  spawnErrorAccessBlocked:
    'Windows hat den Start von X-Plane verweigert, obwohl Corvane schon als Administrator läuft. An den Rechten liegt es also nicht. Wahrscheinlich blockiert ein Virenschutz oder der überwachte Ordnerzugriff das Programm. Gib den X-Plane-Ordner dort frei und versuch es erneut.',
  spawnErrorNotAllowed:
    'Das System hat den Start von X-Plane verweigert. Prüfe, ob du das Programm im X-Plane-Ordner ausführen darfst.',
  spawnErrorStarting:
    'X-Plane startet noch. Warte, bis es geladen ist, und ändere dann hier den Flug.',
  spawnErrorMaybeLoading: 'Lädt X-Plane noch, warte, bis es fertig ist. Sonst:',
  spawnErrorApiUnreachable:
    'X-Plane läuft, aber Corvane erreicht es nicht über Port {{port}}. Ein anderes Programm hatte den Port schon belegt, als X-Plane startete, und X-Plane versucht es erst nach einem Neustart wieder. Schließ dieses Programm und starte X-Plane dann neu.',
  spawnErrorApiHeldBy:
    'X-Plane läuft, aber Corvane erreicht es nicht über Port {{port}}. {{name}} belegt diesen Port; deshalb läuft X-Plane ohne seine Web-API und versucht es erst nach einem Neustart wieder. Schließ {{name}} und starte X-Plane dann neu.',
  spawnErrorApiHeldByXPlane:
    'X-Plane läuft, aber Corvane erreicht es nicht über Port {{port}}. Ein weiterer X-Plane-Prozess belegt den Port, oder X-Plane lehnt eingehende Verbindungen ab. Beende überzählige X-Plane-Prozesse, prüfe in X-Plane Einstellungen → Netzwerk und starte X-Plane dann neu.',
  spawnErrorXPlaneTooOld: 'Corvane braucht X-Plane 12.4 oder neuer.',
  spawnErrorPathNotConfigured:
    'Es ist kein X-Plane-Ordner festgelegt. Wähle ihn unter Einstellungen > X-Plane.',
  spawnErrorInvalidConfig:
    'Für den Flug fehlen noch Angaben. Wähle ein Flugzeug und einen Abflugort und versuch es erneut.',
  changeFlightRejected: 'X-Plane hat den Flug nicht angenommen: {{message}}',
  changeFlightConnectionLost:
    'Die Verbindung zu X-Plane brach ab, während es den Flug lud ({{reason}}). Sieh in X-Plane nach: Vielleicht ist der Flug trotzdem geladen.',
  aircraft,
  liveries: {
    title: 'Bemalungen',
    default: 'Standard',
    previousLivery: 'Vorige Bemalung',
    nextLivery: 'Nächste Bemalung',
    thumbnailSize: 'Größe der Vorschau',
  },
  specs: {
    emptyWeight: 'Leer',
  },
  config: {
    takeoffWeight: 'Startgewicht',
    ofMtow: 'von max. {{max}}',
    maxHint: 'Höchstes Startgewicht (MTOW): so schwer darf das Flugzeug beim Start höchstens sein',
    overweight: '{{amount}} zu schwer',
    spare: '{{amount}} frei',
    emptyHint: 'Das Flugzeug selbst, ohne Kraftstoff, Menschen und Fracht',
    payloadHint: 'Pilot, Passagiere und Fracht',
    fuel: 'Kraftstoff',
    fuelHint: 'Kraftstoff in den Tanks beim Anlassen der Triebwerke',
    startState: 'Zustand',
    startStateInFlight: 'In der Luft laufen die Triebwerke. „Cold & Dark“ gilt nur am Boden.',
    loadedByXPlane:
      'Dieses Flugzeug belädt X-Plane selbst: In seiner Datei steht nicht, in welchen Tanks der Kraftstoff ist.',
    livery: 'Bemalung',
    departure: 'Abflug',
    conditions: 'Bedingungen',
  },
  startState: {
    ready: 'Startklar',
    cold: 'Cold & Dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m bis Sonnenuntergang',
    untilSunrise: '{{h}}h {{m}}m bis Sonnenaufgang',
  },
  time: {
    live: 'Live',
    set: 'Zeit wählen',
    custom: 'Eigene',
  },
  timePresets: {
    sunrise: 'Aufgang',
    sunset: 'Untergang',
  },
  weather,
  weatherModal: {
    customTitle: 'Eigenes Wetter',
    customHint: 'Wolken, Wind und Sicht, Schicht für Schicht',
  },
  weatherDialog,
  logbook,
};
