/**
 * Polish texts for installing, updating and removing an airport's scenery from Gateway. X-Plane
 * uses the first enabled pack that holds an airport, so `conflictBody` warns that a new pack may
 * change nothing and asks before `installAnyway`. `INVALID_INPUT` here tells the user to set the
 * X-Plane folder, unlike the add-on browser's text for the same code, which names a field.
 */
export const gateway = {
  updateAvailable: 'Gateway ma nowsze wydanie',
  installedFrom: 'Zainstalowano z Gateway, zgłoszenie {{id}}',
  credit: '{{artist}}, {{date}}',
  install: 'Zainstaluj',
  update: 'Zaktualizuj',
  installing: 'Instalowanie…',
  remove: 'Usuń',
  viewOnGateway: 'Zobacz w Gateway',
  installed: 'Zainstalowano {{icao}} z Gateway',
  restartHint: 'Uruchom raz X-Plane, aby wczytał nowy pakiet.',
  removed: 'Usunięto scenerię {{icao}} z Gateway',
  conflictTitle: 'Inny pakiet zawiera już {{icao}}',
  conflictBody:
    'To lotnisko jest już w pakiecie {{pack}}. X-Plane używa pierwszego włączonego pakietu, więc instalacja z Gateway może nic nie zmienić, dopóki go nie wyłączysz. Zainstalować mimo to?',
  installAnyway: 'Zainstaluj mimo to',
  errors: {
    DOWNLOAD_FAILED: 'Gateway nie odpowiada. Sprawdź połączenie i spróbuj ponownie.',
    BAD_PACKAGE: 'Gateway przysłał coś, co nie jest pakietem scenerii.',
    INSTALL_FAILED: 'Nie udało się zainstalować pakietu.',
    NOT_INSTALLED: 'Dla tego lotniska nie zainstalowano pakietu z Gateway.',
    INVALID_INPUT: 'Najpierw ustaw folder X-Plane.',
  },
};
