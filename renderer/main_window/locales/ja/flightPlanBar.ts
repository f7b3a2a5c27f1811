/**
 * Words the flight plan strip in Japanese; `hide` concerns the strip alone, `clear` the plan on
 * the map.
 */
export const flightPlanBar = {
  clear: 'フライトプランを地図から消去',
  cleared: 'フライトプランを消去しました',
  hide: 'フライトプランの帯を隠す',
  show: 'フライトプランの帯を表示',
  jumpToDeparture: '出発地へ移動',
  jumpToArrival: '到着地へ移動',
  scrollBack: '前へスクロール',
  scrollForward: '次へスクロール',
};
