/**
 * Italian text for the settings that control how X-Plane is started and contacted. The
 * --web_server_port flag is a literal option and must not be translated; port 8090 gives
 * "--web_server_port=8090". By the rule in envInvalidName, MY_VAR1 is a valid name and 1VAR is
 * not.
 */
export const launcher = {
  description: 'Come Corvane avvia X-Plane e comunica con lui.',
  connection: 'Connessione',
  webApiPort: 'Porta dell’API web di X-Plane',
  webApiPortDesc: 'Cambiala solo se la usa un altro programma.',
  webApiPortInvalid: 'Inserisci un numero fra {{min}} e {{max}}.',
  webApiPortReset: 'Ripristina {{port}}',
  webApiPortRestart:
    'Riavvia X-Plane dopo aver cambiato la porta. Se lo avvii a mano, X-Plane va lanciato con --web_server_port={{port}}.',
  behavior: 'All’avvio',
  env: 'Variabili d’ambiente',
  envDescription: 'Passate a X-Plane a ogni nuovo avvio, tranne che con Steam su macOS e Linux.',
  envNamePlaceholder: 'NOME',
  envValuePlaceholder: 'valore',
  envInvalidName: 'Un nome è fatto di lettere, cifre e trattini bassi e non inizia con una cifra.',
};
