import { CloudQuantity, type ICloud, type IMetar } from 'metar-taf-parser';

/** Whether a layer covers more than half of the sky. */
export const isClosedLayer = ({ quantity }: ICloud): boolean =>
  quantity === CloudQuantity.BKN || quantity === CloudQuantity.OVC;

/** Infinite without closed layers; null where the report doesn't know. */
export function ceilingFtOf({ clouds, verticalVisibility }: IMetar): number | null {
  const heights = clouds.filter(isClosedLayer).map(({ height }) => height);
  const known = [verticalVisibility, ...heights].filter((height) => height !== undefined);
  const isUnknown = known.length === 0 && (clouds.length === 0 || heights.length > 0);
  return isUnknown ? null : Math.min(...known);
}
