/**
 * French text for the list of installed add-ons: counts per tab, versions, the delete confirmation
 * and failures. The tabStats forms are chosen by count alone, and French plural rules treat 0 like
 * 1, so an empty tab reads "0 add-on". The keys under errors are codes and must not be translated.
 * Their placeholders differ: NOT_FOUND needs path, HOLDS_AIRCRAFT needs files and INVALID_INPUT
 * needs field, while PERMISSION_DENIED needs none.
 */
export const browser = {
  tabStats_one: '{{count}} add-on (actifs : {{enabled}}, inactifs : {{disabled}})',
  tabStats_other: '{{count}} add-ons (actifs : {{enabled}}, inactifs : {{disabled}})',
  version: 'v{{version}}',
  versionUpdate: 'v{{current}} → {{latest}}',
  confirmDelete: 'Supprimer « {{name}} » ? C’est irréversible.',
  errors: {
    NOT_FOUND: 'Introuvable : {{path}}',
    SCAN_FAILED: 'Échec de l’analyse : {{reason}}',
    TOGGLE_FAILED: 'Changement impossible : {{reason}}',
    DELETE_FAILED: 'Suppression impossible : {{reason}}',
    HOLDS_AIRCRAFT:
      'Son dossier contient aussi d’autres avions : {{files}}. Déplacez-les avant de le supprimer.',
    PLUGIN_IN_USE: 'X-Plane utilise ce plugin. Fermez X-Plane et réessayez.',
    FILE_IN_USE: '{{fileName}} est ouvert dans un autre programme. Fermez-le et réessayez.',
    PERMISSION_DENIED:
      'Accès refusé. Le dossier X-Plane est à un emplacement protégé. Exécutez Corvane en tant qu’administrateur.',
    PATH_TRAVERSAL: 'Chemin dangereux refusé : {{path}}',
    INVALID_INPUT: 'Saisie non valide : {{field}}',
  },
};
