/** The units in which the pilot can see each kind of value. */
export const DISTANCE_UNITS = ['nm', 'km', 'mi'] as const;
/**
 * `as const` keeps the literal entries, which the types below are made from; without it they would
 * all widen to string.
 */
export const ALTITUDE_UNITS = ['ft', 'm'] as const;
export const LENGTH_UNITS = ['ft', 'm'] as const;
export const SPEED_UNITS = ['kts', 'kmh', 'mph'] as const;
export const VERTICAL_SPEED_UNITS = ['fpm', 'ms'] as const;
export const WEIGHT_UNITS = ['lbs', 'kg'] as const;
export const COORDINATE_FORMATS = ['decimal', 'dms', 'dm'] as const;
export const COURSE_MODES = ['magnetic', 'true', 'both'] as const;

/**
 * Each type from here on is the union of its list's entries, here 'nm', 'km' or 'mi', so a unit
 * added to a list joins its type as well.
 */
export type DistanceUnit = (typeof DISTANCE_UNITS)[number];
export type AltitudeUnit = (typeof ALTITUDE_UNITS)[number];
export type LengthUnit = (typeof LENGTH_UNITS)[number];
export type SpeedUnit = (typeof SPEED_UNITS)[number];
export type VerticalSpeedUnit = (typeof VERTICAL_SPEED_UNITS)[number];
export type WeightUnit = (typeof WEIGHT_UNITS)[number];
export type CoordinateFormat = (typeof COORDINATE_FORMATS)[number];
export type CourseMode = (typeof COURSE_MODES)[number];
