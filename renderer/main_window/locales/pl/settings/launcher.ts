/**
 * Polish texts for how X-Plane is started and reached. The port appears both in the reset label
 * and in the command line option, which has to stay untranslated: 8090 gives
 * "--web_server_port=8090". The variable name rule in envInvalidName accepts FOO_2 but not 2FOO.
 */
export const launcher = {
  description: 'Jak Corvane uruchamia X-Plane i jak się z nim łączy.',
  connection: 'Połączenie',
  webApiPort: 'Port web API X-Plane',
  webApiPortDesc: 'Zmień go tylko wtedy, gdy używa go inny program.',
  webApiPortInvalid: 'Wpisz liczbę od {{min}} do {{max}}.',
  webApiPortReset: 'Przywróć {{port}}',
  webApiPortRestart:
    'Po zmianie portu uruchom X-Plane ponownie. Jeśli uruchamiasz X-Plane ręcznie, dodaj --web_server_port={{port}}.',
  behavior: 'Przy uruchamianiu',
  env: 'Zmienne środowiskowe',
  envDescription:
    'Przekazywane przy każdym uruchomieniu X-Plane od zera, oprócz uruchomień przez Steam w macOS i Linuksie.',
  envNamePlaceholder: 'NAZWA',
  envValuePlaceholder: 'wartość',
  envInvalidName: 'Nazwa składa się z liter, cyfr i podkreśleń i nie zaczyna się od cyfry.',
};
