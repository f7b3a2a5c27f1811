import type { BaseStyleKind } from '@app/map/basemap/baseStyleKind';
import { byZoom, type ZoomStop } from '@app/map/layers/byZoom';
import { degToRad, EARTH_RADIUS_M } from '@common/geo/greatCircle';
import { clamp } from '@common/math/clamp';
import type { ProcedurePath } from '@common/plan/enrichedPlan';
import type { ExpressionSpecification } from 'maplibre-gl';

export type RouteKind = 'enroute' | 'track' | ProcedurePath['kind'];

interface RouteColors {
  /** What the plan follows, or might: procedures and tracks that are looked at have them too. */
  kinds: Record<RouteKind, string>;
  otherTracks: string;
  /** Small print beside the line, and what surrounds it. */
  note: string;
  halo: string;
}

const ON_DARK: RouteColors = {
  kinds: {
    enroute: '#e868f2',
    track: '#f28bb6',
    sid: '#43c98c',
    star: '#f2985a',
    approach: '#58c3f3',
  },
  otherTracks: '#94a3b8',
  note: '#cbd5e1',
  halo: '#0d1117',
};

const ON_LIGHT: RouteColors = {
  kinds: {
    enroute: '#b01cc4',
    track: '#b32866',
    sid: '#0d7449',
    star: '#a64307',
    approach: '#07699a',
  },
  otherTracks: '#536070',
  note: '#26303c',
  halo: '#ffffff',
};

/** The colours of the program's roles, as light as each kind of ground needs them. */
export const ROUTE_COLORS: Record<BaseStyleKind, RouteColors> = {
  dark: ON_DARK,
  satellite: ON_DARK,
  light: ON_LIGHT,
  custom: ON_LIGHT,
};

/** Of the text of each leg by zoom, in pixels. It is written into the line, which is as high. */
export const LEG_TEXT_PX = { 4: 5, 8: 8, 12: 11 };
export const legTextSize = byZoom([4, LEG_TEXT_PX[4]], [8, LEG_TEXT_PX[8]], [12, LEG_TEXT_PX[12]]);

/** Where an airport fills the map the line gets thin, so that runways and lights show beside it. */
const LINE_PX: readonly (readonly [zoom: number, px: number])[] = [
  [4, LEG_TEXT_PX[4]],
  [8, LEG_TEXT_PX[8]],
  [11, legTextPx(11)],
  [12.5, 3],
];

export const routeLineWidth = lineWidth((px) => px);
export const ROUTE_LINE_OPACITY = 0.75;

const CASING_PX = 2;
const TRACK_FACTOR = 1.6;

/** Ocean tracks are wider than the rest of the plan. */
const byKind = (px: number): ExpressionSpecification => [
  'case',
  ['==', ['get', 'kind'], 'track'],
  px * TRACK_FACTOR,
  px,
];
export const planLineWidth = lineWidth(byKind);
export const planCasingWidth = lineWidth((px) => byKind(px + CASING_PX));

function lineWidth(width: (px: number) => ZoomStop[1]): ExpressionSpecification {
  return byZoom(...LINE_PX.map(([zoom, px]) => [zoom, width(px)] as const));
}

function legTextPx(zoom: number): number {
  if (zoom < 8) return interpolate(LEG_TEXT_PX[4], LEG_TEXT_PX[8], (zoom - 4) / 4);
  return interpolate(LEG_TEXT_PX[8], LEG_TEXT_PX[12], (zoom - 8) / 4);
}

function interpolate(from: number, to: number, share: number): number {
  return from + clamp(share, 0, 1) * (to - from);
}

const TILE_PX = 512;
const CHARACTER_WIDTH_EM = 0.58;
const MAX_ZOOM = 22;

/** The first zoom at which a text fits along a leg; one more than the map has when none does. */
export function minZoomForText(lengthM: number, latitude: number, characters: number): number {
  const parallelM = 2 * Math.PI * EARTH_RADIUS_M * Math.cos(degToRad(latitude));
  const lengthPx = (lengthM / parallelM) * TILE_PX;
  for (let zoom = 0; zoom <= MAX_ZOOM; zoom++) {
    if (lengthPx * 2 ** zoom >= CHARACTER_WIDTH_EM * characters * legTextPx(zoom)) return zoom;
  }
  return MAX_ZOOM + 1;
}
