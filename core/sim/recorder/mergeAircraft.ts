import type { AircraftHint } from '@common/sim/flights';

/** What the simulator says of the aircraft. What a launch knew of the same type fills its gaps. */
export function mergeAircraft(
  told: AircraftHint | null,
  launched: AircraftHint | null,
): AircraftHint | null {
  if (!told || !launched) return told ?? launched;
  const isSameType = told.icao ? told.icao === launched.icao : told.name === launched.name;
  if (!isSameType) return told;
  return {
    icao: told.icao ?? launched.icao,
    name: told.name ?? launched.name,
    livery: told.livery ?? launched.livery,
  };
}
