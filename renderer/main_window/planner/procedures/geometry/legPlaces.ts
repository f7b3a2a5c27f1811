/*
 * Reads positions and true courses out of procedure legs for the drawing code, with null wherever
 * the data lack them. Only undefined coordinates count as lacking, so a latitude or longitude of 0
 * remains a place.
 */
import { magneticToTrue } from '@common/geo/magneticCourse';
import type { Position } from '@common/geo/position';
import type { PathTerminator, ProcedureLeg } from '@common/nav/procedures';

/** Where a leg's fix and its helpers lie, and its magnetic courses as true ones. */

const place = (latitude?: number, longitude?: number): Position | null =>
  latitude === undefined || longitude === undefined ? null : { latitude, longitude };

/**
 * An unresolved leg has no fix here, even if it carries coordinates.
 */
export const fixOf = (leg: ProcedureLeg): Position | null =>
  leg.resolved ? place(leg.latitude, leg.longitude) : null;

export const navaidOf = (leg: ProcedureLeg): Position | null =>
  place(leg.recNavaidLatitude, leg.recNavaidLongitude);

export const arcCentreOf = (leg: ProcedureLeg): Position | null =>
  place(leg.centerFixLatitude, leg.centerFixLongitude);

/**
 * The position matters because the conversion from magnetic to true depends on where the course is
 * flown.
 */
export const courseTrueAt = (
  course: number | null,
  { latitude, longitude }: Position,
): number | null => (course === null ? null : magneticToTrue(course, latitude, longitude));

export const isOneOf = (
  terminators: readonly PathTerminator[],
  { pathTerminator }: ProcedureLeg,
): boolean => terminators.includes(pathTerminator);
