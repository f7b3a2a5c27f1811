/*
 * Maps each readout except the attitude to a function that builds its label, value, unit, target
 * and details for StripValueCell. A raw reading is converted to the pilot's unit where there is a
 * choice, then formatted, then put into a box of fixed width. Missing readings stay undefined
 * through the conversion, so the formatters can write dashes for the value and null for the
 * target. The functions keep no state and depend on nothing but the reading they are given.
 */
import type { FlightStripReadout } from '@app/stores/settings/flightStripReadouts';
import type { SettingsState } from '@app/stores/useSettingsStore';
import { cn } from '@app/ui/cn';
import type { UnitFormatters } from '@app/units/unitFormatters';
import type { XPlaneState } from '@common/sim/xplaneState';
import type { TFunction } from 'i18next';
import type { ReactNode } from 'react';
import { CoarseDigits } from './CoarseDigits';
import { FixedWidthValue } from './FixedWidthValue';
import type { StripValue } from './StripValueCell';
import {
  formatComFrequency,
  formatMach,
  formatOat,
  formatQnhHpa,
  formatQnhInHg,
  formatStripHeading,
  formatStripNumber,
  formatStripTarget,
  formatStripVerticalSpeed,
  formatStripWind,
} from './stripFormats';

/**
 * All that a readout may draw on. The state holds raw simulator values, while units and formatters
 * have to describe the same choice, since one names the unit and the other converts to it.
 */
export interface StripReading {
  state: XPlaneState;
  units: SettingsState['map']['units'];
  formatters: UnitFormatters;
  t: TFunction;
}

/** Below it, the height above ground is a warning. */
const LOW_FT = 500;

/** What each readout says, in the pilot's units. */
export const STRIP_VALUES: Record<
  Exclude<FlightStripReadout, 'attitude'>,
  (reading: StripReading) => StripValue
