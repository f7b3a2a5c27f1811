import type { AirportStartupLocation } from '@common/airports/airportData';
import { typedCode } from '@common/text/typedCode';

/**
 * Places in the list of the stands that the text finds: by name, by what their badges say or by an
 * airline's code.
 */
export function gateSearchMatches(
  gates: readonly AirportStartupLocation[],
  text: string,
  badgeTexts: (gate: AirportStartupLocation) => string[],
): number[] {
  const query = typedCode(text);
  const isMatch = (gate: AirportStartupLocation) =>
    [gate.name, ...badgeTexts(gate), ...(gate.airlines ?? [])].some((searched) =>
      typedCode(searched).includes(query),
    );
  return [...gates.entries()].filter(([, gate]) => isMatch(gate)).map(([place]) => place);
}
