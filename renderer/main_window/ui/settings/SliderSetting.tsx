/*
 * Builds a setting with a slider, its formatted value and a reset button. While the thumb moves,
 * the position lives in local state and goes to `onPreview`; letting go clears that state and
 * calls `onCommit`. Reset commits the default directly, without a preview.
 */
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Slider } from '@app/ui/Slider';
import { formatPercent } from '@app/units/formatNumber';
import { RotateCcw } from 'lucide-react';
import { useId, useState } from 'react';
import { SettingRow, type SettingText } from './SettingRow';

interface SliderSettingProps extends SettingText {
  value: number;
  defaultValue: number;
  min: number;
  max: number;
  step: number;
  /** Called once, when the thumb is let go. */
  onCommit: (value: number) => void;
  /** Called on the way. */
  onPreview?: (value: number) => void;
  formatValue?: (value: number) => string;
  resetLabel: string;
  disabled?: boolean;
}

export function SliderSetting({
  value,
  defaultValue,
  min,
  max,
  step,
  onCommit,
  onPreview,
  formatValue = formatPercent,
  resetLabel,
  disabled,
  ...text
}: SliderSettingProps) {
  const titleId = useId();
  // Null while the slider stands at `value`. With a `value` of 0.5, a drag to 0.7 stores 0.7, and
  // a drag back to 0.5 stores null again.
  const [preview, setPreview] = useState<number | null>(null);
  // `??` and not `||`, since a preview of 0 is a valid position.
  const shown = preview ?? value;
  return (
    <SettingRow {...text} titleId={titleId} controlClassName="w-64">
      <Slider
        aria-labelledby={titleId}
        min={min}
        max={max}
        step={step}
        disabled={disabled}
        value={[shown]}
        onValueChange={([next = value]) => {
          // Where it came from, nothing is committed.
          setPreview(next === value ? null : next);
          // Also called on a return to the start, so that the listener can undo its earlier
          // previews.
          onPreview?.(next);
        }}
        onValueCommit={([next = value]) => {
          // From here on the `value` prop decides what is shown.
          setPreview(null);
          onCommit(next);
        }}
      />
      <span className="min-w-[5ch] text-right font-mono whitespace-nowrap">
        {formatValue(shown)}
      </span>
      <IconButton
        size="icon-xs"
        label={resetLabel}
        disabled={disabled}
        className={cn('order-first', value === defaultValue && 'invisible')}
        onClick={() => onCommit(defaultValue)}
      >
        <RotateCcw />
      </IconButton>
    </SettingRow>
  );
}
