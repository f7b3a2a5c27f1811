/** Navigation data changes worldwide every 28 days, in numbered AIRAC cycles. */

/** The start of cycle 2501. */
const AIRAC_REFERENCE_DATE = Date.UTC(2025, 0, 23);
const AIRAC_CYCLE_MS = 28 * 24 * 60 * 60 * 1000;

/** ISO 8601 texts, UTC. */
export interface AiracCycleDates {
  effectiveDate: string;
  expirationDate: string;
}

/** Cycles are counted from the reference date; this is the first one that starts in the year. */
const firstCycleOfYear = (year: number) =>
  Math.ceil((Date.UTC(year, 0, 1) - AIRAC_REFERENCE_DATE) / AIRAC_CYCLE_MS);
const startOfCycle = (index: number) => new Date(AIRAC_REFERENCE_DATE + index * AIRAC_CYCLE_MS);

/** When the cycle YYNN holds; null for a name that no cycle has. */
export function airacCycleDates(cycle: string): AiracCycleDates | null {
  if (!/^\d{4}$/.test(cycle)) return null;
  const year = 2000 + Number(cycle.slice(0, 2));
  const number = Number(cycle.slice(2));
  const index = firstCycleOfYear(year) + number - 1;
  // Most years have 13 cycles, some 14.
  if (number === 0 || index >= firstCycleOfYear(year + 1)) return null;
  return {
    effectiveDate: startOfCycle(index).toISOString(),
    expirationDate: startOfCycle(index + 1).toISOString(),
  };
}

export function airacStatus(cycle: string | null, now = Date.now()) {
  const dates = cycle === null ? null : airacCycleDates(cycle);
  if (!dates) return { effectiveDate: null, expirationDate: null, isExpired: false };
  return { ...dates, isExpired: now > Date.parse(dates.expirationDate) };
}

/** The name YYNN of the cycle that holds at an instant. */
export function currentAiracCycle(instant: Date | number): string {
  const index = Math.floor((Number(instant) - AIRAC_REFERENCE_DATE) / AIRAC_CYCLE_MS);
  const year = startOfCycle(index).getUTCFullYear();
  const number = index - firstCycleOfYear(year) + 1;
  return [year % 100, number].map((part) => String(part).padStart(2, '0')).join('');
}
