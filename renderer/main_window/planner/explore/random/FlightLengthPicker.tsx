/*
 * Lets the pilot set the shortest and longest flight with a slider of two thumbs. It holds no
 * state: mode and range come in as props, and changes go out through the callbacks. The mode picks
 * the limits and step from the shared table and decides how both ends are written.
 */
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { Slider } from '@app/ui/Slider';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import { useTranslation } from 'react-i18next';
import { RANDOM_ROUTE_RANGES, type RangeMode } from './randomRouteRanges';

interface FlightLengthPickerProps {
  mode: RangeMode;
  /**
   * Lower and upper end in the unit of `mode`, either minutes or nautical miles.
   */
  range: readonly number[];
  chooseMode: (mode: RangeMode) => void;
  setRange: (range: readonly number[]) => void;
}

/** From how long to how long a flight may be, by the clock or by the map. */
export function FlightLengthPicker({ mode, range, chooseMode, setRange }: FlightLengthPickerProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // The thumbs stay at least one step apart, so a range of times spans 15 minutes or more and one
  // of distances 25 nautical miles.
  const { min, max, step } = RANDOM_ROUTE_RANGES[mode];
  // Times are held in minutes but formatted from seconds, so 90 is passed on as 5400.
  const format = (value: number) =>
    mode === 'time' ? formatDurationShort(value * 60) : units.distance(value, 0);
  return (
    <div className="flex flex-col gap-2">
      <div className="flex items-center justify-between gap-2">
        <ChoiceGroup
          size="xs"
          aria-label={t('explorePanel.random.length')}
          value={mode}
          onChoose={chooseMode}
        >
          <ToggleGroupItem value="time">{t('explorePanel.random.time')}</ToggleGroupItem>
          <ToggleGroupItem value="distance">{t('explorePanel.random.distance')}</ToggleGroupItem>
        </ChoiceGroup>
        <span className="text-sm tabular-nums">{range.map(format).join(' – ')}</span>
      </div>
      <Slider
        aria-label={t('explorePanel.random.length')}
        min={min}
        max={max}
        step={step}
        minStepsBetweenThumbs={1}
        value={[...range]}
        onValueChange={setRange}
      />
    </div>
  );
}
