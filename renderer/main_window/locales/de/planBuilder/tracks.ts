/**
 * German texts for choosing a North Atlantic track. Eastbound and westbound need separate
 * sentences because Gander publishes the eastbound set around 1300Z and Shanwick the westbound one
 * around 2100Z. nextSet is for tracks that have expired but can still be flown in the simulator,
 * none for a direction with nothing published yet. Flight levels are passed as bare numbers: 310
 * and 390 give "FL310–FL390".
 */
export const tracks = {
  title: 'Nordatlantik-Tracks',
  hint: 'Wähle einen Track für deine Route oder klick einen auf der Karte an.',
  eastbound: 'Nach Osten',
  westbound: 'Nach Westen',
  current: 'Jetzt gültig',
  upcoming: 'Demnächst',
  lastPublished: 'Zuletzt veröffentlicht',
  nextSet: {
    eastbound:
      'Diese Tracks sind abgelaufen. Gander veröffentlicht die nächsten meist gegen 1300Z. Im Simulator kannst du sie trotzdem fliegen.',
    westbound:
      'Diese Tracks sind abgelaufen. Shanwick veröffentlicht die nächsten meist gegen 2100Z. Im Simulator kannst du sie trotzdem fliegen.',
  },
  none: {
    eastbound:
      'Noch keine Tracks nach Osten veröffentlicht. Gander gibt sie meist gegen 1300Z heraus.',
    westbound:
      'Noch keine Tracks nach Westen veröffentlicht. Shanwick gibt sie meist gegen 2100Z heraus.',
  },
  unavailable: 'Track-Meldung nicht verfügbar: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Anmerkungen der Track-Meldung',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}} gibt es auf diesem Track nicht',
};
