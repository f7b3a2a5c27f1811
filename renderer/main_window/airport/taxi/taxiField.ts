import { rendererLogger } from '@app/logging/rendererLogger';
import { useAppStore } from '@app/stores/useAppStore';
import type { AirportData } from '@common/airports/airportData';
import type { GuidancePoint } from '@common/app/flightStrip';
import { msSince } from '@common/async/msSince';
import { oncePerObject } from '@common/collections/oncePerObject';
import { toLonLat } from '@common/geo/position';
import { loadAirport } from '../loadAirport';
import { buildTaxiGraph, type TaxiGraph } from './taxiGraph';

type FieldParts = Pick<AirportData, 'runways' | 'pavements' | 'startupLocations'>;

/** An airport's taxi network, with what else of the airport it takes to guide somebody there. */
export interface TaxiField extends TaxiGraph, FieldParts {
  /** In capitals. */
  icao: string;
}

export const taxiField = oncePerObject(
  (airport: FieldParts & Pick<AirportData, 'id' | 'taxiNetwork'>): TaxiField => ({
    ...buildTaxiGraph(airport.taxiNetwork),
    icao: airport.id.toUpperCase(),
    runways: airport.runways,
    pavements: airport.pavements,
    startupLocations: airport.startupLocations,
  }),
);

/** Null while no airport is open, and for one without taxiways. */
export function openTaxiField(): TaxiField | null {
  const { selectedAirportData: airport } = useAppStore.getState();
  return airport && airport.taxiNetwork.edges.length > 0 ? taxiField(airport) : null;
}

const ASK_AGAIN_MS = 60_000;

/** The fields of routes, which outlive the opening of their airports. */
export function createTaxiFields() {
  const fields = new Map<string, TaxiField | null>();
  let failedAt = Number.NEGATIVE_INFINITY;

  /** Null while the airport loads. */
  return (icao: string, place: GuidancePoint): TaxiField | null => {
    const open = openTaxiField();
    if (open?.icao === icao) fields.set(icao, open);
    else if (!fields.has(icao) && msSince(failedAt, Date.now()) > ASK_AGAIN_MS) {
      fields.set(icao, null);
      loadAirport(icao, toLonLat(place)).then(
        (airport) => fields.set(icao, airport && taxiField(airport)),
        (error: unknown) => {
          rendererLogger.warn(`No taxiways of ${icao} for the guidance`, error);
          fields.delete(icao);
          failedAt = Date.now();
        },
      );
    }
    return fields.get(icao) ?? null;
  };
}
