/*
 * Takes `mergeVatsimAtis` through three feed answers, handing the memory of each call to the next
 * and passing the time as a plain number.
 */
import { expect, test } from 'vitest';
import { mergeVatsimAtis } from './mergeVatsimAtis';

const station = (callsign: string, text?: string) => ({
  callsign,
  name: '',
  frequency: '',
  text_atis: text ? [text] : null,
});

test('a station keeps its text for two minutes after the feed has dropped it', () => {
  const first = [station('EDDB_ATIS', 'INFO A'), station('KSYR_ATIS', 'INFO B')];
  const { memory } = mergeVatsimAtis(new Map(), first, 0);
  const without = [station('EDDB_ATIS'), station('LHBP_ATIS')];

  const soon = mergeVatsimAtis(memory, without, 120_000);
  // EDDB_ATIS gets its remembered text back in its place in the feed, LHBP_ATIS has none to
  // recall, and KSYR_ATIS, gone from the feed, is appended.
  expect(soon.atis).toEqual([first[0], without[1], first[1]]);

  // An answer without text doesn't renew `seenAt`, which is still 0: an age of 120,000 ms is kept,
  // 120,001 is not.
  expect(mergeVatsimAtis(soon.memory, without, 120_001).atis).toEqual(without);
});
