import { longitudeDelta, signedAngle } from '@common/geo/angles';
import { degToRad, greatCircleNm, initialBearingDeg } from '@common/geo/greatCircle';
import type { Position } from '@common/geo/position';
import { clamp } from '@common/math/clamp';
import type { WindsAloftPoint } from '@common/plan/windsAloft';
import { parseJson } from '@common/text/parseJson';
import { skipToken, useQuery } from '@tanstack/react-query';
import { z } from 'zod';
import type { TailwindFunction } from '../flightTime';
import type { VerticalProfilePoint } from './verticalProfile';

/** The pressure levels that the forecast covers. */
export const WINDS_ALOFT_LEVELS_HPA = [850, 700, 500, 400, 300, 250, 200, 150] as const;

/** Where each level lies in the standard atmosphere. */
export const WIND_LEVEL_ALTITUDES_FT = WINDS_ALOFT_LEVELS_HPA.map(
  (hPa) => 145_366.45 * (1 - (hPa / 1013.25) ** 0.190284),
);

/** The air's motion in knots: `u` to the east and `v` to the north. */
export interface WindVector {
  u: number;
  v: number;
}

/** The forecast over one place, with a value for each level; null where it lacks one. */
export interface WindsAloftSample extends Position {
  u: (number | null)[];
  v: (number | null)[];
}

const SAMPLE_SPACING_NM = 100;
/** The back end asks about no more at once. */
const MAX_SAMPLES = 20;
const FRESH_MS = 30 * 60_000;

/** Places along a profile at which to ask for the wind, rounded so that small changes ask nothing new. */
export function windSamplePoints(
  points: readonly Pick<VerticalProfilePoint, 'latitude' | 'longitude' | 'distanceNm'>[],
  spacingNm = SAMPLE_SPACING_NM,
): WindsAloftPoint[] {
  const routeNm = points.at(-1)?.distanceNm;
  if (routeNm === undefined) return [];
  const count = clamp(Math.ceil(routeNm / spacingNm) + 1, 2, MAX_SAMPLES);
  return Array.from({ length: count }, (_, index) => {
    const distanceNm = (routeNm * index) / (count - 1);
    const ahead = points.findIndex((point, place) => place > 0 && point.distanceNm >= distanceNm);
    const to = points.at(ahead) ?? { latitude: 0, longitude: 0, distanceNm: 0 };
    const from = points.at(ahead - 1) ?? to;
    const segmentNm = to.distanceNm - from.distanceNm;
    const share = segmentNm > 0 ? clamp((distanceNm - from.distanceNm) / segmentNm, 0, 1) : 0;
    const longitude = from.longitude + share * longitudeDelta(from.longitude, to.longitude);
    return {
      latitude: toHundredths(from.latitude + share * (to.latitude - from.latitude)),
      longitude: toHundredths(signedAngle(longitude)),
    };
  });
}

const toHundredths = (degrees: number) => Math.round(degrees * 100) / 100;

/** The winds over the places, of the hour of the forecast that is nearest. */
export function useWindsAloft(points: readonly WindsAloftPoint[], enabled: boolean) {
  const places = points.map(({ latitude, longitude }) => `${latitude},${longitude}`).join(';');
  return useQuery({
    queryKey: ['winds-aloft', places],
    queryFn: points.length > 0 ? () => fetchWindsAloft(points) : skipToken,
    enabled,
    staleTime: FRESH_MS,
    // A plan can stay open for hours, and the hour that is nearest moves on.
    refetchInterval: FRESH_MS,
    retry: 1,
    // Where the route changes a little, the figures wait for its own winds with those that it had.
    placeholderData: (before) => (before && covers(before, points) ? before : undefined),
  });
}

const covers = (samples: readonly WindsAloftSample[], points: readonly WindsAloftPoint[]) =>
  points.every((point) => {
    const sample = nearestSample(samples, point);
    return sample !== null && greatCircleNm(sample, point) < SAMPLE_SPACING_NM;
  });

async function fetchWindsAloft(points: readonly WindsAloftPoint[]): Promise<WindsAloftSample[]> {
  const { data, error } = await flightPlanAPI.fetchWindsAloft([...points]);
  if (data === null) throw new Error(error ?? 'No winds aloft');
  const samples = parseWindsAloft(data, Date.now());
  if (!samples) throw new Error('Winds aloft reply was not a forecast');
  return samples;
}

const locationSchema = z.object({
  latitude: z.number(),
  longitude: z.number(),
  hourly: z.looseObject({ time: z.array(z.string()) }),
});
const forecastSchema = z.union([
  z.array(locationSchema),
  locationSchema.transform((location) => [location]),
]);

