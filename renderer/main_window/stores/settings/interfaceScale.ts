import type { FontSize } from '@common/settings/appearance';
import { clampToHundredths } from './clampToHundredths';

export const ZOOM_RANGE = { min: 0.7, max: 1.3, step: 0.1 };

const ROOT_FONT_SIZE_PX: Record<FontSize, number> = { small: 14, medium: 16, large: 18 };

/** Everything that is sized in root units follows. Does nothing where there is no page. */
export function applyFontSize(size: FontSize): void {
  if (typeof document === 'undefined') return;
  document.documentElement.style.fontSize = `${ROOT_FONT_SIZE_PX[size]}px`;
}

export const clampZoomLevel = (level: number) => clampToHundredths(level, ZOOM_RANGE);

/** Zooms the window. Does nothing where there is no back end. */
export function applyZoomLevel(level: number): void {
  if (typeof appAPI === 'undefined') return;
  appAPI.setZoomFactor(Number.isFinite(level) ? level : 1);
}
