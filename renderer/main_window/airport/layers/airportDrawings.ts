import type { AirportData } from '@common/airports/airportData';
import { drawRunwayLights } from '../lights/runwayLightLayers';
import { drawTaxiwayLights } from '../lights/taxiwayLightLayers';
import { drawGates } from '../stands/gates';
import type { AirportDrawing } from './airportDrawing';
import { drawBeacon, drawTower } from './beaconAndTower';
import { drawBoundary } from './boundary';
import { drawLinearFeatures } from './linearFeatures';
import { drawPavements } from './pavements';
import { drawRunwayEnds } from './runwayEnds';
import { drawRunwayLabels } from './runwayLabels';
import { drawRunwayMarkings } from './runwayMarkings';
import { drawRunways } from './runways';
import { drawTaxiNetwork } from './taxiNetwork';
import { drawTaxiwayNames } from './taxiwayNames';
import { drawWindsocks } from './windsocks';

/** All that is drawn of an airport, by the main layer of each drawing. */
export const AIRPORT_DRAWINGS: Record<string, (airport: AirportData) => AirportDrawing> = {
  'airport-boundaries': drawBoundary,
  'airport-pavements': drawPavements,
  'airport-runways': drawRunways,
  'airport-runway-markings': drawRunwayMarkings,
  'airport-linear-features': drawLinearFeatures,
  'airport-runway-lights': drawRunwayLights,
  'airport-taxiway-lights': drawTaxiwayLights,
  'airport-gates': drawGates,
  'airport-taxiway-names': drawTaxiwayNames,
  'airport-runway-labels': drawRunwayLabels,
  'airport-runway-ends': drawRunwayEnds,
  'airport-windsocks': drawWindsocks,
  'airport-beacon': drawBeacon,
  'airport-tower': drawTower,
  'airport-routing-edges': drawTaxiNetwork,
};
