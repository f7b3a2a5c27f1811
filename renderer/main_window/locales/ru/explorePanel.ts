/**
 * Russian texts for finding a random flight by time or distance, scope and filters. needOrigin and
 * chooseNetwork name a choice that has to come first, while noMatch tells the user to widen the
 * range or drop a filter.
 */
export const explorePanel = {
  random: {
    from: 'Откуда',
    needOrigin: 'Сначала выберите вылет.',
    time: 'Время',
    distance: 'Расстояние',
    length: 'Длина полёта',
    filters: 'Фильтры',
    scope: {
      any: 'Куда угодно',
      domestic: 'По стране',
      international: 'За рубеж',
    },
    customOnly: 'Только со сторонними сценами',
    onlineOnly: 'Только аэропорты онлайн',
    chooseNetwork: 'Сначала выберите сеть',
    weather: 'Погода в месте прилёта',
    roll: 'Найти полёт',
    reroll: 'Ещё раз',
    noMatch: 'Подходящих аэропортов нет. Расширьте диапазон или уберите фильтр.',
    useAsArrival: 'Выбрать для прилёта',
  },
};
