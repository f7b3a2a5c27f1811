import { z } from 'zod';

const text = z.string().min(1).nullable().catch(null);
const start = z.looseObject({ airport_id: text }).nullable().catch(null);
const outline = z
  .object({
    aircraft: z.object({ path: text }).catch({ path: null }),
    ramp_start: start,
    runway_start: start,
  })
  .catch({ aircraft: { path: null }, ramp_start: null, runway_start: null });

/**
 * What the log and the reports say of a flight, which may be anything: nobody has checked it yet. Of
 * one that carries both, the ramp is its start: this is the only place that chooses.
 */
export function outlineFlight(flight: unknown) {
  const { aircraft, ramp_start, runway_start } = outline.parse(flight);
  const airportStart = ramp_start ?? runway_start;
  return {
    aircraftPath: aircraft.path ?? 'unknown',
    /** The name of the aircraft's file. */
    aircraftName: aircraft.path?.replace(/^.*[/\\]|\.acf$/gi, '') || 'unknown',
    airportStart,
    airport: airportStart?.airport_id ?? null,
    startType: ramp_start ? 'ramp' : runway_start ? 'runway' : 'custom',
  };
}
