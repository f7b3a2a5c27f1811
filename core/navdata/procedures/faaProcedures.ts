import type { Position } from '@common/geo/position';
import type { AirportProcedures } from '@common/nav/procedures';
import type { FixResolver } from '../cache/fixResolver';

/** What the FAA's data add to the simulator's. */
export interface FaaProcedures {
  /** The helicopter procedures of an airport, placed. */
  getHelicopterProcedures(icao: string, resolveFix: FixResolver): AirportProcedures | null;
  /** Marks what the list of charts says of each procedure. */
  markAttributes(procedures: AirportProcedures): AirportProcedures;
  /** The nearest fix of that name. */
  lookupFix(id: string, near: Position): Position | null;
}
