/**
 * Italian text for fetching the latest SimBrief plan, reading its briefing and exporting it. The
 * keys under errors are snake_case codes and must stay as written, because a translated key would
 * no longer be found. They separate what the user can correct, such as invalid_user or no_plan,
 * from trouble elsewhere, such as out_of_service or network; refused passes on a reason supplied
 * at run time. The briefing texts pair a title with a plain explanation for readers who don't know
 * terms such as SIGMET or FIR. In export, bulkSummary counts successes against attempts: ok 2 and
 * total 3 give "Inviati 2 di 3".
 */
export const simbrief = {
  title: 'Importa da SimBrief',
  description: 'Recupera il tuo ultimo piano di volo da SimBrief',
  notConfigured: 'SimBrief non configurato',
  configurePilotId: 'Aggiungi il tuo nome utente SimBrief o il Pilot ID in Impostazioni > SimBrief',
  fetching: 'Recupero del piano di volo…',
  fetchError: 'Impossibile recuperare il piano di volo',
  ready: 'Pronto',
  clickToFetch: 'Recupera il tuo ultimo piano di volo da SimBrief',
  fetchLatest: 'Recupera l’ultimo',
  refetch: 'Aggiorna',
  openFullBriefing: 'Apri il briefing completo',
  errors: {
    invalid_user: 'Questo non sembra un nome utente SimBrief o un Pilot ID.',
    unknown_user: 'SimBrief non conosce questo nome utente o Pilot ID.',
    no_plan: 'Nessun piano di volo trovato. Generane prima uno sul sito di SimBrief.',
    refused: 'SimBrief non ha un piano di volo per te: {{reason}}',
    bad_response:
      'SimBrief ha inviato una risposta che l’app non riesce a leggere. Riprova fra poco.',
    out_of_service: 'SimBrief è fuori servizio. Riprova tra qualche minuto.',
    network: 'Impossibile raggiungere il sito di SimBrief. Controlla la connessione e riprova.',
  },
  briefing: {
    sigmetsTitle: 'SIGMET attivi ({{count}})',
    sigmetsDesc:
      'Avvisi di fenomeni significativi lungo la rotta: turbolenza, formazione di ghiaccio, temporali e altro',
    noSigmets: 'Nessun avviso di fenomeni significativi lungo la rotta',
    firTitle: 'Rotta per FIR',
    firDesc: 'Le regioni di controllo del traffico aereo che attraversi',
    notamsTitle: 'NOTAM',
    notamsDesc: 'Avvisi operativi: chiusure di aeroporti, modifiche alle piste e altro',
    noNotams: 'Nessun NOTAM disponibile',
    transAltTitle: 'Altitudini di transizione',
    transAltDesc:
      'Altitudine a cui si passa dal regolaggio locale (QNH) alla pressione standard (STD): regola l’altimetro di conseguenza',
  },
  export: {
    success: '{{filename}} salvato in {{label}}',
    failure: 'Impossibile esportare verso {{label}}: {{reason}}',
    bulkSummary: 'Inviati {{ok}} di {{total}}',
  },
};
