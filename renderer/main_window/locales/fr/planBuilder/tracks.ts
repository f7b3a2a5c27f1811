/**
 * French text for the North Atlantic tracks in the route planner. Eastbound and westbound need
 * full sentences of their own because the publisher and the usual hour differ: Gander around
 * 1300Z, Shanwick around 2100Z. nextSet is for tracks that have expired but can still be flown in
 * the simulator, none for a direction without published tracks. levels writes FL before both ends,
 * so 340 and 400 give "FL340–FL400", whereas levelList writes it once before the whole list.
 */
export const tracks = {
  title: 'Tracks de l’Atlantique Nord',
  hint: 'Choisissez un track pour y faire passer la route, ou cliquez-en un sur la carte.',
  eastbound: 'Vers l’est',
  westbound: 'Vers l’ouest',
  current: 'En vigueur',
  upcoming: 'À venir',
  lastPublished: 'Derniers publiés',
  nextSet: {
    eastbound:
      'Ces tracks ont expiré. Gander publie en général les suivants vers 1300Z. Dans le simulateur, vous pouvez encore les suivre.',
    westbound:
      'Ces tracks ont expiré. Shanwick publie en général les suivants vers 2100Z. Dans le simulateur, vous pouvez encore les suivre.',
  },
  none: {
    eastbound:
      'Aucun track vers l’est publié pour l’instant. Gander les publie en général vers 1300Z.',
    westbound:
      'Aucun track vers l’ouest publié pour l’instant. Shanwick les publie en général vers 2100Z.',
  },
  unavailable: 'Message des tracks indisponible : {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Remarques du message des tracks',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'Le FL{{cruise}} n’existe pas sur ce track',
};
