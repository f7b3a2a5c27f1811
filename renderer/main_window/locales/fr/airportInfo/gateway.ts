/**
 * French text for installing, updating and removing an airport's scenery from the Gateway. The
 * conflict text explains why the question is asked: X-Plane takes the first enabled pack, so an
 * installed one may change nothing while the other stays enabled. The keys under errors are codes
 * to be kept as written. INVALID_INPUT is worded as a missing X-Plane folder, so it suits that
 * cause and not bad input in general.
 */
export const gateway = {
  updateAvailable: 'Le Gateway a une version plus récente',
  installedFrom: 'Installé depuis le Gateway, envoi {{id}}',
  credit: 'par {{artist}}, {{date}}',
  install: 'Installer',
  update: 'Mettre à jour',
  installing: 'Installation…',
  remove: 'Retirer',
  viewOnGateway: 'Voir sur le Gateway',
  installed: '{{icao}} installé depuis le Gateway',
  restartHint: 'Lancez X-Plane une fois pour qu’il trouve le nouveau pack.',
  removed: 'Scène Gateway de {{icao}} retirée',
  conflictTitle: 'Un autre pack couvre déjà {{icao}}',
  conflictBody:
    '{{pack}} contient cet aéroport. X-Plane prend le premier pack activé : installer depuis le Gateway ne changera peut-être rien tant que vous ne le désactivez pas. Installer quand même ?',
  installAnyway: 'Installer quand même',
  errors: {
    DOWNLOAD_FAILED: 'Le Gateway n’a pas répondu. Vérifiez la connexion et réessayez.',
    BAD_PACKAGE: 'Le Gateway a envoyé autre chose qu’un pack de scène.',
    INSTALL_FAILED: 'Le pack n’a pas pu être installé.',
    NOT_INSTALLED: 'Aucun pack du Gateway n’est installé pour cet aéroport.',
    INVALID_INPUT: 'Définissez d’abord le dossier X-Plane.',
  },
};
