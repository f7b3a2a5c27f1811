/*
 * Filters an airport's stands and shortens the result to a length that can be read. The stands are
 * first described by number, name, size, use and airlines, and the filters then work on these
 * descriptions, not on the raw data. When more match than the limit allows, counts by size and use
 * make up for those left out.
 */
import { normalizeStandOperation } from '@app/airport/stands/standOperations';
import type { AirportStartupLocation } from '@common/airports/airportData';
import { normalizeStandSize, standCodeAtLeast } from '@common/airports/standCodes';
import type { AssistantToolArgs } from '@common/assistant/toolSchemas';

type GateFilters = AssistantToolArgs<'list_start_positions'>;

const DEFAULT_LIMIT = 25;

/** The gates that pass the filters, as many as an assistant reads gladly; the others are counted. */
export function listGatesForAssistant(
  stands: readonly AirportStartupLocation[],
  { search = '', fits_size, use, airline, limit = DEFAULT_LIMIT }: GateFilters,
) {
  const text = search.toUpperCase();
  // Airline codes are compared in lower case on both sides, so 'baw' finds a stand listed with
  // 'BAW'.
  const code = airline?.toLowerCase();
  const matching = stands
    .map(describeGate)
    .filter(
      (gate) =>
        gate.name.toUpperCase().includes(text) &&
        (!fits_size || standCodeAtLeast(gate.size, fits_size)) &&
        (!use || gate.use === use) &&
        (!code || gate.airlines?.includes(code)),
    );
  // Without fits_size the airport's own order stays. Sorting in place leaves `stands` alone, since
  // filter has made a new array.
  if (fits_size) matching.sort((one, other) => bySize(one, other));
  return {
    gates: matching.slice(0, limit),
    gates_matching: matching.length,
    gates_total: stands.length,
    ...(matching.length > limit && {
      summary: {
        by_size: countBy(matching, ({ size }) => size ?? 'unknown'),
        by_use: countBy(matching, ({ use }) => use),
        hint: 'Narrow the list with search, fits_size, use or airline.',
      },
    }),
  };
}

type Gate = ReturnType<typeof describeGate>;

/**
 * Must run before the filter: the gate number is the place in the full list, counted from 1, so
 * the second stand stays gate 2 however the list is narrowed.
 */
function describeGate(stand: AirportStartupLocation, index: number) {
  const airlines = stand.airlines?.map((airline) => airline.toLowerCase()) ?? [];
  return {
    gate: index + 1,
    name: stand.name.trim(),
    size: normalizeStandSize(stand.icaoWidthCode) ?? null,
    use: normalizeStandOperation(stand.operationType),
    ...(airlines.length > 0 && { airlines }),
  };
}

const bySize = ({ size: one }: Gate, { size: other }: Gate) =>
  (one ?? '').localeCompare(other ?? '');

function countBy(gates: readonly Gate[], keyOf: (gate: Gate) => string): Record<string, number> {
  const groups = Map.groupBy(gates, keyOf);
  return Object.fromEntries([...groups].map(([key, group]) => [key, group.length]));
}
