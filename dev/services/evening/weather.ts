/*
 * Gives each airport of the evening one weather report, fixed by its place in the list and the
 * seed 21.
 */
import { drawShare, EVENING_AIRPORTS } from './airports';

/**
 * The order sets how often a report appears: the power of 1.4 favours the front, so the first
 * comes up in about 18 % of draws instead of 9 %.
 */
const REPORTS = [
  'CAVOK 14/06 Q1021',
  '24012KT 9999 SCT035 16/08 Q1016',
  '21009KT 9999 FEW030 BKN045 12/07 Q1012',
  '31016G29KT 9999 SCT028 BKN040 11/04 Q1008',
  '19008KT 6000 -RASN OVC011 01/00 Q0998',
  '00000KT 0200 R25/0350N FG VV001 04/04 Q1023',
  '26022G38KT 3000 +TSRAGR SCT018CB BKN025 17/15 Q1003 RETS',
  '08006KT 0900 FZDZ BR OVC003 M01/M02 Q1019',
  '35014KT 1200 SHSN BLSN SCT008 BKN015 M04/M06 Q0994',
  '13018KT 1500 BLDU NSC 38/09 Q1001',
  '27010KT 10SM FEW250 21/11 A3001',
];

/** What the stations at the evening's airports report, the better weather more often. */
export const EVENING_WEATHER: Record<string, string> = Object.fromEntries(
  EVENING_AIRPORTS.map(({ icao }, index) => [
    icao,
    REPORTS[Math.floor(drawShare(index, 21) ** 1.4 * REPORTS.length)] ?? '',
  ]),
);
