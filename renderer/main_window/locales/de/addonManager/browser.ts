/**
 * Holds the German texts for the list of installed add-ons, with i18next filling in the double
 * braces. `tabStats` is looked up without its ending and `count` picks the form: 1 gives "1
 * Add-on", 3 gives "3 Add-ons". The keys under `errors` are codes, and each text needs the values
 * its placeholders name, such as `reason` or `files`.
 */
export const browser = {
  tabStats_one: '{{count}} Add-on, {{enabled}} an, {{disabled}} aus',
  tabStats_other: '{{count}} Add-ons, {{enabled}} an, {{disabled}} aus',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: '„{{name}}“ löschen? Das lässt sich nicht rückgängig machen.',
  errors: {
    NOT_FOUND: 'Nicht gefunden: {{path}}',
    SCAN_FAILED: 'Suche fehlgeschlagen: {{reason}}',
    TOGGLE_FAILED: 'Umschalten nicht möglich: {{reason}}',
    DELETE_FAILED: 'Löschen nicht möglich: {{reason}}',
    HOLDS_AIRCRAFT:
      'In seinem Ordner liegen auch andere Flugzeuge: {{files}}. Verschieb sie, bevor du es löschst.',
    PLUGIN_IN_USE: 'X-Plane benutzt dieses Plugin gerade. Schließ X-Plane und versuch es erneut.',
    FILE_IN_USE:
      '{{fileName}} ist in einem anderen Programm geöffnet. Schließ es und versuch es erneut.',
    PERMISSION_DENIED:
      'Zugriff verweigert. Der X-Plane-Ordner liegt an einem geschützten Ort. Führe Corvane als Administrator aus.',
    PATH_TRAVERSAL: 'Unsicherer Pfad abgelehnt: {{path}}',
    INVALID_INPUT: 'Ungültige Eingabe: {{field}}',
  },
};
