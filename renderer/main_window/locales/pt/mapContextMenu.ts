/**
 * Map context menu labels. Elevation and the measured total take a finished value with its unit,
 * because the text adds none.
 */
export const mapContextMenu = {
  elevation: 'Elevação {{value}}',
  startHere: 'Posição livre aqui',
  copyCoordinates: 'Copiar coordenadas',
  copyForIns: 'Copiar para INS',
  coordinatesCopied: 'Coordenadas copiadas',
  measureFromHere: 'Medir a partir daqui',
  removePoint: 'Remover ponto',
  clearMeasurement: 'Limpar medição',
  measureTotal: 'Total {{value}}',
  centerHere: 'Centralizar o mapa aqui',
};
