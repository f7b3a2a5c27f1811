import { plainAtisText } from './atisWords';
import { normalizeAtisRunway } from './normalizeAtisRunway';

const BOTH_SIDES = ['arrival', 'departure'] as const;
export type AtisSide = (typeof BOTH_SIDES)[number];

/** Runway designators, each once, in the order in which they are named. */
export interface AtisRunways {
  arrivals: string[];
  departures: string[];
  /** The arrivals, then the departures. */
  all: string[];
}

/** Runways that a text names together, and what for; no sides when it doesn't say. */
interface Mention {
  runways: string[];
  sides: readonly AtisSide[];
}

/** "RNAV OFF THE GROUND" is a way to leave. */
const RNAV = String.raw`RNAV(?!\s+(?:OFF|SIDS?)\b)`;
const APPROACH = `APCH|APCHE?S|APPR|APPROACH|APPROACHES|ILS|${RNAV}|RNP|VISUAL`;
const ARRIVAL = `ARR|ARRS|ARRG|ARRIVALS?|ARRIVING|LAND|LANDINGS?|LND|LNDG|LDG|${APPROACH}`;
const DEPARTURE = 'DEP|DEPS|DEPG|DEPTG|DEPARTS?|DEPARTURES?|DEPARTING|TAKE-? ?OFFS?|TKOF|TKOFF';
const RUNWAY = 'RWY|RY|RUNWAY';
const RUNWAYS = 'RWYS|RYS|RUNWAYS';

/** 27, 27L or 27 L. */
const DESIGNATOR = String.raw`(?<!\d)\d{1,2}(?!\d)(?: ?[LRC](?![A-Z]))?`;
const PLAIN_DESIGNATOR = String.raw`\b\d{1,2}[LRC]?\b`;
const SIDED_DESIGNATOR = String.raw`\b\d{1,2}[LRC]\b`;
/** Without the word runway, a number must look more like one. */
const BARE_DESIGNATOR = String.raw`\b(?:\d{2}[LRC]?|\d[LRC])(?![A-Z\d]|\.\d)`;
const AND = String.raw`(?:\s+(?:AND|OR)\s+|\s*[&/]\s*)`;
const COMMA_OR_AND = String.raw`(?:\s*,\s*|${AND})`;
const SENTENCE_END = String.raw`\.(?=\s|$)`;

/** "33R 34": a number alone can be anything, unless it ends what is said of the runways. */
const LAST_DESIGNATOR = String.raw`(?<=[LRC]\s+)\d{2}(?=$|[.,]|\s+(?:${RUNWAY}|${ARRIVAL}|${DEPARTURE})\b)`;
const FURTHER_DESIGNATOR = String.raw`,?\s+(?:${SIDED_DESIGNATOR}|${LAST_DESIGNATOR})`;
const listAfter = (keyword: string, separator: string) =>
  String.raw`(?:${keyword})(?:\s+IN\s+USE)?\s*:?\s*${DESIGNATOR}(?:${separator}${DESIGNATOR}|${FURTHER_DESIGNATOR})*`;
const BARE_LIST = `${BARE_DESIGNATOR}(?:${AND}${BARE_DESIGNATOR}|${FURTHER_DESIGNATOR})*`;
const bareListAfter = (word: string) => String.raw`(?:${word})\b(?:\s+${BARE_LIST})?`;
/** "RWY 16 FOR ARRS, 27 FOR DEPS": the second list needs no word of its own. */
const LIST_WITH_PURPOSE = String.raw`(?<!\.|DECIMAL\s)${BARE_LIST}(?=\s+FOR\s+(?:${ARRIVAL}|${DEPARTURE})\b)`;

const PARTS = new RegExp(
  [
    String.raw`\b(?<longList>${listAfter(RUNWAYS, COMMA_OR_AND)})`,
    String.raw`\b(?<list>${listAfter(RUNWAY, AND)}|${LIST_WITH_PURPOSE})`,
    String.raw`\b(?<arrival>${bareListAfter(ARRIVAL)})`,
    String.raw`\b(?<departure>${bareListAfter(DEPARTURE)})`,
    SENTENCE_END,
  ].join('|'),
  'g',
);
const NEXT_PART = new RegExp(
  String.raw`\b(?:${RUNWAYS}|${RUNWAY}|${ARRIVAL}|${DEPARTURE})\b|${SENTENCE_END}`,
);
const NOTICES = /\bNOTAMS\b|\bNOTICE TO AIR ?(?:MEN|MISSIONS)\b/;

// What can follow a list.
const CONDITION =
  /^\s*(?:(?:ILS|LOC|GS)\s+)?(?:(?:IS|ARE)\s+)?(?:CLSD|CLOSED|OTS|OUT\s+OF|U\/S|AVBL|AVAILABLE|CONDS?|CONDITIONS?|SURFACE(?!\s+WIND))\b/;
