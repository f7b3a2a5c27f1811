/**
 * Polish texts for loading navigation data: progress, finished steps, file faults and access hints
 * per operating system. The faults are lowercase clauses that fit the reason slot, so a file x.dat
 * with cutOff reads "Nie można użyć pliku x.dat: jest ucięty." The two file messages differ in
 * outcome: with ignoredFile X-Plane's own data takes over, with unusableFile the data stays absent
 * until the file is replaced. Scenery progress shows a pair such as 3/40. The texts for checking,
 * being up to date and failing exist both at the top level and under messages, so rewording one
 * leaves the other unchanged.
 */
export const loading = {
  title: 'Corvane',
  badge: 'Wczytywanie danych',
  failed: 'Wczytywanie nie powiodło się',
  initializing: 'Przygotowywanie…',
  pathNotConfigured: 'Nie ustawiono folderu X-Plane',
  configurationRequired: 'Wymagana konfiguracja',
  configureXPlanePath: 'Ustaw folder X-Plane',
  verifying: 'Sprawdzanie zmian…',
  upToDate: 'Wszystko jest aktualne',
  stillWorking: 'Praca trwa, ostatni postęp {{seconds}} s temu',
  ignoredFile: 'Nie można użyć pliku {{path}}: {{reason}}. Zastępują go dane samego X-Plane.',
  unusableFile:
    'Nie można użyć pliku {{path}}: {{reason}}. Jego danych będzie brakować, dopóki nie zastąpisz pliku.',
  faults: {
    missing: 'nie ma go na miejscu',
    unreadable: 'nie da się go odczytać',
    noNavData: 'nie zawiera danych nawigacyjnych',
    oldFormat: 'ma format starszego X-Plane',
    cutOff: 'jest ucięty',
  },
  steps: {
    airports: 'Lotniska',
    navaids: 'Pomoce nawigacyjne',
    waypoints: 'Punkty trasy',
    airspaces: 'Przestrzenie powietrzne',
    airways: 'Drogi lotnicze',
  },
  messages: {
    checking: 'Sprawdzanie zmian…',
    upToDate: 'Wszystko jest aktualne',
    firstLaunch: 'Pierwsze uruchomienie: tworzenie bazy danych…',
    sceneryChanged: 'Wykryto zmiany w sceneriach: odbudowa bazy danych…',
    globalAirports: 'Odczyt Global Airports…',
    customScenery: 'Przeglądanie Custom Scenery {{current}}/{{total}}',
    savingDatabase: 'Zapisywanie w bazie danych…',
    airportsDone: 'Wczytano lotniska',
    airportList: 'Wczytywanie listy lotnisk…',
    navaids: 'Wczytywanie pomocy nawigacyjnych…',
    navaidsDone: 'Wczytano pomoce nawigacyjne',
    waypoints: 'Wczytywanie punktów trasy…',
    waypointsDone: 'Wczytano punkty trasy',
    airspaces: 'Wczytywanie przestrzeni powietrznych…',
    airspacesDone: 'Wczytano przestrzenie powietrzne',
    airways: 'Wczytywanie dróg lotniczych…',
    airwaysDone: 'Wczytano drogi lotnicze',
    complete: 'Wczytano wszystkie dane',
    failed: 'Wczytywanie nie powiodło się',
  },
  details: {
    globalAirports: 'Global Airports',
  },
  hints: {
    permissionMac:
      'macOS blokuje dostęp do plików. W Ustawieniach systemowych > Prywatność i ochrona > Pliki i foldery zezwól na dostęp programowi Corvane, a potem uruchom go ponownie.',
    permissionWindows:
      'Windows blokuje dostęp do plików. Kliknij Corvane prawym przyciskiem i wybierz „Uruchom jako administrator” albo sprawdź uprawnienia folderu w oknie Właściwości > Zabezpieczenia.',
    permissionLinux:
      'Odmowa dostępu. Sprawdź, czy możesz odczytywać folder X-Plane, albo wykonaj chmod +r na tym pliku.',
    fileBusy:
      'Plik jest zablokowany przez inny program. Zamknij X-Plane i narzędzia do scenerii lub dodatków, a potem spróbuj ponownie.',
  },
};
