/**
 * Labels the random flight search in Japanese. `needOrigin` and `chooseNetwork` ask for a choice
 * that must come first, while `noMatch` answers a search whose filters left no airport.
 */
export const explorePanel = {
  random: {
    from: '出発地',
    needOrigin: '先に出発空港を選択してください。',
    time: '時間',
    distance: '距離',
    length: 'フライトの長さ',
    filters: 'フィルター',
    scope: {
      any: 'どこでも',
      domestic: '国内',
      international: '国際',
    },
    customOnly: 'カスタムシーナリーのみ',
    onlineOnly: 'オンラインの空港のみ',
    chooseNetwork: '先にネットワークを選択してください',
    weather: '目的地の天気',
    roll: 'フライトを探す',
    reroll: '別のフライト',
    noMatch: '条件に合う空港がありません。範囲を広げるか、フィルターを外してください。',
    useAsArrival: '到着空港にする',
  },
};
