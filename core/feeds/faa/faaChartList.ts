import { ilsOrLocApproachId } from '@common/nav/ilsOrLocApproachId';
import { visitInTurns } from '@core/async/visitInTurns';
import type { ProxyFetch } from '@core/http/proxyFetch';
import { z } from 'zod';
import { FAA_PDF_NAME, faaChartListUrl } from './faaAddresses';
import type { FaaPublication } from './faaCycleData';

/** Names by airport identifier. */
const namesByAirport = z.record(z.string(), z.array(z.string()));

const faaChartIndex = z.object({
  cycle: z
    .string()
    .regex(/^\d{4}$/)
    .nullable(),
  /** By airport identifier: code, name, PDF, and whether the chart can lie on the map. */
  charts: z.record(
    z.string(),
    z.array(z.tuple([z.string(), z.string(), z.string().regex(FAA_PDF_NAME), z.boolean()])),
  ),
  obstacleDepartures: namesByAirport,
  rnavDepartures: namesByAirport,
  rnavArrivals: namesByAirport,
  /** Approaches that are published as "ILS or LOC". */
  ilsOrLoc: namesByAirport,
});

/** What the FAA's list of charts says of the airports and their procedures. */
type FaaChartIndex = z.infer<typeof faaChartIndex>;

const DOWNLOAD_LIMITS = { timeoutMs: 180_000, maxBytes: 64 * 1024 * 1024 };

export const faaChartList = (proxyFetch: ProxyFetch): FaaPublication<FaaChartIndex> => ({
  name: 'FAA chart list',
  storedAs: 'index',
  schema: faaChartIndex,
  async download(cycle) {
    const { data } = await proxyFetch(faaChartListUrl(cycle), DOWNLOAD_LIMITS);
    return data ? parseFaaChartMetafile(data) : null;
  },
  summary: ({ ilsOrLoc }) => `ILS OR LOC at ${Object.keys(ilsOrLoc).length} airports`,
});

type ListRecord = Partial<Record<string, string>>;

const AIRPORTS = /<airport_name\b([^>]*)>(.*?)<\/airport_name>/gs;
const RECORDS = /<record\b[^>]*>(.*?)<\/record>/gs;
const FIELDS = /<(chart_code|chart_name|useraction|pdf_name|civil|faanfd18)>([^<]+)</g;

/** Reads the list as it is published: many megabytes of XML, in which nothing that counts is escaped. */
export async function parseFaaChartMetafile(text: string): Promise<FaaChartIndex> {
  const index: FaaChartIndex = {
    cycle: /<digital_tpp\b[^>]*\scycle="(\d{4})"/.exec(text)?.[1] ?? null,
    charts: {},
    obstacleDepartures: {},
    rnavDepartures: {},
    rnavArrivals: {},
    ilsOrLoc: {},
  };
  await visitInTurns(text.matchAll(AIRPORTS), ([, attributes = '', records = '']) => {
    const airport = attributeOf(attributes, 'icao_ident') || attributeOf(attributes, 'apt_ident');
    if (!airport) return;
    for (const [, record = ''] of records.matchAll(RECORDS)) {
      const fields = [...record.matchAll(FIELDS)].map(([, name, value = '']) => [
        name,
        value.trim(),
      ]);
      addRecord(index, airport, Object.fromEntries(fields));
    }
  });
  return index;
}

const attributeOf = (attributes: string, name: string) =>
  new RegExp(`\\b${name}="([^"]*)"`).exec(attributes)?.[1]?.trim().toUpperCase();

function addRecord(index: FaaChartIndex, airport: string, record: ListRecord): void {
  if (isWithdrawn(record)) return;
  const { chart_code: code, chart_name: name, pdf_name: pdf = '', faanfd18 = '' } = record;
  if (code && name && FAA_PDF_NAME.test(pdf)) {
    index.charts[airport] ??= [];
    index.charts[airport].push([code, name, pdf, isToScale(record)]);
  }
  if (code === 'IAP') addName(index.ilsOrLoc, airport, ilsOrLocApproachId(name ?? ''));

  // Departures are named before the fix where they end, arrivals after the one where they begin.
  const procedure = faanfd18.toUpperCase().split('.');
  const isRnav = name?.toUpperCase().includes('(RNAV)');
  if (code === 'ODP') addName(index.obstacleDepartures, airport, procedure[0]);
  if ((code === 'DP' || code === 'ODP') && isRnav) {
    addName(index.rnavDepartures, airport, procedure[0]);
  }
  if (code === 'STR' && isRnav) addName(index.rnavArrivals, airport, procedure.at(-1));
}

/** Charts that were withdrawn stay in the list, marked so, in place of the file. */
const isWithdrawn = ({ useraction, pdf_name }: ListRecord): boolean =>
  useraction === 'D' || pdf_name?.toUpperCase() === 'DELETED_JOB.PDF';

/** Approaches of civil airports are; their further pages and pictures of what to look for are not. */
const isToScale = ({ chart_code, chart_name = '', civil = '' }: ListRecord): boolean =>
  chart_code === 'IAP' &&
  (civil === 'C' || civil === 'D') &&
  !/, CONT\.\d+$|\bVISUAL\b/.test(chart_name);

function addName(
  lists: Record<string, string[]>,
  airport: string,
  name: string | null | undefined,
): void {
  if (!name) return;
  lists[airport] ??= [];
  if (!lists[airport].includes(name)) lists[airport].push(name);
}
