/*
 * Joins a slider to its name, its current value and optional texts for its two ends. The value
 * belongs to the caller: dragging reports through the slider's own props, typing through
 * `onInputChange`, and neither is stored here.
 */
import { type ComponentProps, useId } from 'react';
import { cn } from './cn';
import { Input } from './Input';
import { Slider } from './Slider';

interface LabeledSliderProps extends Omit<ComponentProps<typeof Slider>, 'value' | 'defaultValue'> {
  label: string;
  value: number[];
  unit?: string;
  minLabel?: string;
  maxLabel?: string;
  /** Shows the value in a number field, which reports what is typed into it. */
  showInput?: boolean;
  /**
   * Gets a plain number, whereas `value` is an array, so the caller has to wrap it.
   */
  onInputChange?: (value: number) => void;
}

/** A slider with its name above it on the left and its value on the right. */
export function LabeledSlider({
  label,
  unit,
  minLabel,
  maxLabel,
  showInput = false,
  onInputChange,
  disabled,
  className,
  value,
  ...slider
}: LabeledSliderProps) {
  const labelId = useId();
  // Only the first thumb's value is shown, and 0 for an empty array.
  const current = value[0] ?? 0;
  // The whole block dims when disabled, so the field and slider inside are set back to full
  // opacity; otherwise the field would end at 0.5 × 0.5 = 0.25.
  return (
    <div className={cn('flex flex-col gap-1.5', disabled && 'opacity-50', className)}>
      <div className="flex min-h-7 items-center gap-2 text-sm">
        <span id={labelId} className="mr-auto truncate text-muted-foreground">
          {label}
        </span>
        {showInput ? (
          <Input
            type="number"
            size="xs"
            className="w-16 text-right font-mono disabled:opacity-100"
            aria-labelledby={labelId}
            min={slider.min}
            max={slider.max}
            step={slider.step}
            value={current}
            disabled={disabled}
            onChange={(event) => {
              const typed = Number.parseFloat(event.target.value);
              // An emptied field parses to NaN and reports nothing. `min` and `max` do not stop
              // typing, so with a maximum of 100 a typed 150 still arrives as 150.
              if (!Number.isNaN(typed)) onInputChange?.(typed);
            }}
          />
        ) : (
          <span className="font-mono">{current}</span>
        )}
        {unit && <span className="text-xs text-muted-foreground">{unit}</span>}
      </div>
      <Slider
        {...slider}
        aria-labelledby={labelId}
        className="data-[disabled]:opacity-100"
        value={value}
        disabled={disabled}
      />
      {(minLabel || maxLabel) && (
        <div className="flex justify-between text-2xs text-muted-foreground">
          <span>{minLabel}</span>
          <span>{maxLabel}</span>
        </div>
      )}
    </div>
  );
}
