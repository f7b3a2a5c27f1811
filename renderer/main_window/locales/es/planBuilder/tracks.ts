/**
 * Spanish wording for choosing a North Atlantic track to route along. The nextSet and none texts
 * are split by direction because the publisher and usual time differ: Gander around 1300Z
 * eastbound, Shanwick around 2100Z westbound. These times are fixed in the sentences and appear in
 * both groups, so they need changing together. Level texts supply the FL prefix, so values must be
 * bare numbers: from 320 to 400 reads "FL320–FL400".
 */
export const tracks = {
  title: 'Tracks del Atlántico Norte',
  hint: 'Elige un track para llevar la ruta por él, o haz clic en uno en el mapa.',
  eastbound: 'Hacia el este',
  westbound: 'Hacia el oeste',
  current: 'En vigor',
  upcoming: 'Próximo',
  lastPublished: 'Último publicado',
  nextSet: {
    eastbound:
      'Este conjunto ha terminado. Gander suele publicar el siguiente hacia las 1300Z. En el simulador aún puedes usarlo.',
    westbound:
      'Este conjunto ha terminado. Shanwick suele publicar el siguiente hacia las 2100Z. En el simulador aún puedes usarlo.',
  },
  none: {
    eastbound:
      'Aún no hay tracks publicados hacia el este. Gander suele publicarlos hacia las 1300Z.',
    westbound:
      'Aún no hay tracks publicados hacia el oeste. Shanwick suele publicarlos hacia las 2100Z.',
  },
  unavailable: 'Mensaje de tracks no disponible: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Observaciones del mensaje de tracks',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'El FL{{cruise}} no está en este track',
};
