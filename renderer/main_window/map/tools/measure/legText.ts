/*
 * Builds the lines of text for a measured leg from its bearings, the station it starts at and its
 * distance. The course setting picks one of two layouts, with either a magnetic and a true line
 * around the rest, or a single line of bearings on top. Parts that don't apply stay empty until
 * the end and are then dropped.
 */
import { convertDistance } from '@app/units/convert';
import { formatHeading3 } from '@app/units/formatCourse';
import { formatGrouped } from '@app/units/formatNumber';
import { formatDistance, formatLength } from '@app/units/formatUnits';
import type { UnitSettings } from '@app/units/unitSettings';
import { metresToFeet, nmToMetres } from '@common/geo/lengths';
import type { TFunction } from 'i18next';
import type { MeasureLeg } from './measureLeg';

interface LegTextOptions {
  units: Pick<UnitSettings, 'course' | 'distance' | 'length'>;
  /** The leg's end still follows the pointer. */
  isMoving: boolean;
  /** The text runs against the leg. */
  isFlipped: boolean;
}

/** Below this many of the pilot's units a distance is told in small ones too. */
const SHORT = 3;
/**
 * Close to the 3 nm above, which are about 5.6 km.
 */
const SHORT_KM = 6;

/** The label of a measured leg, line by line. */
export function legText(
  leg: MeasureLeg,
  { units, isMoving, isFlipped }: LegTextOptions,
  t: TFunction,
): string[] {
  const { initialTrue, finalTrue, startVariation, endVariation, snap } = leg;
  // East is positive and comes off: 90 true with 10 east is 80 magnetic.
  const magnetic = [initialTrue - startVariation, finalTrue - endVariation].map(formatHeading3);
  const trueCourse = [initialTrue, finalTrue].map(formatHeading3);

  // Gives one bearing while the end moves or if both read the same, otherwise both. On a flipped
  // label they swap, so that each stays at its own end of the leg.
  const bearings = ([initial = '', final = '']: string[], unit: string): string => {
    const shown = isMoving || initial === final ? [initial] : [initial, final];
    return (isFlipped ? shown.toReversed() : shown)
      .map((digits) => `${digits}°${unit}`)
      .join(' \\ ');
  };
  const isRadial = snap?.kind === 'vor' || snap?.kind === 'ndb';
  const station = [snap?.label, isRadial && `R${magnetic[0]}`];
  const distance = distanceText(leg.distanceNm, units, t);
  const join = (parts: unknown[]) => parts.filter(Boolean).join(' / ');

  // Bearings are compared as formatted, so a variation too small to show doesn't cost a second
  // line.
  const lines =
    units.course === 'both' && magnetic.join() !== trueCourse.join()
      ? [
          bearings(magnetic, t('units.degM')),
          join([...station, distance]),
          bearings(trueCourse, t('units.degT')),
        ]
      : [oneBearing(), join(station), distance];
  return lines.filter(Boolean);

  function oneBearing(): string {
    // With both wanted, this is reached just when magnetic and true read the same, so one number
    // carries both units.
    if (units.course === 'both') {
      return bearings(magnetic, `${t('units.degM')}/${t('units.degT')}`);
    }
    return units.course === 'true'
      ? bearings(trueCourse, t('units.degT'))
      : bearings(magnetic, t('units.degM'));
  }
}

function distanceText(
  nm: number,
  { distance: unit, length }: LegTextOptions['units'],
  t: TFunction,
): string {
  const text = formatDistance(nm, unit, t);
  const shown = convertDistance(nm, unit);
  if (unit === 'km') {
    // Here metres replace the kilometres: 2 nm are 3.704 km and shown as 3704 m, grouped.
    return shown < SHORT_KM ? `${formatGrouped(nmToMetres(nm))} ${t('units.m')}` : text;
  }
  // In the other units the small one is added instead: 2 nm are followed by their length of 3704
  // m, or about 12152 ft.
  return shown < SHORT
    ? `${text} / ${formatLength(metresToFeet(nmToMetres(nm)), length, t)}`
    : text;
}
