/**
 * Polish messages for opening an airport, an aircraft or a flight plan from outside the normal
 * screens, including the confirmation that names the host before a download. The planFaults texts
 * are lowercase clauses without a full stop, so they read on after the colon in the two import
 * failure messages: a.fms with tooLarge gives "Nie udało się wczytać a.fms: plik jest za duży jak
 * na plan lotu".
 */
export const appActions = {
  airportNotFound: 'Na liście lotnisk nie ma {{icao}}',
  aircraftNotFound: 'Żaden zainstalowany samolot nie pasuje do „{{name}}”',
  newStartNeeded: 'Aby użyć {{flags}}, najpierw zakończ Corvane i uruchom go ponownie',
  importConfirm: {
    title: 'Pobrać plan lotu?',
    description:
      'Link chce wczytać plan lotu z {{host}}. Kontynuuj tylko wtedy, gdy ufasz źródłu linku.',
    download: 'Pobierz',
    cancel: 'Anuluj',
  },
  importDone: 'Wczytano {{fileName}}',
  importFailed: 'Nie udało się wczytać planu lotu z {{host}}: {{reason}}',
  importFileFailed: 'Nie udało się wczytać {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: 'to nie jest plan lotu X-Plane (.fms)',
    noAirports: 'brakuje lotniska odlotu lub przylotu',
    tooLarge: 'plik jest za duży jak na plan lotu',
    unreadable: 'nie da się go odczytać',
  },
};
