/**
 * German texts for installing, updating and removing one airport's scenery package from the
 * Gateway. The conflict dialog asks before installing because X-Plane uses the first active
 * package, so a new one may change nothing while another pack holds the same airport. The
 * upper-case keys under errors are codes rather than wording, so they stay untranslated;
 * INVALID_INPUT is worded as a missing X-Plane folder.
 */
export const gateway = {
  updateAvailable: 'Das Gateway hat eine neuere Version',
  installedFrom: 'Vom Gateway installiert, Einreichung {{id}}',
  credit: 'von {{artist}}, {{date}}',
  install: 'Installieren',
  update: 'Aktualisieren',
  installing: 'Wird installiert …',
  remove: 'Entfernen',
  viewOnGateway: 'Auf dem Gateway ansehen',
  installed: '{{icao}} vom Gateway installiert',
  restartHint: 'Starte X-Plane einmal, damit es das neue Paket findet.',
  removed: 'Gateway-Szenerie für {{icao}} entfernt',
  conflictTitle: '{{icao}} steckt schon in einem anderen Paket',
  conflictBody:
    '{{pack}} enthält diesen Flughafen. X-Plane nimmt das erste aktive Paket; eine Installation vom Gateway ändert also vielleicht nichts, solange du es nicht deaktivierst. Trotzdem installieren?',
  installAnyway: 'Trotzdem installieren',
  errors: {
    DOWNLOAD_FAILED:
      'Das Gateway hat nicht geantwortet. Prüfe die Verbindung und versuch es erneut.',
    BAD_PACKAGE: 'Das Gateway hat etwas geschickt, das kein Szeneriepaket ist.',
    INSTALL_FAILED: 'Das Paket konnte nicht installiert werden.',
    NOT_INSTALLED: 'Für diesen Flughafen ist kein Gateway-Paket installiert.',
    INVALID_INPUT: 'Lege zuerst den X-Plane-Ordner fest.',
  },
};
