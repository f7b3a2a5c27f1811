/**
 * Holds the Italian texts for the list of installed add-ons: the totals, versions, the question
 * before deleting and the errors. Both `tabStats` forms are alike because "add-on" does not change
 * in Italian, and figures follow their adjectives: 12, 10 and 2 give "12 add-on, attivi 10,
 * disattivati 2". `current` in `versionUpdate` is also a name that i18n.ts treats as a count, so a
 * version must be passed as a string; a number would be written like a count. Error keys are
 * codes, and each text names the values it needs, such as `files` or `fileName`.
 */
export const browser = {
  tabStats_one: '{{count}} add-on, attivi {{enabled}}, disattivati {{disabled}}',
  tabStats_other: '{{count}} add-on, attivi {{enabled}}, disattivati {{disabled}}',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Eliminare «{{name}}»? L’operazione non si può annullare.',
  errors: {
    NOT_FOUND: 'Non trovato: {{path}}',
    SCAN_FAILED: 'Scansione non riuscita: {{reason}}',
    TOGGLE_FAILED: 'Impossibile attivare o disattivare: {{reason}}',
    DELETE_FAILED: 'Impossibile eliminare: {{reason}}',
    HOLDS_AIRCRAFT:
      'La sua cartella contiene anche altri aerei: {{files}}. Spostali prima di eliminarlo.',
    PLUGIN_IN_USE: 'X-Plane sta usando questo plugin. Chiudi X-Plane e riprova.',
    FILE_IN_USE: '{{fileName}} è aperto in un altro programma. Chiudilo e riprova.',
    PERMISSION_DENIED:
      'Autorizzazione negata. La cartella di X-Plane è in una posizione protetta. Avvia Corvane come amministratore.',
    PATH_TRAVERSAL: 'Percorso non sicuro rifiutato: {{path}}',
    INVALID_INPUT: 'Dato non valido: {{field}}',
  },
};
