/*
 * Renders the departure and arrival codes of a flight with an arrow between them, on one line that
 * does not wrap.
 */
import type { FlightRow } from '@common/sim/flights';
import { ArrowRight } from 'lucide-react';

/**
 * Four dashes, as wide as a usual ICAO code, for an end that is null.
 */
const UNKNOWN_ICAO = '----';

/** From where to where a flight went. */
export function FlightEnds({ flight }: { flight: Pick<FlightRow, 'departure' | 'arrival'> }) {
  return (
    <span className="identifier inline-flex shrink-0 items-center gap-1 font-semibold whitespace-nowrap">
      {flight.departure?.icao ?? UNKNOWN_ICAO}
      <ArrowRight aria-hidden className="size-3 text-muted-foreground" />
      {flight.arrival?.icao ?? UNKNOWN_ICAO}
    </span>
  );
}
