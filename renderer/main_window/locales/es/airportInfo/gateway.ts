/**
 * Spanish wording for installing, updating and removing an airport's scenery pack from the
 * Gateway. Before an install, the conflict texts explain that X-Plane uses the first enabled pack,
 * so a new one may change nothing while another covers the airport. The conflict title takes icao
 * but the body takes pack, so both values are needed to show the full prompt. Failure texts are
 * keyed by upper-case code.
 */
export const gateway = {
  updateAvailable: 'El Gateway tiene una versión más reciente',
  installedFrom: 'Instalado desde el Gateway, envío {{id}}',
  credit: 'de {{artist}}, {{date}}',
  install: 'Instalar',
  update: 'Actualizar',
  installing: 'Instalando…',
  remove: 'Quitar',
  viewOnGateway: 'Ver en el Gateway',
  installed: '{{icao}} instalado desde el Gateway',
  restartHint: 'Inicia X-Plane una vez para que reconozca el nuevo paquete.',
  removed: 'Escenario del Gateway de {{icao}} quitado',
  conflictTitle: 'Otro paquete ya cubre {{icao}}',
  conflictBody:
    '{{pack}} ya incluye este aeropuerto. X-Plane usa el primer paquete activado, así que instalar desde el Gateway quizá no cambie nada hasta que lo desactives. ¿Instalar de todos modos?',
  installAnyway: 'Instalar igualmente',
  errors: {
    DOWNLOAD_FAILED: 'El Gateway no respondió. Revisa la conexión y vuelve a intentarlo.',
    BAD_PACKAGE: 'El Gateway envió algo que no es un paquete de escenario.',
    INSTALL_FAILED: 'No se pudo instalar el paquete.',
    NOT_INSTALLED: 'No hay ningún paquete del Gateway instalado para este aeropuerto.',
    INVALID_INPUT: 'Configura antes la carpeta de X-Plane.',
  },
};
