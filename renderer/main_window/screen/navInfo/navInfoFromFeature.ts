import type { NavInfo } from '@app/stores/navInfo';
import type { Position } from '@common/geo/position';
import { z } from 'zod';

const text = z.string().min(1).optional().catch(undefined);
const number = z.number().optional().catch(undefined);

/** Of navaids, localizers and the plan's waypoints; each has some. */
const featureProperties = z.object({
  id: z.string().min(1),
  name: text,
  type: text,
  freqDisplay: text,
  elevation: number,
  magneticVariation: number,
  runway: text,
  bearing: number,
  navType: number,
  navaidType: text,
  /** Of a plan's waypoint, in its navaid's unit. */
  frequency: number,
  altitudeLabel: text,
  index: z.int().nonnegative().optional().catch(undefined),
});
type FeatureProperties = z.infer<typeof featureProperties>;

/** The kinds of waypoint that a plan's file numbers so. */
export const PLAN_AIRPORT = 1;
const PLAN_NDB = 2;
const PLAN_VOR = 3;

/** What a clicked feature's card shows; null for one that has no name. */
export function navInfoFromFeature(
  layerId: string,
  properties: unknown,
  { latitude, longitude }: Position,
): NavInfo | null {
  const parsed = featureProperties.safeParse(properties);
  if (!parsed.success) return null;
  const { id, name } = parsed.data;
  return { id, name, latitude, longitude, ...detailsOf(layerId, parsed.data) };
}

function detailsOf(layerId: string, feature: FeatureProperties): Pick<NavInfo, 'kind'> {
  if (layerId === 'nav-navaids') return navaidDetails(feature);
  if (layerId === 'nav-ils') return localizerDetails(feature);
  return waypointDetails(feature);
}

/** Without one of its own, a station counts its radials from the north of the compass. */
const ownVariation = ({ magneticVariation }: FeatureProperties) => magneticVariation || undefined;

const inMhz = (frequency: string | undefined) => frequency && `${frequency} MHz`;

function navaidDetails(feature: FeatureProperties) {
  const { type = 'VOR', freqDisplay, elevation } = feature;
  return {
    kind: type,
    magneticVariation: ownVariation(feature),
    frequency: type === 'NDB' ? freqDisplay : inMhz(freqDisplay),
    elevationFt: elevation,
  };
}

function localizerDetails({ type = 'ILS', freqDisplay, runway, bearing }: FeatureProperties) {
  return { kind: type, frequency: inMhz(freqDisplay), runway, courseTrue: bearing };
}

function waypointDetails(feature: FeatureProperties) {
  const { navType, navaidType, frequency = 0, altitudeLabel, index } = feature;
  const planned = { altitudeLabel, routeIndex: index };
  if (navType === PLAN_NDB) {
    return {
      ...planned,
      kind: navaidType ?? 'NDB',
      frequency: frequency > 0 ? `${frequency} kHz` : undefined,
    };
  }
  if (navType === PLAN_VOR) {
    return {
      ...planned,
      kind: navaidType ?? 'VOR',
      magneticVariation: ownVariation(feature),
      frequency: frequency > 0 ? inMhz(frequency.toFixed(2)) : undefined,
    };
  }
  return { ...planned, kind: 'WPT' };
}
