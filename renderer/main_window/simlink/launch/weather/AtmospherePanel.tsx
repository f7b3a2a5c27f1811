/*
 * Lays out the controls for the parts of the weather that belong to no single layer. Each control
 * reads its fields from the weather passed in and hands a partial change to onUpdate, so what it
 * shows next depends on the weather it is given next. The only state kept here is the unit picked
 * for visibility, temperature and pressure. That unit changes the texts alone: the stored values
 * stay in kilometres, °C and hPa, and the choice is gone once the panel unmounts.
 */
import { knownLocale } from '@app/locales/knownLocale';
import { type CustomWeather, STANDARD_PRESSURE_HPA } from '@app/stores/launch/launchWeather';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import {
  formatGrouped,
  formatPercent,
  formatSigned,
  formatTemperature,
} from '@app/units/formatNumber';
import { useUnits } from '@app/units/useUnits';
import { WEATHER_EVOLUTIONS } from '@common/sim/flightInit';
import { unitConstants } from '@common/units/unitConstants';
import { type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { SliderRow } from '../SliderRow';
import { ChoiceGrid } from './ChoiceGrid';
import { courseText } from './courseText';
import {
  TERRAIN_CONDITIONS,
  TERRAIN_INTENSITIES,
  terrainConditionOf,
  terrainState,
} from './terrainCondition';
import { nearestVisibilityStep, VISIBILITY_STEPS_KM } from './visibilitySteps';
import { visibilityLabel } from './weatherSummary';

/**
 * Statute miles, so 10 km reads as 6.2 SM.
 */
const MILES_PER_KM = 0.621371;
/** The standard atmosphere: at sea level, and how much colder it is higher up. */
const STANDARD_TEMPERATURE_C = 15;
const STANDARD_LAPSE_C_PER_FT = 0.0019812;
/**
 * A share from 0 to 1, like the precipitation it is compared with.
 */
const SEVERE_PRECIPITATION = 0.8;

interface AtmospherePanelProps {
  weather: CustomWeather;
  /** Where the temperature holds. */
  fieldElevationFt: number;
  /**
   * Gets just the fields a control has changed, so the receiver has to merge them into the rest.
   */
  onUpdate: (changes: Partial<CustomWeather>) => void;
}

/** The weather but for its layers. */
export function AtmospherePanel(props: AtmospherePanelProps) {
  const { t } = useTranslation();
  return (
    <div className="flex flex-col gap-5">
      <Group title={t('launcher.weatherDialog.atmosphere')}>
        <Visibility {...props} />
        <Precipitation {...props} />
        <Temperature {...props} />
        <Altimeter {...props} />
      </Group>
      <Group title={t('launcher.weatherDialog.environment')}>
        <Terrain {...props} />
        <Waves {...props} />
        <Trends {...props} />
      </Group>
    </div>
  );
}

function Group({ title, children }: { title: string; children: ReactNode }) {
  return (
    <section className="flex flex-col gap-3">
      <h3 className="section-heading">{title}</h3>
      {children}
    </section>
  );
}

interface UnitSwitchProps<Unit extends string> {
  label: string;
  units: readonly Unit[];
  value: Unit;
  onChange: (unit: Unit) => void;
}

/**
 * Each unit is its own value and its own text. The label isn't drawn, since the row already shows
 * it, but still names the group for screen readers.
 */
function UnitSwitch<Unit extends string>({ units, ...props }: UnitSwitchProps<Unit>) {
  return (
    <ChoiceGrid {...props} hideLabel columns={2} options={units.map((unit) => [unit, unit])} />
  );
}

/**
 * The slider moves over the indices of VISIBILITY_STEPS_KM, not over kilometres, so the steps
 * needn't be evenly spaced. The thumb rests on the nearest step while the text gives the actual
 * visibility, so a value between two steps is shown as it is until the slider is moved. An index
 * outside the table leaves the visibility unchanged.
 */
function Visibility({ weather: { visibility_km }, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  const [unit, setUnit] = useState<'km' | 'SM'>('km');
  const label = t('launcher.weatherDialog.visibility');
  return (
    <SliderRow
      label={label}
      unitSwitch={<UnitSwitch label={label} units={['km', 'SM']} value={unit} onChange={setUnit} />}
      max={VISIBILITY_STEPS_KM.length - 1}
      step={1}
      value={nearestVisibilityStep(visibility_km)}
      onChange={(step) => onUpdate({ visibility_km: VISIBILITY_STEPS_KM[step] ?? visibility_km })}
      text={
        unit === 'km'
          ? visibilityLabel(visibility_km)
          : `${formatGrouped(visibility_km * MILES_PER_KM, 1)} SM`
      }
    />
  );
}

function Precipitation({ weather: { precipitation }, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  // Stored as a share, shown in whole percent. Rounding removes floating-point remains: 0.55 * 100
  // is 55.00000000000001.
  const percent = Math.round(precipitation * 100);
  // Either false or the word for severe, so the text below falls through to the percentage when it
  // is false: 0.75 reads as 75 %, 0.8 as severe. Exactly 0 has a word of its own.
  const severe = precipitation >= SEVERE_PRECIPITATION && t('launcher.weatherDialog.precipSevere');
  return (
    <SliderRow
      label={t('launcher.weatherDialog.precipitation')}
      max={100}
      step={5}
      value={percent}
      onChange={(chosen) => onUpdate({ precipitation: chosen / 100 })}
      text={
        precipitation === 0
          ? t('launcher.weatherDialog.precipNone')
          : severe || formatPercent(percent)
      }
    />
  );
}

function Temperature({
  weather: { temperature_c },
  fieldElevationFt,
  onUpdate,
}: AtmospherePanelProps) {
  const { t } = useTranslation();
  const [unit, setUnit] = useState<'°C' | '°F'>('°C');
  const label = t('launcher.weatherDialog.temperature');
  // What the standard atmosphere has at the height of the field. At 5000 ft that is 15 - 9.906,
  // about 5.1 °C, so 20 °C there is roughly 15 degrees above standard.
  const standard = STANDARD_TEMPERATURE_C - STANDARD_LAPSE_C_PER_FT * fieldElevationFt;
  // Only the main text follows the unit: 20 °C becomes 20 * 1.8 + 32 = 68 °F. The deviation from
  // ISA stays in °C, as the offset of 32 belongs to temperatures and not to differences between
  // them.
  return (
    <SliderRow
      label={label}
      unitSwitch={<UnitSwitch label={label} units={['°C', '°F']} value={unit} onChange={setUnit} />}
      min={-50}
      max={58}
      step={1}
      value={temperature_c}
      onChange={(chosen) => onUpdate({ temperature_c: chosen })}
      text={formatTemperature(unit === '°C' ? temperature_c : temperature_c * 1.8 + 32, unit)}
      detail={`ISA ${formatTemperature(temperature_c - standard, '°C', formatSigned)}`}
    />
  );
}

/**
 * Both units are in view at once: the chosen one as the main text, the other as the detail. The
 * slider itself works in hPa either way.
 */
function Altimeter({ weather: { altimeter_hpa }, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  const [unit, setUnit] = useState<'inHg' | 'hPa'>('inHg');
  const label = t('launcher.weatherDialog.altimeter');
  const inHg = `${formatGrouped(altimeter_hpa / unitConstants.hPaPerInHg, 2)} inHg`;
  // Grouping is off so that no thousands separator gets into a pressure such as 1013.25; the
  // decimal sign still follows the locale.
  const hPa = `${altimeter_hpa.toLocaleString(knownLocale(), { useGrouping: false })} hPa`;
  // A plain comparison is enough for values from the slider. Its steps are quarters, which
  // floating point holds exactly, and 1013.25 lies 293 of them above 940.
  const standard = altimeter_hpa === STANDARD_PRESSURE_HPA ? ' (STD)' : '';
  return (
    <SliderRow
      label={label}
      unitSwitch={
        <UnitSwitch label={label} units={['hPa', 'inHg']} value={unit} onChange={setUnit} />
      }
      min={940}
      max={1075}
      step={0.25}
      value={altimeter_hpa}
      onChange={(chosen) => onUpdate({ altimeter_hpa: chosen })}
      text={unit === 'inHg' ? inHg : hPa}
      detail={(unit === 'inHg' ? `SLP ${hPa}` : inHg) + standard}
    />
  );
}

function Terrain({ weather, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  // The weather holds condition and intensity as one terrain_state. It is split here for the two
  // grids, and each grid joins its new choice with the other's present one, so changing the
  // condition hands on the intensity. Dry ground has no intensity to pick, which hides the second
  // grid.
  const { condition, intensity } = terrainConditionOf(weather.terrain_state);
  const label = t('launcher.weatherDialog.terrain');
  return (
    <div className="flex flex-col gap-1">
      <ChoiceGrid
        label={label}
        columns={3}
        value={condition}
        options={TERRAIN_CONDITIONS.map((one) => [
          one,
          t(`launcher.weatherDialog.terrainConditions.${one}`),
        ])}
        onChange={(chosen) => onUpdate({ terrain_state: terrainState(chosen, intensity) })}
      />
      {condition !== 'dry' && (
        <ChoiceGrid
          label={label}
          hideLabel
          columns={3}
          value={intensity}
          options={TERRAIN_INTENSITIES.map((one) => [
            one,
            t(`launcher.weatherDialog.terrainIntensities.${one}`),
          ])}
          onChange={(chosen) => onUpdate({ terrain_state: terrainState(condition, chosen) })}
        />
      )}
    </div>
  );
}

/**
 * Height is stored and written in metres whatever units are set elsewhere. The direction is passed
 * on as chosen, so 360 isn't folded into 0 here.
 */
function Waves({ weather, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  const { wave_height_m, wave_direction_deg } = weather;
  const waves = t('launcher.weatherDialog.waves');
  return (
    <>
      <SliderRow
        label={t('common.labelled', {
          label: waves,
          value: t('launcher.weatherDialog.waveHeight'),
        })}
        max={12}
        step={0.1}
        value={wave_height_m}
        onChange={(metres) => onUpdate({ wave_height_m: metres })}
        text={`${formatGrouped(wave_height_m, 1)} m`}
      />
      <SliderRow
        label={t('common.labelled', {
          label: waves,
          value: t('launcher.weatherDialog.waveDirection'),
        })}
        max={360}
        step={5}
        value={wave_direction_deg}
        onChange={(degrees) => onUpdate({ wave_direction_deg: degrees })}
        text={courseText(wave_direction_deg)}
      />
    </>
  );
}

function Trends({ weather, onUpdate }: AtmospherePanelProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const { thermal_fpm, variation_pct, evolution } = weather;
  const label = t('launcher.weatherDialog.evolution');
  // The select reports a plain string. Looking it up in WEATHER_EVOLUTIONS gives it back its
  // narrow type without a cast, and an unknown value leaves the evolution as it was.
  const chooseEvolution = (chosen: string) =>
    onUpdate({ evolution: WEATHER_EVOLUTIONS.find((one) => one === chosen) ?? evolution });
  // The variation is already a percentage and goes through as it is, unlike the precipitation,
  // which is divided by 100 before it is stored. Thermals are kept in feet per minute and
  // converted for the text alone.
  return (
    <>
      <SliderRow
        label={t('launcher.weatherDialog.thermals')}
        max={2000}
        step={50}
        value={thermal_fpm}
        onChange={(fpm) => onUpdate({ thermal_fpm: fpm })}
        text={
          thermal_fpm === 0
            ? t('launcher.weatherDialog.thermalsNone')
            : units.verticalSpeed(thermal_fpm)
        }
      />
      <SliderRow
        label={t('launcher.weatherDialog.variation')}
        max={100}
        step={5}
        value={variation_pct}
        onChange={(percent) => onUpdate({ variation_pct: percent })}
        text={formatPercent(variation_pct)}
      />
      <div className="flex flex-col gap-1.5">
        <span className="text-sm text-muted-foreground">{label}</span>
        <Select value={evolution} onValueChange={chooseEvolution}>
          <SelectTrigger size="sm" aria-label={label}>
            <SelectValue />
          </SelectTrigger>
          <SelectContent>
            {WEATHER_EVOLUTIONS.map((one) => (
              <SelectItem key={one} value={one}>
                {t(`launcher.weatherDialog.evolutionOptions.${one}`)}
              </SelectItem>
            ))}
          </SelectContent>
        </Select>
      </div>
    </>
  );
}
