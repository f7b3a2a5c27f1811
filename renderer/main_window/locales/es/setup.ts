/**
 * Spanish wording for choosing the X-Plane folder on first use or after it has gone missing. The
 * missing text suggests a disconnected drive, and stillMissing follows a repeated failure. The
 * folder checks name the exact absent folder or file through path.
 */
export const setup = {
  title: 'Corvane',
  subtitle: 'Elige tu instalación de X-Plane para empezar',
  onComputer: 'Elige la carpeta de X-Plane en Corvane, en tu ordenador.',
  missing: 'X-Plane no está donde estaba. ¿Está conectada su unidad?',
  stillMissing: 'Sigue sin aparecer. Conecta su unidad o elige otra carpeta.',
  wrongFolder:
    '{{path}} no es una carpeta de X-Plane. Elige la que contiene el propio simulador, que suele llamarse X-Plane 12.',
  selectFolder: 'Elegir carpeta de X-Plane',
  changeFolder: 'Cambiar carpeta',
  failedToBrowse: 'No se pudo abrir el selector de carpetas',
  failedToSave: 'No se pudo guardar',
  folderGone: 'La carpeta no existe',
  folderLacksFolder: 'Falta la carpeta {{path}}',
  folderLacksFile: 'Falta el archivo {{path}}',
};
