export const analytics = {
  consent: {
    title: 'Aiuta a migliorare Corvane',
    description:
      'Condividi dati d’uso anonimi: così vediamo quali funzioni si usano e su cosa concentrarci. Resta disattivato finché non lo attivi tu e puoi cambiarlo quando vuoi in Impostazioni > Supporto.',
    collectedTitle: 'Cosa si condivide',
    collected:
      'Le funzioni, le impostazioni e le opzioni di volo che usi, come gira l’app (tempo di avvio, dimensioni della finestra, errori), la versione dell’app e di X\u2011Plane, il sistema operativo e la regione.',
    notCollectedTitle: 'Mai condivisi',
    notCollected:
      'Il tuo indirizzo IP, i percorsi dei file, i nomi delle app di supporto, l’ID SimBrief e tutto ciò che scrivi.',
    privacyLink: 'Informativa sulla privacy',
    accept: 'Condividi i dati d’uso',
    decline: 'No, grazie',
  },
};
