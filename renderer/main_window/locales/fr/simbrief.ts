/**
 * Holds the French texts for fetching the latest SimBrief plan, reading its briefing and exporting
 * it. The texts under `errors` separate what the user can mend, such as a wrong name or no plan
 * yet, from an outage where waiting is the advice; of these, `refused` alone takes a `reason`.
 * `sigmetsTitle` needs no plural forms since its number stands in brackets: 3 gives "SIGMET en
 * vigueur (3)". In `export`, `bulkSummary` with 2 and 3 reads "2 envoyés sur 3".
 * settings/simbrief.ts exports the same name, but its texts sit under `settings`, so check the
 * path when importing.
 */
export const simbrief = {
  title: 'Importer de SimBrief',
  description: 'Récupérer votre dernier plan de vol SimBrief',
  notConfigured: 'SimBrief n’est pas configuré',
  configurePilotId:
    'Ajoutez votre nom d’utilisateur SimBrief ou votre Pilot ID dans Paramètres > SimBrief',
  fetching: 'Récupération du plan de vol…',
  fetchError: 'Impossible de récupérer le plan de vol',
  ready: 'Prêt',
  clickToFetch: 'Récupérer votre dernier plan de vol SimBrief',
  fetchLatest: 'Récupérer le dernier',
  refetch: 'Actualiser',
  openFullBriefing: 'Ouvrir le dossier de vol complet',
  errors: {
    invalid_user: 'Cela ne ressemble pas à un nom d’utilisateur SimBrief ni à un Pilot ID.',
    unknown_user: 'SimBrief ne connaît pas ce nom d’utilisateur ou ce Pilot ID.',
    no_plan: 'Aucun plan de vol trouvé. Créez-en d’abord un sur le site de SimBrief.',
    refused: 'SimBrief n’a pas de plan de vol pour vous : {{reason}}',
    bad_response: 'La réponse de SimBrief était illisible. Réessayez dans un instant.',
    out_of_service: 'SimBrief est hors service. Réessayez dans quelques minutes.',
    network: 'Impossible de joindre le site de SimBrief. Vérifiez votre connexion et réessayez.',
  },
  briefing: {
    sigmetsTitle: 'SIGMET en vigueur ({{count}})',
    sigmetsDesc: 'Alertes météo importantes sur votre route : turbulences, givrage, orages, etc.',
    noSigmets: 'Aucune alerte météo importante sur la route',
    firTitle: 'FIR traversées',
    firDesc: 'Régions de contrôle aérien que traverse votre vol',
    notamsTitle: 'NOTAM',
    notamsDesc:
      'Avis d’exploitation : fermetures d’aéroports, changements de pistes et autres alertes',
    noNotams: 'Aucun NOTAM disponible',
    transAltTitle: 'Altitudes de transition',
    transAltDesc:
      'L’altitude où vous passez du QNH local à la pression standard (STD) : calez votre altimètre en conséquence',
  },
  export: {
    success: '{{filename}} écrit vers {{label}}',
    failure: 'Export impossible vers {{label}} : {{reason}}',
    bulkSummary: '{{ok}} envoyés sur {{total}}',
  },
};
