import type { FaaProcedures } from './faaProcedures';

/** As where the pilot does without the FAA's data. */
export const NO_FAA_PROCEDURES: FaaProcedures = {
  getHelicopterProcedures: () => null,
  markAttributes: (procedures) => procedures,
  lookupFix: () => null,
};
