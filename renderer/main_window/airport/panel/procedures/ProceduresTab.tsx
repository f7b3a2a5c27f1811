import type { AirportTab } from '../airportTab';

/** The airport's departures, arrivals and approaches. */
export const ProceduresTab: AirportTab = null;