> = {
  // In km/h a speed can reach four digits, which with the grouping comma take five characters, as
  // in 1,050.
  speed({ state, units, formatters, t }) {
    const width = units.speed === 'kmh' ? 5 : 3;
    // Shared by the airspeed, the ground speed and the target, so all three are in the same unit.
    // A Mach target goes around it, because it must not be converted: 0.8 is written as .80.
    const speed = (kt: number | undefined) => formatStripNumber(converted(formatters.speedF, kt));
    return {
      label: t('flightStrip.ias'),
      value: <FixedWidthValue width={width}>{speed(state.indicatedAirspeed)}</FixedWidthValue>,
      unit: t(`units.${units.speed}`),
      target: formatStripTarget(state.apAirspeedIsMach ? formatMach : speed, state.apAirspeed),
      details: (
        <>
          <Reading label={t('flightStrip.gs')} width={width} value={speed(state.groundspeed)} />
          <Reading
            label={t('flightStrip.mach')}
            width={4}
            value={formatMach(state.mach)}
            className="text-left"
          />
        </>
      ),
    };
  },

  altitude({ state, units, formatters, t }) {
    const altitude = (ft: number | undefined) =>
      formatStripNumber(converted(formatters.altitudeF, ft));
    // Compared in feet, before any conversion, so the warning starts at the same height in metres.
    // 499 is low and 500 is not; an unknown height is not low either.
    const isLow = state.altitudeAGL !== undefined && state.altitudeAGL < LOW_FT;
    return {
      label: t('flightStrip.alt'),
      value: <FixedWidthValue width={6}>{altitude(state.altitudeMSL)}</FixedWidthValue>,
      unit: t(`units.${units.altitude}`),
      target: formatStripTarget(altitude, state.apAltitude),
      details: (
        <Reading
          label={t('flightStrip.agl')}
          width={6}
          value={altitude(state.altitudeAGL)}
          className={cn(isLow && 'text-warning')}
        />
      ),
    };
  },

  verticalSpeed({ state, units, formatters, t }) {
    // Decides the rounding as well as the width: metres per second keep one decimal, as in +2.5,
    // and anything else goes in steps of 100, as in +1,200, which fills the six characters.
    const isMetric = units.verticalSpeed === 'ms';
    const speed = (fpm: number | undefined) =>
      formatStripVerticalSpeed(converted(formatters.verticalSpeedF, fpm), isMetric);
    // There are no details here; the cell still keeps the empty line when details are on, so the
    // readouts stay level.
    return {
      label: t('flightStrip.vs'),
      value: (
        <FixedWidthValue width={isMetric ? 5 : 6}>{speed(state.verticalSpeed)}</FixedWidthValue>
      ),
      unit: t(`units.${units.verticalSpeed}`),
      target: formatStripTarget(speed, state.apVerticalSpeed),
    };
  },

  // Degrees are the same in all unit settings, so nothing is converted. The formatter fits the
  // target directly, as it takes a plain number.
  heading: ({ state, t }) => ({
    label: t('flightStrip.hdg'),
    value: <FixedWidthValue width={3}>{formatStripHeading(state.magneticHeading)}</FixedWidthValue>,
    unit: '°',
    target: formatStripTarget(formatStripHeading, state.apHeading),
    details: (
      <>
        <Reading
          label={t('flightStrip.trk')}
          width={3}
          value={formatStripHeading(state.groundTrack)}
          unit="°"
        />
        <Reading
          label={t('flightStrip.crs')}
          width={3}
          value={formatStripHeading(state.nav1Course)}
          unit="°"
        />
      </>
    ),
  }),

  // Speed stays in knots whatever unit the pilot has chosen, and the label says so. Six characters
  // hold 360/12; the width is a minimum, so 360/100 widens the cell and is not cut.
  wind: ({ state, t }) => ({
    label: t('flightStrip.wind'),
    value: (
      <FixedWidthValue width={6}>
        {formatStripWind(state.windDirection, state.windSpeed)}
      </FixedWidthValue>
    ),
    unit: t('units.kt'),
    details: (
      <Reading label={t('flightStrip.oat')} width={3} value={formatOat(state.oat)} unit="°C" />
    ),
  }),

  // Both frequencies go through CoarseDigits, which splits at the dot. The text for a missing or
  // out-of-band frequency, ---.---, has a dot as well and is just as long, so neither the split
  // nor the width changes.
  com1: ({ state, t }) => ({
    label: t('flightStrip.com1'),
    value: (
      <FixedWidthValue width={7}>
        <CoarseDigits frequency={formatComFrequency(state.com1Frequency)} />
      </FixedWidthValue>
    ),
    unit: t('units.mhz'),
    details: (
      <Reading
        label={t('flightStrip.stby')}
        width={7}
        value={<CoarseDigits frequency={formatComFrequency(state.com1StandbyFrequency)} />}
      />
    ),
  }),

  // One setting written twice, whatever the pilot's units: 29.92 inHg × 33.8639 gives 1013 hPa
  // above, and 29.92 stands in the details.
  qnh: ({ state, t }) => ({
    label: t('flightStrip.qnh'),
    value: <FixedWidthValue width={4}>{formatQnhHpa(state.baroSettingInHg)}</FixedWidthValue>,
    unit: t('units.hpa'),
    details: (
      <Reading width={5} value={formatQnhInHg(state.baroSettingInHg)} unit={t('units.inhg')} />
    ),
  }),
};

/**
 * The converters take numbers only, so undefined is passed around them and reaches the formatter
 * as it is.
 */
const converted = (convert: (value: number) => number, value: number | undefined) =>
  value === undefined ? undefined : convert(value);

/**
 * The label may be left out, as the pressure does; the width counts characters, as for the main
 * value.
 */
interface ReadingProps {
  label?: string;
  width: number;
  value: ReactNode;
  unit?: string;
  className?: string;
}

/** One value of the details line. */
function Reading({ label, width, value, unit, className }: ReadingProps) {
  // A unit that starts with a degree sign follows the number directly, as in 240° or 15°C; others
  // are set off by a space.
  return (
    <span className="flex items-baseline gap-1">
      {label}
      <span>
        <FixedWidthValue width={width} className={cn('text-foreground', className)}>
          {value}
        </FixedWidthValue>
        {unit && (unit.startsWith('°') ? unit : ` ${unit}`)}
      </span>
    </span>
  );
}
