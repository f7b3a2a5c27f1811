import type {
  AircraftHint,
  FlightDetail,
  FlightEdit,
  FlightEvent,
  FlightLiveState,
  FlightRecord,
  FlightRow,
  LogbookFault,
} from '../../sim/flights';
import { event, request, type } from '../rows';

/** The logbook, and the flight that is being recorded. Null where the pilot closed a file dialog. */
export const flightsAPI = {
  /** The newest first. */
  list: request('flights:list', type<() => FlightRecord[]>, { remote: true }),
  /** The same flights, as lists show them. */
  rows: request('flights:rows', type<() => FlightRow[]>, { remote: true }),
  get: request('flights:get', type<(id: string) => FlightDetail | null>, { remote: true }),
  delete: request('flights:delete', type<(id: string) => void>),
  clear: request('flights:clear', type<() => void>),
  liveState: request('flights:liveState', type<() => FlightLiveState>, { remote: true }),
  setAircraftHint: request('flights:setAircraftHint', type<(hint: AircraftHint | null) => void>, {
    remote: true,
  }),
  setEnabled: request('flights:setEnabled', type<(isEnabled: boolean) => void>),
  /** Answers the error text of the system's file browser; empty on success. */
  openFolder: request('flights:openFolder', type<() => string>),
  /** Null when the flight is unknown or still going on. */
  update: request('flights:update', type<(id: string, input: FlightEdit) => FlightRecord | null>),
  create: request('flights:create', type<(input: FlightEdit) => FlightRecord>),
  exportCsv: request('flights:exportCsv', type<() => { path: string; count: number } | null>),
  importCsv: request(
    'flights:importCsv',
    type<() => { imported: number; skipped: number; rejected: number } | null>,
  ),
  onEvent: event('flights:event', type<FlightEvent>),
  /** Null while flights are saved. */
  fault: request('flights:fault', type<() => LogbookFault | null>, { remote: true }),
  onFault: event('flights:faultChanged', type<LogbookFault | null>),
};
