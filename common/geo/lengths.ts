/*
 * Converts lengths between metres, feet and nautical miles by the factors in unitConstants;
 * results are not rounded.
 */
import { unitConstants } from '../units/unitConstants';

/** Of latitude. */
export const NM_PER_DEGREE = 60;

export const metresToFeet = (metres: number) => metres * unitConstants.feetPerMetre;
export const metresToNm = (metres: number) => metres / unitConstants.metresPerNm;
export const nmToMetres = (nm: number) => nm * unitConstants.metresPerNm;
