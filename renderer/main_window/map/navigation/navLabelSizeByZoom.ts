import { byZoom } from '@app/map/layers/byZoom';
import type { ExpressionSpecification } from 'maplibre-gl';

/** The text size of navaids, procedures and routes, which grows as the map comes nearer. */
export const navLabelSizeByZoom = (base: number): ExpressionSpecification =>
  byZoom([7, base - 1], [10, base], [12, base + 2], [15, base + 5]);
