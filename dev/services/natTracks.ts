/*
 * Serves the day's two track messages. trackFeed sets the fixed texts of MESSAGES on today's UTC
 * date at each request, so the feed doesn't age while the program runs. Between 08:00 and 11:00
 * UTC, and from 19:00 to 01:00, neither message is in force.
 */
import { jsonAnswer, type ServiceRoute } from './answers';

const HOUR_MS = 60 * 60 * 1000;

/** Eastbound tracks hold in the night, westbound ones by day. */
const MESSAGES = [
  {
    office: 'CZQXZQZX',
    fromHour: 1,
    hours: 7,
    text: [
      'U 47/50 49/40 51/30 52/20 52/15',
      'EAST LVLS 330 340 350 360 370 380',
      'WEST LVLS NIL',
      'EUR RTS EAST NIL',
      'V 46/50 48/40 50/30 51/20 51/15',
      'EAST LVLS 330 340 350 360 370 380',
      'WEST LVLS NIL',
      'EUR RTS EAST NIL',
    ],
  },
  {
    office: 'EGGXZOZX',
    fromHour: 11,
    hours: 8,
    text: [
      'A 59/10 61/20 61/30 60/40 58/50',
      'EAST LVLS NIL',
      'WEST LVLS 310 320 330 340 350 360',
      'EUR RTS WEST NIL',
      'B 58/10 60/20 60/30 59/40 57/50',
      'EAST LVLS NIL',
      'WEST LVLS 310 320 330 340 350 360',
      'EUR RTS WEST NIL',
    ],
  },
];

function trackFeed() {
  const midnight = new Date().setUTCHours(0, 0, 0, 0);
  // Day 0 of January is 31 December, so 1 January counts as 1 and 1 February as 32. Both ends are
  // midnight UTC, so the division comes out even.
  const dayOfYear = Math.ceil(
    (midnight - Date.UTC(new Date().getUTCFullYear(), 0, 0)) / (24 * HOUR_MS),
  );
  return MESSAGES.map(({ office, fromHour, hours, text }) => {
    // With fromHour 11 and hours 8, the message holds from 11:00 to 19:00 UTC.
    const start = midnight + fromHour * HOUR_MS;
    return {
      origin_id: office,
      start_datetime: new Date(start).toISOString(),
      end_datetime: new Date(start + hours * HOUR_MS).toISOString(),
      part_no: 1,
      condition_message: [...text, 'REMARKS.', `TMI IS ${dayOfYear}`, 'END OF PART ONE'].join('\n'),
    };
  });
}

export const natTrackRoutes: ServiceRoute[] = [
  [/^nms\.aim\.faa\.gov\/datanat\/nat\.json$/, () => jsonAnswer(trackFeed())],
];
