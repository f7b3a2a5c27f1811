import type { LevelBand } from '@common/plan/levelBand';
import type { TFunction } from 'i18next';
import { formatFlightLevel } from '../profile/verticalProfile';

/** "FL245 to FL460"; a band that is open below or above says so. */
export function levelBandText({ minFt, maxFt }: LevelBand, t: TFunction): string {
  const [min, max] = [formatFlightLevel(minFt), formatFlightLevel(maxFt)];
  if (minFt === null) return t('planBuilder.levelsUpTo', { max });
  return maxFt === null
    ? t('planBuilder.levelsFrom', { min })
    : t('planBuilder.levelsBetween', { min, max });
}
