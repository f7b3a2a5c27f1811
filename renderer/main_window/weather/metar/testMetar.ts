/** A report that a station has just issued. */
export function testMetar(icao: string, weather: string): string {
  const [, day, hour, minute] = /(\d\d)T(\d\d):(\d\d)/.exec(new Date().toISOString()) ?? [];
  return `${icao} ${day}${hour}${minute}Z ${weather}`;
}
