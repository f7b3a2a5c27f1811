/**
 * Names map layers in Japanese and separates a refused map style from a background that can't
 * load.
 */
export const layers = {
  baseMapRefused: 'この地図スタイルは表示できません',
  baseMapMissing: '背景地図を読み込めません。地図のほかの機能は使えます。',
  navigation: {
    airspaces: '空域',
  },
  items: {
    navaids: '航法援助施設（VOR/NDB/DME）',
    ils: 'ILS',
  },
};
