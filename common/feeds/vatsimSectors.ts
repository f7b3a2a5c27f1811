import type { MultiPolygon, Polygon } from 'geojson';

export type SectorGeometry = Polygon | MultiPolygon;
export type SectorLabelPoint = [longitude: number, latitude: number];

/** A flight information region. */
export interface VatsimFir {
  /** That of its boundary. */
  id: string;
  icao: string;
  name: string;
  /** What the callsigns of its controllers begin with. */
  callsign?: string;
  boundaryId: string;
  geometry: SectorGeometry;
  label?: SectorLabelPoint;
  oceanic: boolean;
}

/** The area of an approach control. */
export interface VatsimTracon {
  id: string;
  name: string;
  /** What the callsigns of its controllers begin with. */
  prefixes: string[];
  /** What they end with. */
  suffix?: string;
  geometry: SectorGeometry;
  label?: SectorLabelPoint;
}

/** The upper airspace of several regions, which one controller can take as a whole. */
export interface VatsimUir {
  icao: string;
  name: string;
  /** The codes of its regions. */
  firs: string[];
}

export interface VatsimSectorDataset {
  /** `builtAt` is ISO 8601, UTC. */
  version: { vatspy: string; simaware: string; builtAt: string };
  /** Several can share one boundary, each with callsigns of its own. */
  firs: VatsimFir[];
  uirs: VatsimUir[];
  /** Those with a suffix come first. */
  tracons: VatsimTracon[];
}

export interface VatsimSectorResult {
  state: 'ready' | 'stale' | 'error';
  dataset: VatsimSectorDataset | null;
  lastError: string | null;
}

export type VatsimSectorStatus = 'loading' | 'empty' | 'stale' | 'ready';
