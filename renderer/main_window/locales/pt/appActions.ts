/**
 * Messages for actions requested from outside the normal screens, such as a link that loads a
 * flight plan. The planFaults entries are lower-case fragments without a full stop because they
 * finish a sentence as the reason: noPlan for a.fms gives "Não foi possível carregar a.fms: não é
 * um plano de voo do X-Plane (.fms)".
 */
export const appActions = {
  airportNotFound: '{{icao}} não está na sua lista de aeroportos',
  aircraftNotFound: 'Nenhum avião instalado corresponde a “{{name}}”',
  newStartNeeded: 'Para usar {{flags}}, feche antes o Corvane e abra-o de novo',
  importConfirm: {
    title: 'Baixar plano de voo?',
    description:
      'Um link quer carregar um plano de voo de {{host}}. Só continue se você confia na origem do link.',
    download: 'Baixar',
    cancel: 'Cancelar',
  },
  importDone: 'Carregado: {{fileName}}',
  importFailed: 'Não foi possível carregar o plano de voo de {{host}}: {{reason}}',
  importFileFailed: 'Não foi possível carregar {{fileName}}: {{reason}}',
  planFaults: {
    noPlan: 'não é um plano de voo do X-Plane (.fms)',
    noAirports: 'falta o aeroporto de partida ou o de chegada',
    tooLarge: 'é grande demais para um plano de voo',
    unreadable: 'não pode ser lido',
  },
};
