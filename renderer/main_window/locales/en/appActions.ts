export const appActions = {
  airportNotFound: '{{icao}} is not in your airport list',
  aircraftNotFound: 'No installed aircraft matches "{{name}}"',
  importConfirm: {
    title: 'Download flight plan?',
    description:
      'A link wants to load a flight plan from {{host}}. Only continue if you trust where the link came from.',
    download: 'Download',
    cancel: 'Cancel',
  },
  importDone: 'Loaded {{fileName}}',
  importFailed: 'Could not load the flight plan from {{host}}',
  importFileFailed: 'Could not load that flight plan file',
} as const;
