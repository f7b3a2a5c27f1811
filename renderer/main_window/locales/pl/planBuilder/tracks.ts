/**
 * Polish texts for choosing a North Atlantic track by direction. The eastbound and westbound keys
 * repeat under nextSet and none, because each direction names its own issuing centre and usual
 * hour: Gander about 1300Z, Shanwick about 2100Z. Level templates supply the FL prefix, so 340 and
 * 400 give "FL340–FL400"; a value that already carried FL would show it twice.
 */
export const tracks = {
  title: 'Tracki północnoatlantyckie',
  hint: 'Wybierz track, aby poprowadzić nim trasę, albo kliknij go na mapie.',
  eastbound: 'Na wschód',
  westbound: 'Na zachód',
  current: 'Ważne teraz',
  upcoming: 'Nadchodzące',
  lastPublished: 'Ostatnio ogłoszone',
  nextSet: {
    eastbound:
      'Ten zestaw już wygasł. Gander ogłasza następny zwykle około 1300Z. W symulatorze nadal można nim lecieć.',
    westbound:
      'Ten zestaw już wygasł. Shanwick ogłasza następny zwykle około 2100Z. W symulatorze nadal można nim lecieć.',
  },
  none: {
    eastbound: 'Nie ogłoszono jeszcze zestawu na wschód. Gander robi to zwykle około 1300Z.',
    westbound: 'Nie ogłoszono jeszcze zestawu na zachód. Shanwick robi to zwykle około 2100Z.',
  },
  unavailable: 'Depesza o trackach niedostępna: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Uwagi do depeszy o trackach',
  auto: 'Auto',
  track: 'Track {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}} nie należy do tego tracku',
};
