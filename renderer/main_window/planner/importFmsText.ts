import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import { readFms } from '@common/plan/readFms';
import { rendererLogger } from '../logging/rendererLogger';
import { planFromFms } from './fmsImport';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** Loads the text of an `.fms` file into the planner; false when it is no flight plan. */
export function importFmsText(text: string, airports: AirportSummary[]): boolean {
  const reading = readFms(text);
  if (!reading.success) {
    rendererLogger.flight.warn('FMS file rejected:', reading.error);
    return false;
  }
  const plan = planFromFms(reading.data, (icao) => findAirport(airports, icao)?.name);
  if (!plan) {
    rendererLogger.flight.warn('FMS file has no departure or arrival airport row');
    return false;
  }
  usePlanBuilderStore.getState().loadFromFms(plan);
  return true;
}
