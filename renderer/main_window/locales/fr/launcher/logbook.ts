/**
 * French text for the list of recent flights, from which a setup can be restored or copied as
 * JSON. The limit of 10 flights is written into emptyHint, so it must be changed by hand if the
 * list keeps a different number.
 */
export const logbook = {
  clearAll: 'Tout effacer',
  empty: 'Aucun vol récent',
  emptyHint: 'Vos 10 derniers vols apparaîtront ici après leur lancement',
  shareHint:
    'Un problème avec un vol ? Cliquez sur l’icône de copie pour transmettre ses détails au développeur sur Discord.',
  timeLive: 'En direct',
  coldAndDark: 'Cold & dark',
  ready: 'Prêt à voler',
  copyJson: 'Copier le JSON du lancement',
  copyJsonToast: 'JSON du lancement copié. Collez-le sur Discord si ce vol vous pose problème.',
  restore: 'Reprendre cette préparation',
};
