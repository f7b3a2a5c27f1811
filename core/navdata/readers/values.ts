import { z } from 'zod';

/** The ranges within which a number of the data files makes sense. */
export const latitude = z.number().min(-90).max(90);
export const longitude = z.number().min(-180).max(180);
export const course = z.number().min(0).max(360);
export const atcFrequencyMhz = z.number().min(108).max(137);
export const flightLevel = z.number().min(0).max(999);
export const altitudeFt = z.number().min(-2000).max(99_999);
export const nonNegative = z.number().min(0);
export const lonLat = z.tuple([longitude, latitude]);

/** The leading digits of a field: "50.00" is 50, a field without digits not a number. */
export const wholeNumber = (field = '') => Number.parseInt(field, 10);
export const realNumber = (field = '') => Number.parseFloat(field);

/** The record itself when it keeps the schema's rules, else a text that says which it breaks. */
export function checked<Row extends object>(schema: z.ZodType, row: Row): Row | string {
  const result = schema.safeParse(row);
  if (result.success) return row;
  return result.error.issues.map(({ path, message }) => `${path.join('.')}: ${message}`).join('; ');
}
