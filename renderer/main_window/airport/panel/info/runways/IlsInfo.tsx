/*
 * Lists what a pilot needs of one localizer and its glide slope: frequency, course, glide angle,
 * range and Morse ident. The values come from the navaid records, course and range are formatted
 * in the user's units, and a missing value shows as a dash. localizerCourse chooses which course
 * is printed and what the variation is taken from.
 */
import { MorseIdent } from '@app/map/navigation/morse/MorseIdent';
import { formatGrouped } from '@app/units/formatNumber';
import type { UnitFormatters } from '@app/units/unitFormatters';
import { useUnits } from '@app/units/useUnits';
import type { Navaid } from '@common/nav/navaid';
import { useTranslation } from 'react-i18next';
import { InfoRow } from '../InfoRow';
import type { RunwayIls } from './runwayLists';

/**
 * Decides here whether a missing glide slope still gets its row, and in RunwayEndRow whether the
 * button says LOC or ILS.
 */
export const isLocalizerOnly = ({ type }: Navaid): boolean => type === 'LOC';

/** Below this, the file gives hundredths of the angle. */
const SMALLEST_ANGLE_DEG = 0.5;

/** How to tune a landing aid, and where it leads. */
export function IlsInfo({ localizer, glideSlope }: RunwayIls) {
  const { t } = useTranslation();
  const units = useUnits();
  // The frequency counts hundredths of a MHz, so 11030 is shown as 110.30.
  const { id, type, frequency, range } = localizer;
  // Undefined without a glide slope, which gives a dash, as 0 does. An angle of 0.03 lies below
  // the limit and is multiplied to 3, while 3 is shown as it is.
  const angle = glideSlope?.glidepathAngle;
  return (
    <dl className="not-first:mt-1 not-first:border-t not-first:pt-1">
      <InfoRow label={t('airportInfo.ils.frequency')} value={(frequency / 100).toFixed(2)} />
      <InfoRow label={t('airportInfo.ils.localizer')} value={localizerCourse(localizer, units)} />
      {(glideSlope || !isLocalizerOnly(localizer)) && (
        <InfoRow
          label={t('airportInfo.ils.glideslope')}
          value={
            angle ? `${formatGrouped(angle < SMALLEST_ANGLE_DEG ? angle * 100 : angle, 1)}°` : '—'
          }
        />
      )}
      <InfoRow label={t('airportInfo.ils.range')} value={range > 0 ? units.distance(range) : '—'} />
      <InfoRow
        label={t('airportInfo.ils.ident')}
        value={
          <span className="flex items-center gap-1.5">
            <span className="identifier">{id}</span>
            <MorseIdent ident={id} kind={type} />
          </span>
        }
      />
    </dl>
  );
}

/** Older files have no magnetic course, from which the station's own variation follows. */
function localizerCourse(localizer: Navaid, units: UnitFormatters): string {
  const { bearing, course, magneticVariation, latitude, longitude } = localizer;
  const trueCourse = bearing ?? course;
  // Compared with null because 0 is a valid course: a localizer that points due north must not
  // show a dash.
  if (trueCourse === null) return '—';
  // Only with both a bearing and a course other than 0 is the station's own variation used;
  // otherwise the position is handed over in its place.
  return bearing !== null && course
    ? units.courseWithVariation(trueCourse, magneticVariation)
    : units.course(trueCourse, latitude, longitude);
}
