/**
 * Chinese texts for procedures; RNAV stays untranslated as a term.
 */
export const procedures = {
  noData: '没有可用程序',
  obstacle: '障碍物',
  copter: '直升机',
  rnav: 'RNAV',
};
