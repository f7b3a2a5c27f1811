/**
 * Words the North Atlantic track picker in Japanese. Eastbound and westbound have separate texts
 * because their publisher and usual hour differ. `nextSet` speaks of an expired track, `none` of a
 * set not yet published. Level slots take flight levels, not feet: 340 and 400 give `FL340–FL400`.
 */
export const tracks = {
  title: '北大西洋トラック',
  hint: '通るトラックを選ぶか、地図上でクリックしてください。',
  eastbound: '東行き',
  westbound: '西行き',
  current: '現在有効',
  upcoming: 'まもなく有効',
  lastPublished: '最後の公示',
  nextSet: {
    eastbound:
      'このトラックの有効時間は終わりました。次はたいてい1300Z頃にGanderが公示します。シミュレーターではそのまま飛べます。',
    westbound:
      'このトラックの有効時間は終わりました。次はたいてい2100Z頃にShanwickが公示します。シミュレーターではそのまま飛べます。',
  },
  none: {
    eastbound: '東行きトラックはまだ公示されていません。たいてい1300Z頃にGanderが公示します。',
    westbound: '西行きトラックはまだ公示されていません。たいてい2100Z頃にShanwickが公示します。',
  },
  unavailable: 'トラックメッセージを取得できません：{{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'トラックメッセージの備考',
  auto: '自動',
  track: 'トラック{{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}}はこのトラックにありません',
};
