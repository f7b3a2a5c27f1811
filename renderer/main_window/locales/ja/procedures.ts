/**
 * Labels flight procedures in Japanese, including the notice shown when there are none.
 */
export const procedures = {
  noData: '飛行方式がありません',
  obstacle: '障害物',
  copter: 'ヘリ',
  rnav: 'RNAV',
};
