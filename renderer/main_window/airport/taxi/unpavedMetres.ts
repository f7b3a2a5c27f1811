/*
 * Tests sample points along a straight way against the outlines of the pavements and adds up the
 * steps that none of them covers. The bounds of each pavement are worked out once per object, so
 * its coordinates must not change after the first use.
 */
import type { AirportData, AirportPavement } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { oncePerObject } from '@common/collections/oncePerObject';
import { haversineMetres } from '@common/geo/greatCircle';
import { pointInRing } from '@common/geo/polygon';
import type { LonLat } from '@common/geo/position';
import { pointBetween } from './taxiGeometry';

const STEP_M = 5;

/** How much of the straight way between two points lies beside every apron and taxiway that is drawn. */
export function unpavedMetres(
  { pavements }: Pick<AirportData, 'pavements'>,
  from: GuidancePoint,
  to: GuidancePoint,
): number {
  // Without any drawn pavement the whole way would count as unpaved.
  if (pavements.length === 0) return 0;
  const length = haversineMetres(from.latitude, from.longitude, to.latitude, to.longitude);
  // Rounded up, so the result can exceed the length by just under one step: 12 m give 3 steps,
  // which count as 15 m if all are unpaved. Two equal points give no steps and thus 0.
  const steps = Math.ceil(length / STEP_M);
  const isUnpaved = (step: number) => {
    // Takes the middle of each step: for 12 m the samples lie at 2, 6 and 10 m.
    const { longitude, latitude } = pointBetween(from, to, (step + 0.5) / steps);
    return !pavements.some((pavement) => covers(pavement, longitude, latitude));
  };
  return (
    STEP_M * Array.from({ length: steps }, (_, step) => isUnpaved(step)).filter(Boolean).length
  );
}

function covers(pavement: AirportPavement, longitude: number, latitude: number): boolean {
  const { west, east, south, north } = boundsOf(pavement);
  if (longitude < west || longitude > east || latitude < south || latitude > north) return false;
  const isIn = (ring: readonly LonLat[]) => pointInRing(longitude, latitude, ring);
  // A point in a hole is not covered by this pavement, though another one may still cover it.
  return isIn(pavement.coordinates) && !pavement.holes?.some(isIn);
}

/** An airport has thousands of outlines' points, of which few lie near a stand. */
const boundsOf = oncePerObject(({ coordinates }: AirportPavement) => {
  // Starts inside out, so that the first point sets all four sides.
  const bounds = { west: 180, east: -180, south: 90, north: -90 };
  for (const [longitude, latitude] of coordinates) {
    bounds.west = Math.min(bounds.west, longitude);
    bounds.east = Math.max(bounds.east, longitude);
    bounds.south = Math.min(bounds.south, latitude);
    bounds.north = Math.max(bounds.north, latitude);
  }
  return bounds;
});
