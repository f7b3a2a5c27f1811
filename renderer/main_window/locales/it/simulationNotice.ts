/**
 * Italian text of the notice that limits the app to flight simulation, with the button that
 * acknowledges it.
 */
export const simulationNotice = {
  title: 'Solo per la simulazione di volo',
  body: 'Corvane è fatto per i simulatori di volo. Non usare mai il programma, le cartine che mostra o i suoi dati per il volo o la navigazione reali: possono essere incompleti, imprecisi o non aggiornati.',
  accept: 'Ho capito',
  version: 'Corvane v{{version}}',
};
