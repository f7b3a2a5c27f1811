/**
 * Polish texts for a crashed screen, a section that failed to load and a map without WebGL. The
 * last has its own message because its remedies are restarting the program and then the computer,
 * not pressing retry.
 */
export const errorBoundary = {
  description: 'Wystąpił nieoczekiwany błąd. Spróbuj ponownie albo wczytaj program od nowa.',
  errorDetails: 'Szczegóły błędu',
  reloadApp: 'Wczytaj od nowa',
  noWebgl:
    'Mapa potrzebuje akceleracji grafiki, ale nie mogła jej uzyskać. Zwykle przyczyną jest sesja Pulpitu zdalnego, wyłączona akceleracja sprzętowa dla Corvane lub sterownik grafiki, który się nie uruchomił. Uruchom Corvane ponownie; jeśli to nie pomoże, uruchom ponownie komputer.',
  sectionFailed: 'Nie udało się wczytać: {{name}}',
  retry: 'Ponów',
};
