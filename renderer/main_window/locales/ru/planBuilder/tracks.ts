/**
 * Russian texts for North Atlantic tracks. nextSet is for tracks that have expired and none is for
 * a direction without tracks yet; both state the usual publishing times, 1300Z for Gander and
 * 2100Z for Shanwick, so change them together. levels adds FL itself: 340 and 390 give
 * "FL340–FL390".
 */
export const tracks = {
  title: 'Североатлантические треки',
  hint: 'Выберите трек, чтобы проложить по нему маршрут, или щёлкните его на карте.',
  eastbound: 'На восток',
  westbound: 'На запад',
  current: 'Действуют сейчас',
  upcoming: 'Предстоящие',
  lastPublished: 'Последние изданные',
  nextSet: {
    eastbound:
      'Срок этих треков истёк. Gander обычно публикует следующие около 1300Z. В симуляторе по ним всё ещё можно лететь.',
    westbound:
      'Срок этих треков истёк. Shanwick обычно публикует следующие около 2100Z. В симуляторе по ним всё ещё можно лететь.',
  },
  none: {
    eastbound: 'Треков на восток пока нет. Gander обычно публикует их около 1300Z.',
    westbound: 'Треков на запад пока нет. Shanwick обычно публикует их около 2100Z.',
  },
  unavailable: 'Сообщение о треках недоступно: {{reason}}',
  tmi: 'TMI {{tmi}}',
  remarks: 'Примечания к сообщению о треках',
  auto: 'Авто',
  track: 'Трек {{id}}',
  levels: 'FL{{from}}–FL{{to}}',
  levelList: 'FL {{levels}}',
  pbcs: 'PBCS',
  nar: 'NAR {{list}}',
  eurRts: 'EUR RTS {{list}}',
  levelWarning: 'FL{{cruise}} нет на этом треке',
};
