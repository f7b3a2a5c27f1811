/**
 * Spanish wording shown when part of the interface crashes. The noWebgl text covers a map that got
 * no graphics acceleration and lists likely causes, while sectionFailed names the one section that
 * did not load.
 */
export const errorBoundary = {
  description:
    'Se produjo un error inesperado. Puedes volver a intentarlo o recargar la aplicación.',
  errorDetails: 'Detalles del error',
  reloadApp: 'Recargar aplicación',
  noWebgl:
    'El mapa necesita aceleración gráfica y no la ha conseguido. Suele deberse a una sesión de Escritorio remoto, a la aceleración por hardware desactivada para Corvane o a un controlador gráfico que no arrancó. Vuelve a abrir Corvane; si sigue ocurriendo, reinicia el equipo.',
  sectionFailed: 'No se pudo cargar: {{name}}',
  retry: 'Reintentar',
};
