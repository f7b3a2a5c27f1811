/**
 * Spanish text for the two stages of an update: first available for download, then downloaded and
 * waiting for a restart. Each stage has its own dismiss label, so either can be reworded alone.
 */
export const update = {
  available: {
    title: 'Actualización disponible',
    description: 'Corvane {{version}} se puede descargar',
    download: 'Descargar',
    dismiss: 'Más tarde',
  },
  ready: {
    title: 'Actualización lista',
    description: 'Corvane {{version}} se instalará al reiniciar',
    restart: 'Reiniciar ahora',
    dismiss: 'Más tarde',
  },
};
