/**
 * Spanish wording for the list of recent flights, with actions to reload a setup or copy its JSON.
 * The limit of 10 flights is written into emptyHint rather than passed in, so it must be edited by
 * hand if that limit changes.
 */
export const logbook = {
  clearAll: 'Borrar todo',
  empty: 'No hay vuelos recientes',
  emptyHint: 'Tus 10 últimos vuelos aparecerán aquí después de iniciarlos',
  shareHint:
    '¿Has tenido un problema con un vuelo? Haz clic en el icono de copiar para compartir sus detalles con el desarrollador en Discord.',
  timeLive: 'En vivo',
  coldAndDark: 'Cold & dark',
  ready: 'Listo para volar',
  copyJson: 'Copiar JSON del inicio',
  copyJsonToast:
    'JSON del inicio copiado. Pégalo en Discord si has tenido un problema con este vuelo.',
  restore: 'Cargar esta configuración',
};
