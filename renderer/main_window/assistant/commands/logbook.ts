/*
 * Answers the assistant's questions about recorded flights and opens the logbook, if wanted at one
 * flight. The list and the check before opening share one query, while a single flight and its
 * landings come from a query of their own.
 */
import { queryClient } from '@app/queries/queryClient';
import { flightDetailQuery, flightListQuery } from '@app/simlink/logbook/useFlights';
import { useAppStore } from '@app/stores/useAppStore';
import { type AssistantCommands, answer, refuse } from '../commandResult';
import { shapeLogbookFlight } from '../records/logbookFlight';

const DEFAULT_LENGTH = 10;
const NO_FLIGHT = refuse('The logbook has no flight with that ID. Use list_flights.');

const readFlights = () => queryClient.fetchQuery(flightListQuery);

export const logbookCommands = {
  async list_flights({ limit = DEFAULT_LENGTH }) {
    const flights = await readFlights();
    // The total is counted before the cut: 25 flights with no limit given yield 10 records and a
    // total of 25.
    return answer({
      flights: flights.slice(0, limit).map((flight) => shapeLogbookFlight(flight)),
      flights_total: flights.length,
    });
  },

  async get_flight({ id }) {
    const flight = await queryClient.fetchQuery(flightDetailQuery(id));
    return flight ? answer(shapeLogbookFlight(flight, flight.landings)) : NO_FLIGHT;
  },

  async show_logbook({ id = null }) {
    // Without an ID the list is not read, and the logbook opens with no flight chosen.
    if (id && !(await readFlights()).some((flight) => flight.id === id)) return NO_FLIGHT;
    useAppStore.getState().openLogbook('flights', id);
    return answer({ logbook_open: true, flight: id });
  },
} satisfies Partial<AssistantCommands>;
