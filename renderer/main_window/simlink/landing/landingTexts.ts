/*
 * Puts a landing into translated words and formatted figures, for the screen and for the picture
 * alike. The functions keep no state and take t from their caller; landingCardTexts gathers what
 * the picture needs from the others. A runway may be null, and each function that reads it has its
 * own answer to that: another text, null, or a different set of figures.
 */
import { formatGrouped } from '@app/units/formatNumber';
import type { LandingReport, MeasuredLanding, RunwayMatch } from '@common/sim/landing';
import type { TFunction } from 'i18next';

export interface LandingStat {
  label: string;
  value: string;
}

/**
 * The picture's words, already translated. The touchdown rate is not among them, as
 * renderLandingCard takes it from the report.
 */
export interface LandingCardTexts {
  title: string;
  rating: string;
  runway: string;
  stats: LandingStat[];
  footer: string;
}

export const landingRunwayText = (t: TFunction, { runway }: LandingReport): string =>
  runway
    ? t('landing.runway', { icao: runway.icao, runway: runway.runway })
    : t('landing.unknownRunway');

/** Where on the runway the aircraft touched down; null where the runway is not known. */
export function touchdownPositionText(t: TFunction, { runway }: LandingReport): string | null {
  if (!runway) return null;
  const { distancePastThresholdM: pastM, centerlineOffsetM: offsetM } = runway;
  // Without its sign, as the words tell the direction: −20 becomes "20 m short of the threshold".
  // Exactly 0 counts as past it.
  const m = formatGrouped(Math.abs(pastM));
  const along =
    pastM >= 0 ? t('landing.pastThreshold', { m }) : t('landing.shortOfThreshold', { m });
  const across = t('landing.centerlineOffset', {
    m: formatGrouped(Math.abs(offsetM), 1),
    side: sideOfCenterline(t, runway),
  });
  return along + t('common.comma') + across;
}

/**
 * The order matters, since the picture shows only the first six. Labels must differ from each
 * other, as LandingStatsGrid uses them as keys.
 */
export function landingStats(t: TFunction, report: MeasuredLanding): LandingStat[] {
  const { peakG, pitchDeg, flare, floatSec, bounces, runway, noseRateDegSec } = report;
  const stats: LandingStat[] = [
    { label: t('landing.peakG'), value: `${formatGrouped(peakG, 2)} g` },
    { label: t('landing.pitch'), value: `${formatGrouped(pitchDeg, 1)}°` },
    { label: t('landing.flareLabel'), value: t(`landing.flare.${flare}`) },
    { label: t('landing.float'), value: `${formatGrouped(floatSec, 1)} ${t('units.s')}` },
    { label: t('landing.bounces'), value: String(bounces) },
  ];
  if (runway) {
    const { distancePastThresholdM: pastM, centerlineOffsetM: offsetM } = runway;
    const metres = t('units.m');
    // The distance keeps its sign here, because the label is the same on both sides of the
    // threshold: −20 m is short of it.
    stats.push(
      { label: t('landing.pastThresholdLabel'), value: `${formatGrouped(pastM)} ${metres}` },
      {
        label: t('landing.centerlineLabel'),
        value: `${formatGrouped(Math.abs(offsetM), 1)} ${metres} ${sideOfCenterline(t, runway)}`,
      },
    );
  } else if (noseRateDegSec !== null) {
    // Reached only without a runway. The check is for null and not for falsy, so a rate of 0 is
    // still shown.
    stats.push({ label: t('landing.noseRate'), value: `${formatGrouped(noseRateDegSec, 1)}°/s` });
  }
  return stats;
}

/**
 * Positive is right of the centreline and negative left; an offset of exactly 0 is told as right.
 */
const sideOfCenterline = (t: TFunction, { centerlineOffsetM }: RunwayMatch): string =>
  centerlineOffsetM >= 0 ? t('landing.right') : t('landing.left');

/** Touchdown rates one after the other, also of touchdowns that nobody saw. */
export const joinRates = (ratesFpm: readonly (number | null)[]): string =>
  ratesFpm.map((rate) => (rate === null ? '—' : formatGrouped(rate))).join(', ');

/** What a picture of the landing says. */
export const landingCardTexts = (t: TFunction, report: MeasuredLanding): LandingCardTexts => ({
  title: t('landing.title'),
  rating: t(`landing.rating.${report.rating}`),
  runway: landingRunwayText(t, report),
  stats: landingStats(t, report),
  footer: t('landing.cardFooter'),
});
