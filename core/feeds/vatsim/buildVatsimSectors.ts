import { isPlainObject } from '@common/collections/isPlainObject';
import type {
  SectorGeometry,
  SectorLabelPoint,
  VatsimFir,
  VatsimSectorDataset,
  VatsimTracon,
  VatsimUir,
} from '@common/feeds/vatsimSectors';
import { z } from 'zod';
import { isSectorGeometry } from './sectorSchema';

/** The files as they were downloaded. */
export interface VatsimSectorFiles {
  vatspyVersion: string;
  /** Lists the flight information regions, and those that are joined above. */
  vatspyText: string;
  /** GeoJSON, as are the areas of the approach controls. */
  boundaries: string;
  simawareVersion: string;
  tracons: string;
}

interface Boundary {
  properties: Record<string, unknown>;
  geometry: SectorGeometry;
}

/** Joins the projects' files into what the map draws. */
export function buildVatsimSectors(
  { vatspyVersion, vatspyText, boundaries, simawareVersion, tracons }: VatsimSectorFiles,
  builtAt: string,
): VatsimSectorDataset {
  const dataset = {
    version: { vatspy: vatspyVersion, simaware: simawareVersion, builtAt },
    firs: buildFirs(readSection(vatspyText, '[FIRs]'), readBoundaries(boundaries)),
    uirs: buildUirs(readSection(vatspyText, '[UIRs]')),
    tracons: buildTracons(readBoundaries(tracons)),
  };
  if (dataset.firs.length === 0 || dataset.tracons.length === 0) {
    throw new Error('The downloaded files name no sectors');
  }
  return dataset;
}

/** The fields of each line of a section, which an empty line ends. */
function readSection(text: string, heading: string): string[][] {
  const [, section = ''] = text.split(heading);
  const [lines = ''] = section.split(/\n\s*\n/);
  return lines
    .split('\n')
    .map((line) => line.trim())
    .filter((line) => line !== '' && !line.startsWith(';'))
    .map((line) => line.split('|').map((field) => field.replace(/;.*/, '').trim()));
}

function buildFirs(lines: string[][], boundaries: Boundary[]): VatsimFir[] {
  // Of several with one name the first is meant: New York's second one lies out in the Atlantic.
  const byId = new Map(boundaries.toReversed().map((one) => [one.properties.id, one]));
  return lines.flatMap(([icao, name, callsign, boundaryId]): VatsimFir[] => {
    const id = boundaryId || icao;
    const boundary = byId.get(id);
    if (!icao || !name || !id || !boundary) return [];
    const { properties, geometry } = boundary;
    return [
      {
        id,
        icao,
        name,
        ...(callsign && { callsign }),
        boundaryId: id,
        geometry,
        ...labelPoint(properties),
        oceanic: properties.oceanic === '1',
      },
    ];
  });
}

const buildUirs = (lines: string[][]): VatsimUir[] =>
  lines.flatMap(([icao, name, regions]) => {
    const firs = (regions ?? '').split(',').map((region) => region.trim());
    return icao && name ? [{ icao, name, firs: firs.filter((region) => region !== '') }] : [];
  });

/** An area for one kind of controller, which the suffix tells, goes before one for all. */
function buildTracons(boundaries: Boundary[]): VatsimTracon[] {
  const tracons = boundaries.flatMap(({ properties, geometry }): VatsimTracon[] => {
    const { id, name, prefix, suffix } = properties;
    if (!Array.isArray(prefix) || prefix.length === 0) return [];
    return [
      {
        id: String(id),
        name: String(name),
        prefixes: prefix.map(String),
        ...(suffix ? { suffix: String(suffix) } : {}),
        geometry,
        ...labelPoint(properties),
      },
    ];
  });
  const { specific = [], general = [] } = Object.groupBy(tracons, ({ suffix }) =>
    suffix ? 'specific' : 'general',
  );
  return [...specific, ...general];
}

/** One project writes the degrees as numbers, the other as texts. */
function labelPoint({ label_lon, label_lat }: Boundary['properties']): {
  label?: SectorLabelPoint;
} {
  const label: SectorLabelPoint = [toDegrees(label_lon), toDegrees(label_lat)];
  return label.every(Number.isFinite) ? { label } : {};
}

const toDegrees = (value: unknown) => Number.parseFloat(String(value));

function readBoundaries(geoJson: string): Boundary[] {
  const { features } = featureCollection.parse(JSON.parse(geoJson));
  return features.filter(isBoundary);
}

const featureCollection = z.object({ features: z.array(z.unknown()) });

const isBoundary = (feature: unknown): feature is Boundary =>
  isPlainObject(feature) && isPlainObject(feature.properties) && isSectorGeometry(feature.geometry);
