/**
 * German texts for the list of recently started flights, which can be reloaded or copied as JSON
 * for a problem report. The 10 in emptyHint is plain text, not a placeholder, so it must be kept
 * in step with the list's limit by hand.
 */
export const logbook = {
  clearAll: 'Alle löschen',
  empty: 'Keine Flüge in letzter Zeit',
  emptyHint: 'Hier erscheinen die letzten 10 Flüge, die du in X-Plane gestartet hast',
  shareHint:
    'Gab es ein Problem mit einem Flug? Klick auf das Kopiersymbol und schick die Angaben dem Entwickler auf Discord.',
  timeLive: 'Live',
  coldAndDark: 'Cold & Dark',
  ready: 'Startklar',
  copyJson: 'Flugdaten als JSON kopieren',
  copyJsonToast:
    'Flugdaten kopiert. Füg sie auf Discord ein, wenn du mit diesem Flug ein Problem hast.',
  restore: 'Diesen Flug laden',
};
