/*
 * Lets the pilot choose how a flight from the pin begins and shows the details that go with that
 * mode. The pin comes in as a prop, and each change writes a whole new start position to the app
 * store, from where it is expected back as the next prop. AirStart and ShipStart only send the
 * fields they change; StartModePicker merges these into the pin. Without a pin the modes are
 * disabled and no details are shown.
 */
import { AirStartSpeedField } from '@app/simlink/launch/panel/AirStartSpeedField';
import {
  airStartAltitudeM,
  type BoatPosition,
  type CustomStartMode,
  type StartPosition,
} from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { Slider } from '@app/ui/Slider';
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';
import { formatAmount } from '@app/units/amounts';
import { formatGrouped } from '@app/units/formatNumber';
import { unitConstants } from '@common/units/unitConstants';
import { CircleParking, Helicopter, type LucideIcon, Plane, Ship } from 'lucide-react';
import { type ComponentProps, useId } from 'react';
import { useTranslation } from 'react-i18next';
import {
  CARRIER_DECK_POSITIONS,
  DEFAULT_BOAT_APPROACH_NM,
  inStartMode,
  PIN_START_MODES,
} from './customStart';

const ALTITUDE_STEP_FT = 500;

/**
 * A Record over every mode, so a new mode without an icon does not compile.
 */
const MODE_ICONS: Record<CustomStartMode, LucideIcon> = {
  ground: CircleParking,
  air: Plane,
  carrier: Ship,
  frigate: Helicopter,
};

interface StartModePickerProps {
  /** Null while no free point is the start. */
  pin: StartPosition | null;
}

/** On the ground, in the air or on a ship, and what each of these needs to know. */
export function StartModePicker({ pin }: StartModePickerProps) {
  const { t } = useTranslation();
  const setStartPosition = useAppStore((state) => state.setStartPosition);
  // A pin without a mode counts as one on the ground. Pressing the chosen mode again makes the
  // toggle group report an empty string, which is ignored below, so a mode always remains chosen.
  const mode = pin?.customStartMode ?? 'ground';
  // Does nothing without a pin. A field given as undefined overwrites the pin's value, which is
  // how the ship details clear each other.
  const change = (changes: Partial<StartPosition>) =>
    pin && setStartPosition({ ...pin, ...changes });

  return (
    <section className="flex flex-col gap-2">
      <h3 className="section-heading">{t('toolbar.pinModes.title')}</h3>
      <ToggleGroup
        type="single"
        variant="subtle"
        aria-label={t('toolbar.pinModes.title')}
        className="*:flex-auto"
        disabled={!pin}
        value={mode}
        onValueChange={(chosen) =>
          pin && chosen && setStartPosition(inStartMode(pin, chosen as CustomStartMode))
        }
      >
        {PIN_START_MODES.map((option) => {
          const Icon = MODE_ICONS[option];
          return (
            <ToggleGroupItem
              key={option}
              value={option}
              className="h-12 flex-col gap-0.5 px-1 text-xs"
            >
              <Icon />
              {t(`toolbar.pinModes.${option}`)}
            </ToggleGroupItem>
          );
        })}
      </ToggleGroup>
      {pin && mode === 'air' && <AirStart pin={pin} onChange={change} />}
      {pin && (mode === 'carrier' || mode === 'frigate') && (
        <ShipStart pin={pin} onChange={change} />
      )}
    </section>
  );
}

interface StartDetailProps {
  pin: StartPosition;
  onChange: (changes: Partial<StartPosition>) => void;
}

/**
 * Shows feet but stores metres: 3,000 ft goes into the pin as 914.4 m.
 */
