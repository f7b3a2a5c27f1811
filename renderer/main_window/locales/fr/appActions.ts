/**
 * French messages for actions requested from outside the window, such as a link that loads a
 * flight plan. The confirmation names the host so that the user can judge the source before
 * downloading. The planFaults entries are lower-case fragments without a full stop because they
 * read as the reason after a colon: "Impossible de charger a.fms : le fichier est illisible".
 */
export const appActions = {
  airportNotFound: '{{icao}} n’est pas dans votre liste d’aéroports',
  aircraftNotFound: 'Aucun avion installé ne correspond à « {{name}} »',
  newStartNeeded: 'Pour utiliser {{flags}}, quittez d’abord Corvane et relancez-le',
  importConfirm: {
    title: 'Télécharger le plan de vol ?',
    description:
      'Un lien veut charger un plan de vol depuis {{host}}. Ne continuez que si vous faites confiance à l’origine du lien.',
    download: 'Télécharger',
    cancel: 'Annuler',
  },
  importDone: '{{fileName}} chargé',
  importFailed: 'Impossible de charger le plan de vol de {{host}} : {{reason}}',
  importFileFailed: 'Impossible de charger {{fileName}} : {{reason}}',
  planFaults: {
    noPlan: 'ce n’est pas un plan de vol X-Plane (.fms)',
    noAirports: 'il manque l’aéroport de départ ou d’arrivée',
    tooLarge: 'le fichier est trop grand pour un plan de vol',
    unreadable: 'le fichier est illisible',
  },
};
