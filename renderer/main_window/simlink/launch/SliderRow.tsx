import { Slider } from '@app/ui/Slider';
import { type ReactNode, useId } from 'react';

interface SliderRowProps {
  label: string;
  value: number;
  /** From 0 unless given. */
  min?: number;
  max: number;
  step: number;
  onChange: (value: number) => void;
  /** The value in words. */
  text: ReactNode;
  /** Stands before the value. */
  unitSwitch?: ReactNode;
  /** A quieter line under the slider. */
  detail?: string;
}

/** One thing that is set by a slider. */
export function SliderRow({
  label,
  text,
  unitSwitch,
  detail,
  value,
  min = 0,
  max,
  step,
  onChange,
}: SliderRowProps) {
  const labelId = useId();
  return (
    <div>
      <div className="flex min-h-6 items-center gap-2 text-sm">
        <span id={labelId} className="mr-auto truncate text-muted-foreground">
          {label}
        </span>
        {unitSwitch}
        <span className="font-semibold whitespace-nowrap">{text}</span>
      </div>
      <Slider
        aria-labelledby={labelId}
        min={min}
        max={max}
        step={step}
        value={[value]}
        onValueChange={([chosen]) => onChange(chosen ?? value)}
      />
      {detail && <p className="text-right text-2xs text-muted-foreground">{detail}</p>}
    </div>
  );
}
