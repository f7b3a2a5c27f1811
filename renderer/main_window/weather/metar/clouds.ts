import { CloudQuantity, type ICloud, type IMetar } from 'metar-taf-parser';

export type Sky = Pick<IMetar, 'clouds' | 'verticalVisibility'>;

const CLEAR_SKY = ['CAVOK', 'SKC', 'CLR', 'NSC', 'NCD'];
const COVERS = [CloudQuantity.FEW, CloudQuantity.SCT, CloudQuantity.BKN, CloudQuantity.OVC];
/** Such as BKN014, BKN014CB, BKN014/// or BKN///, and VV002 for a sky that is out of sight. */
const LAYER = /^(FEW|SCT|BKN|OVC|VV)(?:(\d{3})(?!\d)|\/{3}|$)/;

/**
 * The sky among the words of a report. It has no clouds only where the report doesn't know them: a clear
 * sky is one of them.
 */
export function readSky(words: readonly string[]): Sky {
  const sky: Sky = { clouds: [] };
  for (const word of words) {
    if (CLEAR_SKY.includes(word)) sky.clouds.push({ quantity: CloudQuantity.NSC });
    const [, cover, hundreds] = LAYER.exec(word) ?? [];
    const height = hundreds ? Number(hundreds) * 100 : undefined;
    const quantity = COVERS.find((one) => one === cover);
    if (quantity) sky.clouds.push({ quantity, height });
    else if (cover) sky.verticalVisibility = height;
  }
  return sky;
}

type Layer = Pick<ICloud, 'height'> & { cover: CloudQuantity | 'VV' };

const isCeiling = ({ cover }: Layer): boolean => ['BKN', 'OVC', 'VV'].includes(cover);

/** The ceiling, else the lowest clouds; undefined where the report doesn't know the sky. */
export function decisiveLayer({ clouds, verticalVisibility }: Sky): Layer | undefined {
  const layers: Layer[] = clouds.map(({ quantity, height }) => ({ cover: quantity, height }));
  if (verticalVisibility !== undefined) layers.push({ cover: 'VV', height: verticalVisibility });
  const ceilings = layers.filter(isCeiling);
  const heightOf = ({ height }: Layer) => height ?? Number.MAX_SAFE_INTEGER;
  const [lowest] = (ceilings.length > 0 ? ceilings : layers).sort(
    (one, other) => heightOf(one) - heightOf(other),
  );
  return lowest;
}

export const isClearSky = (sky: Sky): boolean => decisiveLayer(sky)?.cover === CloudQuantity.NSC;

/** Infinite without closed layers; null where the report doesn't know. */
export function ceilingFtOf(sky: Sky): number | null {
  const layer = decisiveLayer(sky);
  if (!layer) return null;
  return isCeiling(layer) ? (layer.height ?? null) : Number.POSITIVE_INFINITY;
}
