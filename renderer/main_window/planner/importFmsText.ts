/*
 * Turns the text of a flight plan file into the planner's state in three steps: parse, build a
 * plan with airport names looked up, hand it to the store. The first step that fails ends the
 * import with a logged warning and a fault code.
 */
import { rendererLogger } from '@app/logging/rendererLogger';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { readFms } from '@common/plan/readFms';
import { planFromFms } from './fmsImport';
import { usePlanBuilderStore } from './usePlanBuilderStore';

export type PlanTextFault = 'noPlan' | 'noAirports';

/** Loads the text of an `.fms` file into the planner; answers what keeps it from that, if anything. */
export function importFmsText(text: string, airports: AirportSummary[]): PlanTextFault | null {
  const reading = readFms(text);
  if (!reading.success) {
    rendererLogger.flight.warn('FMS file rejected:', reading.error);
    return 'noPlan';
  }
  const plan = planFromFms(reading.data, (icao) => findAirport(airports, icao)?.name);
  if (!plan) {
    rendererLogger.flight.warn('FMS file has no departure or arrival airport row');
    return 'noAirports';
  }
  // Reached only when both checks have passed, so a rejected text leaves the plan in the store
  // untouched.
  usePlanBuilderStore.getState().loadFromFms(plan);
  return null;
}
