/*
 * Shows a labelled grid of toggles of which one is chosen, and reports a press through onChange.
 * The choice itself belongs to the caller, who passes it back as the value.
 */
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';

interface ChoiceGridProps<Value extends string> {
  label: string;
  columns: number;
  value: Value;
  options: readonly (readonly [value: Value, label: string])[];
  onChange: (value: Value) => void;
  hideLabel?: boolean;
}

/** One of a few, all of them in view. */
export function ChoiceGrid<Value extends string>({
  label,
  columns,
  value,
  options,
  onChange,
  hideLabel = false,
}: ChoiceGridProps<Value>) {
  const choose = (chosen: string) => {
    // Pressing the chosen item again can report a value that is no option. It finds no match, so
    // onChange isn't called and the choice stands. The lookup also restores the type Value.
    const [option] = options.find(([one]) => one === chosen) ?? [];
    if (option !== undefined) onChange(option);
  };
  return (
    <div className="flex flex-col gap-1.5">
      {!hideLabel && <span className="text-sm text-muted-foreground">{label}</span>}
      <ToggleGroup
        type="single"
        variant="subtle"
        size="xs"
        aria-label={label}
        className="grid"
        style={{ gridTemplateColumns: `repeat(${columns}, minmax(max-content, 1fr))` }}
        value={value}
        onValueChange={choose}
      >
        {options.map(([option, text]) => (
          <ToggleGroupItem key={option} value={option} className="px-1">
            {text}
          </ToggleGroupItem>
        ))}
      </ToggleGroup>
    </div>
  );
}
