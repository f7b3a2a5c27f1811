/**
 * Text for picking a North Atlantic track for a route. nextSet is for a set that has ended, none
 * for a direction with nothing published yet. Each direction names its own publisher and hour,
 * Gander near 1300Z for eastbound and Shanwick near 2100Z for westbound, so the pairs must not be
 * swapped. Pass bare flight levels: 320 and 400 give "FL320–FL400".
 */
export const tracks = {
  title: 'Tracks do Atlântico Norte',
  hint: 'Escolha um track para levar a rota por ele, ou clique em um no mapa.',
  eastbound: 'Para leste',
  westbound: 'Para oeste',
  current: 'Em vigor',
  upcoming: 'Próximo',
  lastPublished: 'Último publicado',
  nextSet: {
    eastbound:
      'Este conjunto terminou. Gander costuma publicar o próximo por volta das 1300Z. No simulador você ainda pode usá-lo.',
    westbound:
      'Este conjunto terminou. Shanwick costuma publicar o próximo por volta das 2100Z. No simulador você ainda pode usá-lo.',
  },
  none: {
    eastbound:
      'Ainda não há tracks publicados para leste. Gander costuma publicá-los por volta das 1300Z.',
    westbound:
      'Ainda não há tracks publicados para oeste. Shanwick costuma publicá-los por volta das 2100Z.',
  },
  unavailable: 'Mensagem de tracks indisponível: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Observações da mensagem de tracks',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'O FL{{cruise}} não está neste track',
};
