/**
 * Spanish wording for installing add-ons, from dropping files through analysis, password entry,
 * review and progress to the result. Two plural schemes live side by side: password.wrong_one and
 * wrong_other follow the i18next suffix convention, while pairs such as detectedOne and
 * detectedMany are ordinary keys, so the calling code has to pick one, and detectedOne has its 1
 * written in. Warnings describe things found in an add-on, whereas errors say why an archive or
 * installation failed. The HOLDS_AIRCRAFT error quotes the label «Sobrescribir», so it must change
 * together with review.overwrite.
 */
export const installer = {
  dropZone: {
    title: 'Suelta archivos para instalarlos',
    subtitle: 'Archivos ZIP, 7z o RAR, o una carpeta',
    browse: 'o elige archivos',
    ariaLabel: 'Suelta archivos comprimidos de complementos o haz clic para elegirlos',
  },
  analyzing: 'Analizando archivos',
  analyzingHint: 'Detectando tipos de complemento y contenido',
  analysisFailed: 'No se pudieron analizar los archivos',
  noAddonFound:
    'En este archivo no hay ningún complemento de X-Plane. Extráelo: puede contener un instalador, otro archivo comprimido o archivos que copiar en un complemento que ya tienes.',
  password: {
    title: 'Se necesita una contraseña',
    description: '{{name}} está protegido. Escribe su contraseña para continuar.',
    label: 'Contraseña',
    unlock: 'Desbloquear',
    cancel: 'Cancelar',
    wrong_one: 'Contraseña incorrecta. Queda {{count}} intento.',
    wrong_other: 'Contraseña incorrecta. Quedan {{count}} intentos.',
    tooMany:
      'Demasiadas contraseñas incorrectas. Compruébala en la página de descarga del complemento y vuelve a intentarlo.',
  },
  detectedOne: '1 complemento detectado',
  detectedMany: '{{count}} complementos detectados',
  clear: 'Quitar todo',
  version: 'Versión {{version}}',
  forAircraft: 'Para {{aircraft}}',
  review: {
    alreadyInstalled: 'Ya instalado',
    installedVersion: 'Instalada: {{version}}',
    newVersion: 'Nueva: {{version}}',
    installedCycle: 'Ciclo instalado: {{cycle}}',
    newCycle: 'Ciclo nuevo: {{cycle}}',
    overwrite: 'Sobrescribir',
    overwriteHint:
      'Conserva los archivos que la versión nueva no sustituye y una copia de los ajustes que sí.',
    clean: 'Instalación limpia',
    cleanHint:
      'Antes mueve la carpeta antigua a una copia de seguridad. Las libreas, los ajustes y los scripts se recuperan; el resto se queda en la copia.',
    locked:
      'Bloqueado. Para sustituirlo, desbloquéalo en Complementos y vuelve a soltar el archivo.',
    installedIn: 'en {{folder}}',
    noneSelected: 'Elige al menos un complemento para instalar',
    backedUp: 'Copia de los archivos anteriores en {{path}}',
  },
  backups: {
    title: 'Sustituido por instalaciones',
    hint: 'Se conserva hasta que lo deseches.',
    throwAway: 'Desechar',
    confirm: '¿Desechar lo que se sustituyó de «{{name}}»? No se puede deshacer.',
  },
  variant: {
    label: 'Variante',
    asShipped: 'Tal como viene',
  },
  warnings: {
    LARGE_ADDON: 'Complemento grande: {{gb}} GB',
    FLYWITHLUA_MISSING:
      'FlyWithLua no está instalado, así que el script no funcionará hasta que lo esté.',
    AIRCRAFT_NOT_FOUND:
      'Ningún avión instalado coincide con {{aircraft}}. La librea irá a Aircraft/Unknown; muévela a la carpeta liveries del avión.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Proveedor de datos de navegación desconocido: «{{name}}». Se instala en Custom Data.',
    NESTED_ARCHIVE: 'Encontrado dentro de {{name}}',
    LINKS_LEFT_OUT: 'Se omitieron enlaces que no llevan a ninguna parte: {{names}}',
    OTHERS_LEFT_OUT: 'También se encontró, pero no se instala: {{names}}',
    MISSING_LIBRARIES:
      'Necesita bibliotecas que no están instaladas: {{libraries}}. Instálalas o parte del escenario quedará vacía.',
  },
  installOne: 'Instalar complemento',
  installMany: 'Instalar {{count}} complementos',
  installing: 'Instalando…',
  progress: 'Instalando {{current}} de {{total}}',
  successOne: '¡Instalación completada!',
  successMany: '¡{{count}} complementos instalados!',
  partialSuccess: 'Complementos instalados: {{success}} de {{total}}',
  installFailed: 'Error de instalación',
  successHint: 'Tus complementos están listos para usar',
  successSceneryHint:
    'Inicia X-Plane una vez para que añada el escenario nuevo a scenery_packs.ini. Corvane solo cambia ese archivo cuando se lo pides expresamente.',
  installMore: 'Instalar más complementos',
  errors: {
    NOT_ARCHIVE: 'No es un archivo .zip, .7z o .rar, ni una carpeta.',
    SOURCE_NOT_FOUND: 'El archivo ya no está donde estaba. Vuelve a soltarlo.',
    UNSUPPORTED_FORMAT:
      'Este formato de archivo no es compatible. Los zip divididos en .z01 hay que unirlos antes en un solo .zip.',
    PASSWORD_REQUIRED: 'Este archivo necesita una contraseña.',
    INVALID_PASSWORD: 'Contraseña incorrecta para este archivo.',
    EXTRACTION_FAILED:
      'No se pudo leer el archivo. Puede estar incompleto o dañado; descárgalo de nuevo.',
    MISSING_VOLUME:
      'Falta la parte {{missing}} de este archivo dividido. Pon todas las partes en la misma carpeta.',
    VERIFY_MARKERS:
      'La carpeta extraída no es un complemento completo, así que no se ha cambiado nada.',
    VERIFY_FAILED:
      'Algunos archivos no quedaron en su sitio tras la instalación: {{files}}. Instálalo de nuevo.',
    PATH_TRAVERSAL: 'El archivo contiene rutas no seguras y se ha rechazado.',
    SIZE_EXCEEDED: 'El archivo es demasiado grande para instalarlo.',
    SUSPICIOUS_RATIO: 'El archivo parece una bomba zip y se ha rechazado.',
    DISK_SPACE: 'No hay suficiente espacio libre en el disco.',
    INSTALL_FAILED: 'La instalación ha fallado.',
    LOCKED: 'Lo tienes bloqueado. Desbloquéalo antes en Complementos.',
    HOLDS_AIRCRAFT:
      'Su carpeta contiene también otros aviones: {{files}}. Sácalos antes o elige «Sobrescribir».',
    TARGET_AWAY:
      'Su carpeta está en una unidad que no está conectada. No se ha cambiado nada; conecta la unidad e instala de nuevo.',
    NOT_FOUND: 'La carpeta de X-Plane no está configurada.',
    EACCES:
      'Corvane no puede escribir en la carpeta de X-Plane. Revisa los permisos de la carpeta.',
    EPERM: 'Corvane no puede escribir en la carpeta de X-Plane. Revisa los permisos de la carpeta.',
    ENOSPC: 'La unidad está llena.',
    EBUSY: 'Hay un archivo en uso. Cierra X-Plane y vuelve a intentarlo.',
    ENAMETOOLONG: 'Una ruta de archivo es demasiado larga para este sistema.',
    UNKNOWN: 'Algo ha fallado durante la instalación.',
  },
};
