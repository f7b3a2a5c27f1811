/**
 * Italian text for opening the app in a tablet's browser over the local network, from switching on
 * the server to pairing and disconnecting devices. The limits in portInvalid come from the caller,
 * so the range is not repeated here: min 1024 and max 65535 give "fra 1024 e 65535".
 * resetPairingConfirm warns that connected devices are dropped and must scan the new code.
 */
export const tablet = {
  description: 'Usa Corvane dal browser di un tablet sulla stessa rete Wi-Fi.',
  accessSection: 'Accesso',
  firewallNote: 'Quando Windows lo chiede, consenti Corvane sulle reti private.',
  enable: 'Consenti l’accesso da tablet',
  enableDesc: 'Avvia un server sulla tua rete. I dispositivi si abbinano con il codice QR.',
  port: 'Porta',
  portDesc: 'Cambiala solo se la usa un altro programma.',
  portInvalid: 'Inserisci un numero fra {{min}} e {{max}}.',
  startError: 'Impossibile avviare il server: {{error}}',
  pairSection: 'Abbina un dispositivo',
  pairDesc:
    'Inquadra il codice con la fotocamera del tablet, o scrivi l’indirizzo nel suo browser.',
  otherAddresses: 'Raggiungibile anche su {{addresses}}',
  noNetwork: 'Nessun indirizzo di rete trovato. Collega questo computer al Wi-Fi o a Ethernet.',
  copyLink: 'Copia link',
  copied: 'Link copiato',
  resetPairing: 'Azzera abbinamento',
  resetPairingConfirm:
    'Tutti i dispositivi connessi vengono scollegati e devono scansionare il nuovo codice.',
  devicesSection: 'Dispositivi connessi',
  noDevices: 'Nessun dispositivo connesso',
  disconnectAll: 'Scollega tutti',
};
