/**
 * Spanish wording for browsing installed add-ons: counts, version labels, the delete prompt and
 * failure messages. The _one and _other endings are i18next plural forms chosen by count, so count
 * 3 with 2 enabled and 1 disabled reads "3 complementos (activados: 2, desactivados: 1)".
 * Placeholders inside double braces are filled at lookup and must keep their exact names.
 */
export const browser = {
  tabStats_one: '{{count}} complemento (activados: {{enabled}}, desactivados: {{disabled}})',
  tabStats_other: '{{count}} complementos (activados: {{enabled}}, desactivados: {{disabled}})',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: '¿Eliminar «{{name}}»? No se puede deshacer.',
  errors: {
    NOT_FOUND: 'No encontrado: {{path}}',
    SCAN_FAILED: 'Error al examinar: {{reason}}',
    TOGGLE_FAILED: 'No se pudo cambiar: {{reason}}',
    DELETE_FAILED: 'No se pudo eliminar: {{reason}}',
    HOLDS_AIRCRAFT:
      'Su carpeta contiene también otros aviones: {{files}}. Sácalos antes de eliminarlo.',
    PLUGIN_IN_USE: 'X-Plane está usando este plugin. Cierra X-Plane y vuelve a intentarlo.',
    FILE_IN_USE: '{{fileName}} está abierto en otro programa. Ciérralo y vuelve a intentarlo.',
    PERMISSION_DENIED:
      'Permiso denegado. La carpeta de X-Plane está en una ubicación protegida. Ejecuta Corvane como administrador.',
    PATH_TRAVERSAL: 'Ruta no segura rechazada: {{path}}',
    INVALID_INPUT: 'Dato no válido: {{field}}',
  },
};
