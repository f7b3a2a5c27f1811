/*
 * Lets the pilot choose how a flight begins at a chosen runway end, and sets the distance or the
 * kind of tow where the mode has one. Nothing is kept here: the mode is read from the start
 * position, each change writes a whole new start position to the app store, and the new value
 * comes back through the start prop. Which of the extra controls appear depends on the fields that
 * the start carries.
 */
import type { StartPosition } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Slider } from '@app/ui/Slider';
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useUnits } from '@app/units/useUnits';
import { Navigation2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import {
  APPROACH_DISTANCE_PRESETS_NM,
  inRunwayStartMode,
  RUNWAY_START_MODES,
  type RunwayStartMode,
  runwayStartMode,
} from './runwayStartMode';

interface RunwayStartOptionsProps {
  start: StartPosition;
}

/** At the threshold, on final or behind a tow. */
export function RunwayStartOptions({ start }: RunwayStartOptionsProps) {
  const { t } = useTranslation();
  const setStartPosition = useAppStore((state) => state.setStartPosition);
  // Derived on each render instead of held in state, so it cannot disagree with the start. It also
  // stands in when the toggle group reports an empty value, which keeps one mode chosen.
  const mode = runwayStartMode(start);
  // The distance is tested against undefined and the tow type for being set. A mode change that
  // adds or drops these fields in the start thus also shows or hides their controls.
  return (
    <div className="flex flex-col gap-2 border-t p-2">
      <ToggleGroup
        type="single"
        variant="subtle"
        size="xs"
        className="*:flex-1"
        value={mode}
        // Pressing the chosen one gives an empty value.
        onValueChange={(chosen) =>
          setStartPosition(inRunwayStartMode(start, (chosen || mode) as RunwayStartMode))
        }
      >
        {RUNWAY_START_MODES.map((option) => (
          <ToggleGroupItem key={option} value={option}>
            {option === 'approach' && <Navigation2 className="-rotate-90" />}
            {t(`airportInfo.runway.${option}`)}
          </ToggleGroupItem>
        ))}
      </ToggleGroup>
      {start.approachDistanceNm !== undefined && (
        <ApproachDistance
          distanceNm={start.approachDistanceNm}
          onChange={(approachDistanceNm) => setStartPosition({ ...start, approachDistanceNm })}
        />
      )}
      {start.towType && (
        <TowChoice
          towType={start.towType}
          onChange={(towType) => setStartPosition({ ...start, towType })}
        />
      )}
    </div>
  );
}

interface ApproachDistanceProps {
  distanceNm: number;
  onChange: (distanceNm: number) => void;
}

/**
 * Slider and presets edit the same distance, kept in nautical miles whatever unit is displayed.
 * The slider moves in half miles from 1 to 20, so the guard on its value drops only a missing one,
 * not a valid zero. The presets compare as strings: 5 becomes "5" and marks the preset 5 if there
 * is one, while a distance between presets marks none. A preset label has a decimal only when the
 * converted number is not whole.
 */
function ApproachDistance({ distanceNm, onChange }: ApproachDistanceProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // Names both the slider and the preset group for screen readers, as the visible text is tied to
  // neither.
  const label = t('airportInfo.runway.distance');
  return (
    <>
      <p className="flex justify-between text-xs text-muted-foreground">
        {label}
        <span className="font-semibold text-foreground">{units.distance(distanceNm)}</span>
      </p>
      <Slider
        aria-label={label}
        min={1}
        max={20}
        step={0.5}
        value={[distanceNm]}
        onValueChange={([chosen]) => chosen && onChange(chosen)}
      />
      <ChoiceGroup
        size="xs"
        className="grid grid-cols-4"
        aria-label={label}
        value={String(distanceNm)}
        onChoose={(chosen) => onChange(Number(chosen))}
      >
        {APPROACH_DISTANCE_PRESETS_NM.map((preset) => (
          <ToggleGroupItem key={preset} value={String(preset)} className="px-1">
            {units.distance(preset, Number.isInteger(units.distanceF(preset)) ? 0 : 1)}
          </ToggleGroupItem>
        ))}
      </ChoiceGroup>
    </>
  );
}

/**
 * Without undefined, because the choice is drawn only for a start that already has a tow type.
 */
type TowType = NonNullable<StartPosition['towType']>;

interface TowChoiceProps {
  towType: TowType;
  onChange: (towType: TowType) => void;
}

/**
 * Switches between winch and tug; the extra note on the aircraft belongs to the tug alone.
 */
function TowChoice({ towType, onChange }: TowChoiceProps) {
  const { t } = useTranslation();
  return (
    <>
      <ChoiceGroup size="xs" className="*:flex-1" value={towType} onChoose={onChange}>
        <ToggleGroupItem value="winch">{t('airportInfo.runway.winch')}</ToggleGroupItem>
        <ToggleGroupItem value="tug">{t('airportInfo.runway.tug')}</ToggleGroupItem>
      </ChoiceGroup>
      {towType === 'tug' && (
        <p className="text-xs text-muted-foreground">{t('airportInfo.runway.tugAircraft')}</p>
      )}
    </>
  );
}
