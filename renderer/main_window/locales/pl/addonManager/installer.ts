/**
 * Polish texts for installing add-ons, from drop zone through analysis, password and review to the
 * result. Pairs such as `installOne` and `installMany` are separate keys the caller picks between,
 * while `wrong_one` and `wrong_other` use plural suffixes. In `review`, `overwrite` keeps files
 * the new version doesn't replace, whereas `clean` first moves the old folder to a backup.
 * `warnings` let the install go on; `errors` report why it failed or was refused. Error keys mix
 * the app's own codes with system ones like `EACCES` and `EPERM`, which share one text.
 * `NOT_FOUND` here means that no X-Plane folder is set.
 */
export const installer = {
  dropZone: {
    title: 'Upuść pliki, aby zainstalować',
    subtitle: 'Archiwa ZIP, 7z lub RAR albo folder',
    browse: 'lub wybierz pliki',
    ariaLabel: 'Upuść lub kliknij, aby wybrać archiwa dodatków',
  },
  analyzing: 'Sprawdzanie plików',
  analyzingHint: 'Rozpoznawanie rodzaju i zawartości dodatków',
  analysisFailed: 'Nie udało się sprawdzić plików',
  noAddonFound:
    'W tym archiwum nie ma dodatku do X-Plane. Rozpakuj je: może zawierać instalator, inne archiwum albo pliki do skopiowania do dodatku, który już masz.',
  password: {
    title: 'Wymagane hasło',
    description: 'Plik {{name}} jest chroniony. Podaj hasło, aby kontynuować.',
    label: 'Hasło',
    unlock: 'Odblokuj',
    cancel: 'Anuluj',
    wrong_one: 'Błędne hasło. Została {{count}} próba.',
    wrong_other: 'Błędne hasło. Pozostałe próby: {{count}}.',
    tooMany:
      'Zbyt wiele błędnych haseł. Sprawdź hasło na stronie pobierania dodatku i spróbuj ponownie.',
  },
  detectedOne: 'Wykryto 1 dodatek',
  detectedMany: 'Wykryte dodatki: {{count}}',
  clear: 'Wyczyść',
  version: 'Wersja {{version}}',
  forAircraft: 'Dla {{aircraft}}',
  review: {
    alreadyInstalled: 'Już zainstalowano',
    installedVersion: 'Zainstalowana {{version}}',
    newVersion: 'Nowa {{version}}',
    installedCycle: 'Zainstalowany cykl {{cycle}}',
    newCycle: 'Nowy cykl {{cycle}}',
    overwrite: 'Nadpisz',
    overwriteHint:
      'Zachowuje pliki, których nowa wersja nie zastępuje, i kopię ustawień, które zastępuje.',
    clean: 'Czysta instalacja',
    cleanHint:
      'Najpierw przenosi stary folder do kopii zapasowej. Malowania, ustawienia i skrypty wracają na miejsce, reszta zostaje w kopii.',
    locked: 'Zablokowany. Aby go zastąpić, odblokuj go w Dodatkach i upuść plik ponownie.',
    installedIn: 'w {{folder}}',
    noneSelected: 'Wybierz przynajmniej jeden dodatek',
    backedUp: 'Poprzednie pliki są w kopii zapasowej: {{path}}',
  },
  backups: {
    title: 'Zastąpione przez instalacje',
    hint: 'Zostaje, dopóki tego nie wyrzucisz.',
    throwAway: 'Wyrzuć',
    confirm: 'Wyrzucić to, co zastąpiono w „{{name}}”? Tego nie można cofnąć.',
  },
  variant: {
    label: 'Wariant',
    asShipped: 'Oryginalny',
  },
  warnings: {
    LARGE_ADDON: 'Duży dodatek: {{gb}} GB',
    FLYWITHLUA_MISSING: 'FlyWithLua nie jest zainstalowane, więc skrypt na razie nie zadziała.',
    AIRCRAFT_NOT_FOUND:
      'Żaden zainstalowany samolot nie pasuje do {{aircraft}}. Malowanie trafi do Aircraft/Unknown; przenieś je do folderu liveries samolotu.',
    UNKNOWN_NAVDATA_PROVIDER:
      'Nieznany dostawca danych nawigacyjnych „{{name}}”. Dane trafią do Custom Data.',
    NESTED_ARCHIVE: 'Znaleziono wewnątrz {{name}}',
    LINKS_LEFT_OUT: 'Pominięto odnośniki, które donikąd nie prowadzą: {{names}}',
    OTHERS_LEFT_OUT: 'Znaleziono też, ale nie zostanie zainstalowane: {{names}}',
    MISSING_LIBRARIES:
      'Potrzebuje bibliotek, których brakuje: {{libraries}}. Zainstaluj je, bo inaczej części scenerii będą puste.',
  },
  installOne: 'Zainstaluj dodatek',
  installMany: 'Zainstaluj dodatki ({{count}})',
  installing: 'Instalowanie…',
  progress: 'Instalowanie {{current}} z {{total}}',
  successOne: 'Instalacja zakończona!',
  successMany: 'Zainstalowane dodatki: {{count}}',
  partialSuccess: 'Zainstalowane dodatki: {{success}} z {{total}}',
  installFailed: 'Instalacja nie powiodła się',
  successHint: 'Dodatki są gotowe do użycia',
  successSceneryHint:
    'Uruchom raz X-Plane, aby dodał nową scenerię do scenery_packs.ini. Corvane zmienia ten plik tylko na twoje wyraźne polecenie.',
  installMore: 'Zainstaluj więcej dodatków',
  errors: {
    NOT_ARCHIVE: 'To nie jest archiwum .zip, .7z ani .rar, ani folder.',
    SOURCE_NOT_FOUND: 'Archiwum nie ma już tam, gdzie było. Upuść je ponownie.',
    UNSUPPORTED_FORMAT:
      'Ten format archiwum nie jest obsługiwany. Podzielone pliki .z01 trzeba najpierw połączyć w jeden .zip.',
    PASSWORD_REQUIRED: 'To archiwum wymaga hasła.',
    INVALID_PASSWORD: 'Błędne hasło do tego archiwum.',
    EXTRACTION_FAILED:
      'Nie udało się odczytać archiwum. Może być niepełne lub uszkodzone; pobierz je ponownie.',
    MISSING_VOLUME:
      'Brakuje części {{missing}} tego podzielonego archiwum. Umieść wszystkie części w jednym folderze.',
    VERIFY_MARKERS: 'Rozpakowany folder nie jest pełnym dodatkiem, więc nic nie zmieniono.',
    VERIFY_FAILED:
      'Po instalacji niektóre pliki nie trafiły na miejsce: {{files}}. Zainstaluj ponownie.',
    PATH_TRAVERSAL: 'Archiwum zawiera niebezpieczne ścieżki plików i zostało odrzucone.',
    SIZE_EXCEEDED: 'Archiwum jest za duże, aby je zainstalować.',
    SUSPICIOUS_RATIO: 'Archiwum wygląda na bombę zip i zostało odrzucone.',
    DISK_SPACE: 'Za mało wolnego miejsca na dysku.',
    INSTALL_FAILED: 'Instalacja nie powiodła się.',
    LOCKED: 'Ten dodatek jest zablokowany przez ciebie. Najpierw odblokuj go w Dodatkach.',
    HOLDS_AIRCRAFT:
      'W tym folderze są też inne samoloty: {{files}}. Najpierw je przenieś albo wybierz „Nadpisz”.',
    TARGET_AWAY:
      'Folder dodatku jest na dysku, który nie jest podłączony. Nic nie zmieniono; podłącz dysk i zainstaluj ponownie.',
    NOT_FOUND: 'Nie ustawiono folderu X-Plane.',
    EACCES: 'Corvane nie może zapisywać w folderze X-Plane. Sprawdź uprawnienia folderu.',
    EPERM: 'Corvane nie może zapisywać w folderze X-Plane. Sprawdź uprawnienia folderu.',
    ENOSPC: 'Dysk jest pełny.',
    EBUSY: 'Plik jest w użyciu. Zamknij X-Plane i spróbuj ponownie.',
    ENAMETOOLONG: 'Ścieżka pliku jest za długa dla tego systemu.',
    UNKNOWN: 'Podczas instalacji coś poszło nie tak.',
  },
};
