/**
 * Texts for choosing a North Atlantic track. `nextSet` is for a set that has ended and `none` for
 * a direction with no set yet; both split by direction because the publisher and usual hour
 * differ. The templates supply the FL prefix, so levels are passed as bare numbers: 340 and 400
 * give "FL340–FL400".
 */
export const tracks = {
  title: 'North Atlantic tracks',
  hint: "Pick a track to route through it, or click one on the map, cap'n.",
  eastbound: 'Eastbound',
  westbound: 'Westbound',
  current: 'Valid now',
  upcoming: "Comin' up",
  lastPublished: 'Last published',
  nextSet: {
    eastbound:
      'This set has ended. Gander usually publishes the next one around 1300Z. In the sim ye can still fly it.',
    westbound:
      'This set has ended. Shanwick usually publishes the next one around 2100Z. In the sim ye can still fly it.',
  },
  none: {
    eastbound: 'No eastbound set on the horizon yet. Gander usually posts one around 1300Z.',
    westbound: 'No westbound set on the horizon yet. Shanwick usually posts one around 2100Z.',
  },
  unavailable: 'Track message unavailable: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Track message remarks',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}} be not on this track',
};
