import { dropIvaoLinkLines } from '../ivaoRecords';
import { type AtisRunways, atisRunways, readRunways } from './atisRunways';

const FORM = /\bARR RWY\b(.*?)\bDEP RWY\b(.*?)(?:\b(?:TL|TA|RMK|CONFIRM)\b|$)/;

/** Reads the form in which IVAO's own ATIS names the runways; null when the text has another. */
export function parseIvaoAtisRunways(lines: readonly string[]): AtisRunways | null {
  const text = dropIvaoLinkLines(lines).join(' ').toUpperCase();
  const [, arrivals = '', departures = ''] = FORM.exec(text) ?? [];
  const runways = atisRunways(readRunways(arrivals), readRunways(departures));
  return runways.all.length > 0 ? runways : null;
}
