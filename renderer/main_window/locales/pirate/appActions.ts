/**
 * Answers requests from links and opened files in pirate English. The download question shows
 * `{{host}}` so the user can judge the source before anything is fetched. The `planFaults` phrases
 * start in lower case and lack a full stop, so they can end a failure text: "Couldn't load
 * {{fileName}}: it can't be read".
 */
export const appActions = {
  airportNotFound: "{{icao}} be not in yer list o' ports",
  aircraftNotFound: 'No installed aircraft answers to "{{name}}"',
  newStartNeeded: "To use {{flags}}, quit Corvane first an' start it again",
  importConfirm: {
    title: 'Download this voyage plan?',
    description:
      'A link wants to load a flight plan from {{host}}. Only continue if ye trust where the link came from.',
    download: 'Download',
    cancel: 'Cancel',
  },
  importDone: 'Hauled aboard: {{fileName}}',
  importFailed: "Couldn't load the voyage plan from {{host}}: {{reason}}",
  importFileFailed: "Couldn't load {{fileName}}: {{reason}}",
  planFaults: {
    noPlan: 'it be no X-Plane flight plan (.fms)',
    noAirports: 'it names no port to leave or no port to seek',
    tooLarge: 'it be too large fer a flight plan',
    unreadable: "it can't be read",
  },
};