/** Null when the text is no forecast. */
export function parseWindsAloft(text: string, nowMs: number): WindsAloftSample[] | null {
  const { success, data } = forecastSchema.safeParse(parseJson(text));
  if (!success) return null;
  const samples: WindsAloftSample[] = [];
  for (const { latitude, longitude, hourly } of data) {
    const hour = nearestHour(hourly.time, nowMs);
    if (hour === null) return null;
    const winds = WINDS_ALOFT_LEVELS_HPA.map((hPa) =>
      windVector(
        valueAt(hourly[`wind_speed_${hPa}hPa`], hour),
        valueAt(hourly[`wind_direction_${hPa}hPa`], hour),
      ),
    );
    samples.push({
      latitude,
      longitude,
      u: winds.map((wind) => wind?.u ?? null),
      v: winds.map((wind) => wind?.v ?? null),
    });
  }
  return samples;
}

/** The first of two hours that are equally near. */
function nearestHour(times: readonly string[], nowMs: number): number | null {
  let nearest: number | null = null;
  let smallestGapMs = Number.POSITIVE_INFINITY;
  for (const [hour, time] of times.entries()) {
    // The forecast's times are GMT and don't say so.
    const gapMs = Math.abs(Date.parse(`${time}Z`) - nowMs);
    if (gapMs >= smallestGapMs || Number.isNaN(gapMs)) continue;
    nearest = hour;
    smallestGapMs = gapMs;
  }
  return nearest;
}

function valueAt(series: unknown, hour: number): number | null {
  const value: unknown = Array.isArray(series) ? series[hour] : null;
  return typeof value === 'number' && Number.isFinite(value) ? value : null;
}

/** Winds are named by where they come from. */
function windVector(speedKt: number | null, fromDeg: number | null): WindVector | null {
  if (speedKt === null || fromDeg === null) return null;
  const from = degToRad(fromDeg);
  return { u: -speedKt * Math.sin(from), v: -speedKt * Math.cos(from) };
}

/** The wind of the nearest place, between the levels above and below; null when there is none. */
export function windAtAltitude(
  samples: readonly WindsAloftSample[],
  position: Position,
  altitudeFt: number,
): WindVector | null {
  const levels = levelsOf(nearestSample(samples, position));
  const above = levels.findIndex((level) => level.altitudeFt >= altitudeFt);
  const upper = levels.at(above);
  if (!upper) return null;
  const lower = above > 0 ? levels[above - 1] : undefined;
  // Beyond the outermost levels their own wind goes on.
  if (!lower) return { u: upper.u, v: upper.v };
  const share = (altitudeFt - lower.altitudeFt) / (upper.altitudeFt - lower.altitudeFt);
  return {
    u: lower.u + share * (upper.u - lower.u),
    v: lower.v + share * (upper.v - lower.v),
  };
}

function nearestSample(
  samples: readonly WindsAloftSample[],
  position: Position,
): WindsAloftSample | null {
  let nearest: WindsAloftSample | null = null;
  let smallestNm = Number.POSITIVE_INFINITY;
  for (const sample of samples) {
    const distanceNm = greatCircleNm(sample, position);
    if (distanceNm >= smallestNm) continue;
    nearest = sample;
    smallestNm = distanceNm;
  }
  return nearest;
}

/** The levels that have a wind, the lowest first. */
const levelsOf = (sample: WindsAloftSample | null): (WindVector & { altitudeFt: number })[] =>
  WIND_LEVEL_ALTITUDES_FT.flatMap((altitudeFt, level) => {
    const u = sample?.u[level] ?? null;
    const v = sample?.v[level] ?? null;
    return u === null || v === null ? [] : [{ altitudeFt, u, v }];
  });

export const windComponentAlong = (u: number, v: number, courseDeg: number): number =>
  u * Math.sin(degToRad(courseDeg)) + v * Math.cos(degToRad(courseDeg));

/** The forecast wind along a leg, at its middle. */
export function tailwindFunction(samples: readonly WindsAloftSample[]): TailwindFunction {
  return (from, to, altitudeFt) => {
    const middle = {
      latitude: (from.latitude + to.latitude) / 2,
      longitude: from.longitude + longitudeDelta(from.longitude, to.longitude) / 2,
    };
    const wind = windAtAltitude(samples, middle, altitudeFt);
    return wind ? windComponentAlong(wind.u, wind.v, initialBearingDeg(from, to)) : 0;
  };
}
