/**
 * Polish texts for the list of recent flights and for copying or restoring one. The number 10 in
 * emptyHint is plain text, not a placeholder, so it has to be edited by hand if the length of the
 * list changes.
 */
export const logbook = {
  clearAll: 'Usuń wszystkie',
  empty: 'Brak ostatnich lotów',
  emptyHint: 'Po uruchomieniu pojawi się tu 10 ostatnich lotów',
  shareHint:
    'Masz problem z lotem? Kliknij ikonę kopiowania, aby wysłać jego szczegóły autorom na Discordzie.',
  timeLive: 'Na żywo',
  coldAndDark: 'Cold & dark',
  ready: 'Gotowy do lotu',
  copyJson: 'Kopiuj JSON uruchomienia',
  copyJsonToast:
    'Skopiowano JSON uruchomienia. Jeśli ten lot sprawia problem, wklej go na Discordzie.',
  restore: 'Wczytaj te ustawienia',
};
