import { rendererLogger } from '@app/logging/rendererLogger';
import type { AirportSummary } from '@common/airports/airport';

/** Loads the text of an `.fms` file into the plan builder; false when it is no flight plan. */
export function importFmsText(_text: string, _airports: AirportSummary[]): boolean {
  rendererLogger.flight.warn('FMS file rejected:', 'this version reads no flight plans yet');
  return false;
}
