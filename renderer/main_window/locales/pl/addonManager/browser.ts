/**
 * Polish texts for browsing, toggling and deleting installed add-ons. `tabStats_other` puts the
 * number after a colon, so the noun needn't agree with it: 5 gives "Dodatki: 5". The `errors` keys
 * are failure codes, and their placeholders differ from code to code, for instance `{{path}}` for
 * `NOT_FOUND` but `{{fileName}}` for `FILE_IN_USE`.
 */
export const browser = {
  tabStats_one: '{{count}} dodatek, włączone: {{enabled}}, wyłączone: {{disabled}}',
  tabStats_other: 'Dodatki: {{count}}, włączone: {{enabled}}, wyłączone: {{disabled}}',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Usunąć „{{name}}”? Tego nie można cofnąć.',
  errors: {
    NOT_FOUND: 'Nie znaleziono: {{path}}',
    SCAN_FAILED: 'Przeglądanie nie powiodło się: {{reason}}',
    TOGGLE_FAILED: 'Nie udało się przełączyć: {{reason}}',
    DELETE_FAILED: 'Nie udało się usunąć: {{reason}}',
    HOLDS_AIRCRAFT:
      'W tym folderze są też inne samoloty: {{files}}. Przenieś je, zanim go usuniesz.',
    PLUGIN_IN_USE: 'X-Plane używa tej wtyczki. Zamknij X-Plane i spróbuj ponownie.',
    FILE_IN_USE: 'Plik {{fileName}} jest otwarty w innym programie. Zamknij go i spróbuj ponownie.',
    PERMISSION_DENIED:
      'Odmowa dostępu. Folder X-Plane leży w chronionym miejscu. Uruchom Corvane jako administrator.',
    PATH_TRAVERSAL: 'Odrzucono niebezpieczną ścieżkę: {{path}}',
    INVALID_INPUT: 'Nieprawidłowa wartość: {{field}}',
  },
};
