/*
 * Gathers the Polish texts for setting up a flight, starting X-Plane and changing the flight in a
 * simulator that already runs. Four larger groups come from sibling modules and are joined here
 * with the texts written in place, which makes one nested object. The texts follow a launch from
 * its buttons through the waiting stages to success, cancellation or one of many failures. Names
 * in double braces are filled in at display time, so they must keep their exact spelling even when
 * the sentence around them is reworded.
 */
import { aircraft } from './aircraft';
import { logbook } from './logbook';
import { weather } from './weather';
import { weatherDialog } from './weatherDialog';

/**
 * Imported groups use shorthand properties, so renaming an import also changes its key;
 * weatherModal and weatherDialog are separate groups. Each spawnError text pairs one cause with
 * its own remedy: port 8086 held by another program asks the user to close that program and
 * restart X-Plane, because X-Plane will not try the port again in the same run.
 * spawnErrorMaybeLoading ends in a colon and needs further text after it. Weight amounts must
 * arrive with their unit, as in "500 kg ponad maksimum", while the sunset and sunrise texts add
 * their own units: h 2 and m 5 give "2h 5m do zachodu słońca".
 */
export const launcher = {
  title: 'Ustawienia lotu',
  launch: 'Uruchom X-Plane',
  launching: 'Uruchamianie…',
  changeFlight: 'Zmień lot',
  changingFlight: 'Zmienianie…',
  waiting: {
    companion: 'Uruchamianie: {{name}}',
    delay: '{{names}}: {{seconds}} s wyprzedzenia przed X-Plane',
    start: 'Czekanie, aż X-Plane się uruchomi',
    flight: 'Czekanie, aż X-Plane wczyta lot. Może to potrwać kilka minut.',
  },
  givenUp: 'Anulowano uruchamianie',
  givenUpLate: 'Corvane nie czeka już na X-Plane. Lot może mimo to się rozpocząć.',
  xplaneRunning: 'X-Plane działa. Lot zostanie zmieniony przez API.',
  selectDeparture: 'Wybierz na mapie miejsce odlotu',
  selectAircraft: 'Wybierz samolot',
  xplaneVersion: 'XP{{version}}',
  xplaneVersionTitle: 'Zapisany dla X-Plane {{version}}',
  weightFuelLabel: 'Masa i paliwo',
  spawnErrorMissing:
    'Pod podaną ścieżką nie ma programu X-Plane. Sprawdź folder X-Plane w Ustawieniach.',
  spawnErrorGeneric:
    'Nie udało się uruchomić X-Plane. Szczegóły są w logu (Ustawienia > Logi X-Plane).',
  spawnErrorNeedsAdmin:
    'Windows odmówił uruchomienia X-Plane. Może potrzebować uprawnień administratora albo blokuje go antywirus. Spróbuj uruchomić Corvane jako administrator.',
  spawnErrorAccessBlocked:
    'Windows odmówił uruchomienia X-Plane, choć Corvane działa już jako administrator, więc nie chodzi o uprawnienia. Najpewniej blokuje go antywirus lub kontrolowany dostęp do folderów. Zezwól na folder X-Plane i spróbuj ponownie.',
  spawnErrorNotAllowed:
    'System odmówił uruchomienia X-Plane. Sprawdź, czy możesz uruchamiać program w folderze X-Plane.',
  spawnErrorStarting:
    'X-Plane jeszcze się uruchamia. Poczekaj, aż się wczyta, a potem zmień tu lot.',
  spawnErrorMaybeLoading: 'Jeśli X-Plane jeszcze się ładuje, poczekaj, aż skończy. Jeśli nie:',
  spawnErrorApiUnreachable:
    'X-Plane działa, ale Corvane nie może połączyć się z nim na porcie {{port}}. Gdy X-Plane się uruchamiał, port zajął inny program, a X-Plane nie spróbuje ponownie aż do następnego uruchomienia. Zamknij tamten program i uruchom X-Plane ponownie.',
  spawnErrorApiHeldBy:
    'X-Plane działa, ale Corvane nie może połączyć się z nim na porcie {{port}}. Tego portu używa {{name}}, więc X-Plane uruchomił się bez web API i nie spróbuje ponownie aż do następnego uruchomienia. Zamknij {{name}} i uruchom X-Plane ponownie.',
  spawnErrorApiHeldByXPlane:
    'X-Plane działa, ale Corvane nie może połączyć się z nim na porcie {{port}}. Port trzyma inny proces X-Plane albo X-Plane ma odrzucać ruch przychodzący. Zakończ zbędne procesy X-Plane, sprawdź w X-Plane Settings → Network i uruchom X-Plane ponownie.',
  spawnErrorXPlaneTooOld: 'Corvane wymaga X-Plane 12.4 lub nowszego.',
  spawnErrorPathNotConfigured: 'Nie ustawiono folderu X-Plane. Ustaw go w Ustawienia > X-Plane.',
  spawnErrorInvalidConfig:
    'Ustawienia lotu są niepełne. Wybierz samolot i miejsce odlotu, a potem spróbuj ponownie.',
  changeFlightRejected: 'X-Plane nie przyjął lotu: {{message}}',
  changeFlightConnectionLost:
    'Połączenie z X-Plane zostało przerwane podczas wczytywania lotu ({{reason}}). Sprawdź X-Plane: lot mógł się mimo to wczytać.',
  aircraft,
  liveries: {
    title: 'Malowania',
    default: 'Domyślne',
    previousLivery: 'Poprzednie malowanie',
    nextLivery: 'Następne malowanie',
    thumbnailSize: 'Rozmiar miniatur',
  },
  specs: {
    emptyWeight: 'Pusty',
  },
  config: {
    takeoffWeight: 'Masa startowa',
    ofMtow: 'z maks. {{max}}',
    maxHint: 'Maksymalna masa startowa (MTOW): największa, z jaką samolot może wystartować',
    overweight: '{{amount}} ponad maksimum',
    spare: '{{amount}} zapasu',
    emptyHint: 'Sam samolot, bez paliwa, ludzi i ładunku',
    payloadHint: 'Pilot, pasażerowie i cargo',
    fuel: 'Paliwo',
    fuelHint: 'Paliwo w zbiornikach przy rozruchu silników',
    startState: 'Stan początkowy',
    startStateInFlight: 'W powietrzu silniki pracują. Cold & dark dotyczy pozycji na ziemi.',
    loadedByXPlane:
      'X-Plane sam rozmieszcza paliwo i ładunek: plik samolotu nie podaje, w których zbiornikach jest paliwo.',
    livery: 'Malowanie',
    departure: 'Odlot',
    conditions: 'Warunki',
  },
  startState: {
    ready: 'Gotowy do lotu',
    cold: 'Cold & dark',
  },
  conditions: {
    untilSunset: '{{h}}h {{m}}m do zachodu słońca',
    untilSunrise: '{{h}}h {{m}}m do wschodu słońca',
  },
  time: {
    live: 'Na żywo',
    set: 'Wybierz czas',
    custom: 'Własny',
  },
  timePresets: {
    sunrise: 'Wschód',
    sunset: 'Zachód',
  },
  weather,
  weatherModal: {
    customTitle: 'Własna pogoda',
    customHint: 'Warstwy chmur i wiatru, widzialność',
  },
  weatherDialog,
  logbook,
};