function AirStart({ pin, onChange }: StartDetailProps) {
  const { t } = useTranslation();
  const { metresPerFoot } = unitConstants;
  // Rounded, because turning metres back into feet can leave a tiny fraction.
  const altitudeFt = Math.round(airStartAltitudeM(pin) / metresPerFoot);
  // The first step of 500 ft that lies above the ground, never level with it: an elevation of
  // 1,200 ft gives 1,500 and one of 1,500 gives 2,000. An unknown elevation counts as 0 and gives
  // 500. Ground far below sea level would give 0 or less, so the slider's minimum is held at 500
  // or more.
  const leastFt = (Math.floor((pin.elevationFt ?? 0) / ALTITUDE_STEP_FT) + 1) * ALTITUDE_STEP_FT;
  return (
    <>
      <ValueSlider
        label={t('toolbar.pinModes.altitude')}
        shown={t('launcher.weatherDialog.ftMsl', {
          value: `${formatGrouped(altitudeFt)} ${t('units.ft')}`,
        })}
        min={Math.max(ALTITUDE_STEP_FT, leastFt)}
        max={45_000}
        step={ALTITUDE_STEP_FT}
        value={altitudeFt}
        onChange={(feet) => onChange({ airAltitudeM: feet * metresPerFoot })}
      />
      <AirStartSpeedField position={pin} onChange={onChange} />
    </>
  );
}

/**
 * A ship start is either a place on the carrier's deck or a distance on approach, and setting one
 * clears the other. On a carrier the slider is hidden while a deck place is chosen; a frigate has
 * no deck places here, so its slider is always shown.
 */
function ShipStart({ pin, onChange }: StartDetailProps) {
  const { t } = useTranslation();
  const isCarrier = pin.customStartMode === 'carrier';
  // The default is only displayed; it reaches the pin once the slider is moved. As choosing a deck
  // place clears the distance, giving up that place brings the slider back at the default.
  const approachNm = pin.boatApproachNm ?? DEFAULT_BOAT_APPROACH_NM;
  return (
    <>
      {isCarrier && (
        <div>
          <p className="mb-1 text-muted-foreground">{t('toolbar.pinModes.position')}</p>
          <ToggleGroup
            type="single"
            variant="subtle"
            size="xs"
            aria-label={t('toolbar.pinModes.position')}
            className="flex-wrap *:flex-auto"
            value={pin.boatPosition ?? ''}
            // The chosen place, pressed again, makes way for a start on final to the ship.
            onValueChange={(chosen) =>
              onChange(
                chosen
                  ? { boatPosition: chosen as BoatPosition, boatApproachNm: undefined }
                  : { boatPosition: undefined },
              )
            }
          >
            {CARRIER_DECK_POSITIONS.map((position) => (
              <ToggleGroupItem key={position} value={position}>
                {t(`toolbar.pinModes.cat_${position}`)}
              </ToggleGroupItem>
            ))}
          </ToggleGroup>
        </div>
      )}
      {!(isCarrier && pin.boatPosition) && (
        <ValueSlider
          label={t('toolbar.pinModes.approach')}
          shown={`${formatAmount(approachNm, 1)} ${t('units.nm')}`}
          min={0.5}
          max={10}
          step={0.5}
          value={approachNm}
          onChange={(boatApproachNm) => onChange({ boatApproachNm, boatPosition: undefined })}
        />
      )}
    </>
  );
}

/**
 * The range takes its types from Slider and is passed on to it untouched, in the same unit as
 * `value`.
 */
interface ValueSliderProps extends Pick<ComponentProps<typeof Slider>, 'min' | 'max' | 'step'> {
  label: string;
  /** The value as the pilot reads it. */
  shown: string;
  value: number;
  onChange: (value: number) => void;
}

function ValueSlider({ label, shown, value, onChange, ...range }: ValueSliderProps) {
  // Ties the slider to its visible label for screen readers; a fixed id would clash as soon as two
  // sliders stood on the page.
  const labelId = useId();
  // Slider works with a list of values, one for each thumb, so the single value is wrapped and
  // unwrapped here. The check is against undefined and not for truth, so that a value of 0 would
  // still get through.
  return (
    <div>
      <div className="flex justify-between">
        <span id={labelId} className="text-muted-foreground">
          {label}
        </span>
        {shown}
      </div>
      <Slider
        {...range}
        aria-labelledby={labelId}
        value={[value]}
        onValueChange={([chosen]) => chosen !== undefined && onChange(chosen)}
      />
    </div>
  );
}