const IN_USE = /^\s*(?:(?:IS|ARE)\s+)?IN\s+USE\b/;
/** A list goes on in the next one: "RUNWAY 26L AND RUNWAY 26R IN USE". */
const FURTHER_LISTS = new RegExp(`^(?:${COMMA_OR_AND}(?:${RUNWAY})\\s*${DESIGNATOR})+`);
const BOTH_PURPOSES = `(?:${ARRIVAL})${AND}(?:${DEPARTURE})|(?:${DEPARTURE})${AND}(?:${ARRIVAL})`;
const PURPOSE = new RegExp(
  String.raw`^\s*(?:IN\s+USE\s+)?FOR\s+(?:(?<both>${BOTH_PURPOSES})|(?<departure>${DEPARTURE})|${ARRIVAL})\b`,
);
const KIND_OF_APPROACH = /^\s*(?:ILS|RNAV|RNP|LOC|VOR)\b/;

/** "EXPECT ILS APPROACH" says how to arrive at the runways in use, and not what these are for. */
const ANNOUNCED_APPROACH = new RegExp(String.raw`^(?:${APPROACH})\b`);
const LIST_IN_USE = /^\w+\s+IN\s+USE\b/;
const JOINED = new RegExp(`^${AND}$`);

/** A word such as LANDING speaks of the runways that follow it this closely. */
const REACH = 40;

/** Reads which runways an ATIS text, however it is worded, gives as in use. */
export function parseAtisRunways(lines: readonly string[], side: AtisSide | null): AtisRunways {
  const [text = ''] = plainAtisText(lines).split(NOTICES, 1);
  const wanted = side ? [side] : BOTH_SIDES;
  const mentions = findMentions(text, wanted);
  /** Nothing says what the runways are for, so all of them count. */
  const isUnclear = !mentions.some(
    ({ runways, sides }) => runways.length > 0 && wanted.some((one) => sides.includes(one)),
  );
  const runwaysFor = (one: AtisSide) =>
    mentions
      .filter(({ sides }) =>
        isUnclear && sides.length === 0 ? wanted.includes(one) : sides.includes(one),
      )
      .flatMap(({ runways }) => runways);
  return atisRunways(runwaysFor('arrival'), runwaysFor('departure'));
}

export function atisRunways(arrivals: string[], departures: string[]): AtisRunways {
  return {
    arrivals: [...new Set(arrivals)],
    departures: [...new Set(departures)],
    all: [...new Set([...arrivals, ...departures])],
  };
}

/** Runways that are just in use are so for the wanted sides. */
function findMentions(text: string, wanted: readonly AtisSide[]): Mention[] {
  const mentions: Mention[] = [];
  /** What the last words say of the runways up to `reach`; spent once some have followed. */
  let announced: readonly AtisSide[] = [];
  let isSpent = false;
  let isApproach = false;
  let wordEnd = 0;
  let reach = -1;
  const parts = new RegExp(PARTS);

  for (let match = parts.exec(text); match; match = parts.exec(text)) {
    const [part] = match;
    const start = match.index;
    const end = start + part.length;
    const { longList, list, arrival, departure } = match.groups ?? {};

    if (arrival || departure) {
      const word = arrival ? 'arrival' : 'departure';
      const runways = readRunways(part, BARE_DESIGNATOR);
      // "RWY 14 ILS APCH, DEP RWY 28": only what is joined to an approach shares its runways.
      const isApart = isApproach && !JOINED.test(text.slice(wordEnd, start));
      announced = isSpent || isApart || start > reach ? [word] : [...announced, word];
      isSpent = runways.length > 0;
      isApproach = ANNOUNCED_APPROACH.test(part);
      wordEnd = end;
      reach = end + REACH;
      mentions.push({ runways, sides: [word] });
    } else if (longList || list) {
      const rest = text.slice(end);
      if (CONDITION.test(rest)) continue;
      const purpose = PURPOSE.exec(rest);
      const isForAll = isApproach && LIST_IN_USE.test(part);
      const isInUse = IN_USE.test(rest.replace(FURTHER_LISTS, '')) || /\bIN\s+USE\b/.test(part);
      let sides = start <= reach && !isForAll ? announced : [];
      if (purpose) {
        const { both, departure } = purpose.groups ?? {};
        sides = both ? BOTH_SIDES : [departure ? 'departure' : 'arrival'];
        parts.lastIndex = end + purpose[0].length;
      } else if (sides.length === 0) {
        if (isInUse) sides = wanted;
        else if (KIND_OF_APPROACH.test(rest)) sides = ['arrival'];
      }
      if (start <= reach) {
        isSpent = true;
        reach = end + REACH;
      }
      const runways = readRunways(part, DESIGNATOR);
      if (longList) runways.push(...readRunways(rest.split(NEXT_PART, 1).join(), SIDED_DESIGNATOR));
      mentions.push({ runways, sides });
    } else {
      announced = [];
    }
  }
  return mentions;
}

export function readRunways(text: string, designator = PLAIN_DESIGNATOR): string[] {
  return [...text.matchAll(new RegExp(designator, 'g'))]
    .map(([token]) => normalizeAtisRunway(token))
    .filter((runway) => runway !== null);
}
