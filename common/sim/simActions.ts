import type { AirportScenerySource } from '../airports/airport';

export type SimActionResult = { success: true } | { success: false; error: string };

/** Why the simulator did not start a flight. */
export type FlightStartFailure =
  | 'invalid_payload'
  | 'xplane_rejected'
  | 'http_error'
  | 'invalid_response'
  | 'connection_lost'
  | 'exception';

export type FlightStartResult = (
  | { success: true }
  | {
      success: false;
      reason: FlightStartFailure;
      error: string;
      /** The simulator's own code, where it rejected the flight. */
      code?: string;
      httpStatus?: number;
      /** X-Plane does not run any more and has not heard of the flight: it can be started with it. */
      isGone?: true;
    }
) & {
  /** Why the request's connection failed; the simulator may have come back since. */
  connectionDropped?: string;
};

/** The answer to a page that wants another flight in the running simulator. */
export type FlightChangeResult = FlightStartResult & {
  airportSource: AirportScenerySource['source'];
};

/** A number, a list of numbers, or bytes as base64 text. */
export type DatarefValue = number | number[] | string;
