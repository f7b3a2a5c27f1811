/**
 * Carries the French texts for opening the app in a tablet's browser: switching the server on,
 * pairing a device and listing those connected. `portInvalid` gets its limits as values, so a new
 * range needs no new translation. `startError` and `otherAddresses` end with the inserted value,
 * which i18n.ts leaves unescaped, so slashes in an address stay readable. `resetPairingConfirm`
 * warns of both effects, the disconnection and the need to scan a new code.
 */
export const tablet = {
  description: 'Utilisez Corvane dans le navigateur d’une tablette sur le même Wi-Fi.',
  accessSection: 'Accès',
  firewallNote: 'Si Windows le demande, autorisez Corvane sur les réseaux privés.',
  enable: 'Autoriser l’accès des tablettes',
  enableDesc: 'Démarre un serveur sur votre réseau. Les appareils s’associent avec le QR code.',
  port: 'Port',
  portDesc: 'À changer seulement si un autre programme l’utilise.',
  portInvalid: 'Saisissez un nombre entre {{min}} et {{max}}.',
  startError: 'Le serveur n’a pas pu démarrer : {{error}}',
  pairSection: 'Associer un appareil',
  pairDesc:
    'Scannez le code avec l’appareil photo de la tablette ou tapez l’adresse dans son navigateur.',
  otherAddresses: 'Aussi joignable à {{addresses}}',
  noNetwork: 'Aucune adresse réseau trouvée. Connectez cet ordinateur au Wi-Fi ou à Ethernet.',
  copyLink: 'Copier le lien',
  copied: 'Lien copié',
  resetPairing: 'Réinitialiser l’association',
  resetPairingConfirm:
    'Tous les appareils connectés sont déconnectés et devront scanner le nouveau code.',
  devicesSection: 'Appareils connectés',
  noDevices: 'Aucun appareil connecté',
  disconnectAll: 'Tout déconnecter',
};
