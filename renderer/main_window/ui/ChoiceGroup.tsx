import type { ComponentProps } from 'react';
import { ToggleGroup } from './ToggleGroup';

interface ChoiceGroupProps<Choice extends string>
  extends Omit<
    ComponentProps<typeof ToggleGroup>,
    'type' | 'value' | 'defaultValue' | 'onValueChange'
  > {
  value: Choice;
  onChoose: (chosen: Choice) => void;
}

/** A row of toggles of which one is always on. Each item's value must be one of the choices. */
export function ChoiceGroup<Choice extends string>({
  onChoose,
  ...props
}: ChoiceGroupProps<Choice>) {
  return (
    <ToggleGroup
      variant="subtle"
      {...props}
      type="single"
      // Pressing the chosen one gives an empty value.
      onValueChange={(chosen) => chosen && onChoose(chosen as Choice)}
    />
  );
}
