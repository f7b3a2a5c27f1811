/**
 * German messages for actions that reach the app from outside, such as a link that asks to load a
 * flight plan. The confirmation names the host so the user can judge the source before anything is
 * downloaded. The planFaults phrases carry no full stop because they read as the end of a
 * sentence, as in "… konnte nicht geladen werden: Die Datei ist nicht lesbar".
 */
export const appActions = {
  airportNotFound: '{{icao}} ist nicht in deiner Flughafenliste',
  aircraftNotFound: 'Kein installiertes Flugzeug passt zu „{{name}}“',
  newStartNeeded: 'Für {{flags}} musst du Corvane zuerst beenden und neu starten',
  importConfirm: {
    title: 'Flugplan herunterladen?',
    description:
      'Ein Link möchte einen Flugplan von {{host}} laden. Mach nur weiter, wenn du der Quelle des Links vertraust.',
    download: 'Herunterladen',
    cancel: 'Abbrechen',
  },
  importDone: '{{fileName}} geladen',
  importFailed: 'Der Flugplan von {{host}} konnte nicht geladen werden: {{reason}}',
  importFileFailed: '{{fileName}} konnte nicht geladen werden: {{reason}}',
  planFaults: {
    noPlan: 'Es ist kein X-Plane-Flugplan (.fms)',
    noAirports: 'Abflug- oder Ankunftsflughafen fehlt',
    tooLarge: 'Für einen Flugplan ist die Datei zu groß',
    unreadable: 'Die Datei ist nicht lesbar',
  },
};
