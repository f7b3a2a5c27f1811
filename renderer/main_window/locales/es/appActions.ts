/**
 * Spanish feedback for actions requested from outside the interface, such as a link that loads a
 * flight plan. The planFaults entries are lower-case fragments without a full stop, shaped to fill
 * reason after the colon: with fileName "a.fms" and tooLarge, importFileFailed reads "No se pudo
 * cargar a.fms: es demasiado grande para ser un plan de vuelo".
 */
export const appActions = {
  airportNotFound: '{{icao}} no está en tu lista de aeropuertos',
  aircraftNotFound: 'Ningún avión instalado coincide con «{{name}}»',
  newStartNeeded: 'Para usar {{flags}}, cierra antes Corvane y vuelve a abrirlo',
  importConfirm: {
    title: '¿Descargar el plan de vuelo?',
    description:
      'Un enlace quiere cargar un plan de vuelo desde {{host}}. Continúa solo si te fías del origen del enlace.',
    download: 'Descargar',
    cancel: 'Cancelar',
  },
  importDone: 'Cargado: {{fileName}}',
  importFailed: 'No se pudo cargar el plan de vuelo de {{host}}: {{reason}}',
  importFileFailed: 'No se pudo cargar {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: 'no es un plan de vuelo de X-Plane (.fms)',
    noAirports: 'le falta el aeropuerto de salida o el de llegada',
    tooLarge: 'es demasiado grande para ser un plan de vuelo',
    unreadable: 'no se puede leer',
  },
};
