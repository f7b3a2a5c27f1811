/*
 * Reads the open airport from the app store as code and data together, or null while either is
 * missing, with a ready refusal for that case.
 */
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportData } from '@common/airports/airportData';
import { refuse } from './commandResult';

export interface OpenAirport {
  icao: string;
  airport: AirportData;
}

export function openAirport(): OpenAirport | null {
  const { selectedICAO: icao, selectedAirportData: airport } = useAppStore.getState();
  return icao && airport ? { icao, airport } : null;
}

export const NO_AIRPORT_OPEN = refuse('No airport is open. Call open_airport first.');
