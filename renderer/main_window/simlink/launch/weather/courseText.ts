import { threeDigits } from '@app/units/formatCourse';

/** Always three figures. */
export const courseText = (degrees: number): string => `${threeDigits(degrees)}°`;
