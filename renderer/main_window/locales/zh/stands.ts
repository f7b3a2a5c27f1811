/**
 * Chinese texts for parking stands; sizeClass writes the unit itself, so m is a wingspan in
 * metres.
 */
export const stands = {
  operation: {
    airline: '客运停机位',
    cargo: '货运停机位',
    general_aviation: '通用航空',
    military: '军用',
    none: '不限运营方',
  },
  sizeClass: '{{code}} 类，翼展不超过 {{m}} m',
  moreAirlines: '另有 {{count}} 家',
  clickToStart: '点击从这里开始',
};
