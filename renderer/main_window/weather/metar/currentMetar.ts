import { isCurrentMetar, metarTimeMs } from './metarTime';

/**
 * A station's report among those that a service has answered. Null when it has none that can pass for
 * the present weather.
 */
export function currentMetar(reports: string | null, station: string) {
  // Services answer the reports of every station whose name begins so.
  const raw = reports
    ?.split('\n')
    .map((line) => line.trim())
    .find((line) => line.replace(/^(?:(?:METAR|SPECI|COR) )+/, '').startsWith(`${station} `));
  const issuedMs = raw && metarTimeMs(raw);
  return issuedMs && isCurrentMetar(issuedMs) ? { raw, issuedMs } : null;
}
