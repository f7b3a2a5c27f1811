/**
 * Italian text for the North Atlantic Tracks. nextSet speaks of a set that has expired, none of
 * one not yet published, and both split by direction because the publisher and usual hour differ:
 * Gander near 1300Z eastbound, Shanwick near 2100Z westbound. The FL prefix is in the text, so
 * levels takes bare numbers: 310 and 390 give "FL310–FL390".
 */
export const tracks = {
  title: 'Track Nord Atlantico',
  hint: 'Scegli una track per includerla nella rotta, o fai clic su una sulla mappa.',
  eastbound: 'Verso est',
  westbound: 'Verso ovest',
  current: 'Valide ora',
  upcoming: 'In arrivo',
  lastPublished: 'Ultime pubblicate',
  nextSet: {
    eastbound:
      'Questa serie è scaduta. Di solito Gander pubblica la prossima verso le 1300Z. Nel simulatore puoi comunque volarla.',
    westbound:
      'Questa serie è scaduta. Di solito Shanwick pubblica la prossima verso le 2100Z. Nel simulatore puoi comunque volarla.',
  },
  none: {
    eastbound:
      'Serie verso est non ancora pubblicata. Di solito Gander la pubblica verso le 1300Z.',
    westbound:
      'Serie verso ovest non ancora pubblicata. Di solito Shanwick la pubblica verso le 2100Z.',
  },
  unavailable: 'Messaggio delle track non disponibile: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Note del messaggio delle track',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}} non è su questa track',
};
