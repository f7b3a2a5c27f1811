/**
 * English messages for actions such as opening an airport or importing a flight plan from a link
 * or file. The planFaults are lower-case clauses without a full stop, so they fit after the colon
 * of a failure message: "Could not load a.fms: it is too large for a flight plan".
 */
export const appActions = {
  airportNotFound: '{{icao}} is not in your airport list',
  aircraftNotFound: 'No installed aircraft matches "{{name}}"',
  newStartNeeded: 'To use {{flags}}, quit Corvane first and start it again',
  importConfirm: {
    title: 'Download flight plan?',
    description:
      'A link wants to load a flight plan from {{host}}. Only continue if you trust where the link came from.',
    download: 'Download',
    cancel: 'Cancel',
  },
  importDone: 'Loaded {{fileName}}',
  importFailed: 'Could not load the flight plan from {{host}}: {{reason}}',
  importFileFailed: 'Could not load {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: "it isn't an X-Plane flight plan (.fms)",
    noAirports: 'it has no departure or no arrival airport',
    tooLarge: 'it is too large for a flight plan',
    unreadable: "it can't be read",
  },
} as const;
