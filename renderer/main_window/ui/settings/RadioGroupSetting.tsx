/*
 * Builds a setting whose options are all drawn as toggle items in a radio group, and passes the
 * chosen value to `onChange`. The group is made once and then placed in one of two layouts: as the
 * control of a `SettingRow`, or below a row that has only the text.
 */
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { cn } from '@app/ui/cn';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useId } from 'react';
import { SettingRow, type SettingText } from './SettingRow';

interface RadioGroupSettingProps<Value extends string> extends SettingText {
  value: Value;
  options: readonly { value: Value; label: string }[];
  onChange: (value: Value) => void;
  /** Options with long names stand below the text. */
  layout?: 'inline' | 'stacked';
  disabled?: boolean;
}

/** One of a few choices, all of them in sight. */
export function RadioGroupSetting<Value extends string>({
  value,
  options,
  onChange,
  layout = 'inline',
  disabled,
  className,
  ...text
}: RadioGroupSettingProps<Value>) {
  // Ties the two together: the row puts this id on its title, and the group takes its accessible
  // name from there.
  const titleId = useId();
  const isStacked = layout === 'stacked';
  const choices = (
    <ChoiceGroup
      role="radiogroup"
      aria-labelledby={titleId}
      size="xs"
      value={value}
      disabled={disabled}
      onChoose={onChange}
      className="flex-wrap"
    >
      {options.map((option) => (
        <ToggleGroupItem key={option.value} value={option.value} className="min-w-14">
          {option.label}
        </ToggleGroupItem>
      ))}
    </ChoiceGroup>
  );
  if (!isStacked) {
    return (
      <SettingRow {...text} titleId={titleId} className={className}>
        {choices}
      </SettingRow>
    );
  }
  // The outer box carries the line and the padding here, so the row inside gives up its own;
  // otherwise a second line would part the text from its choices.
  return (
    <div className={cn('flex flex-col gap-2 border-b py-2 last:border-b-0', className)}>
      <SettingRow {...text} titleId={titleId} className="border-0 py-0" />
      {choices}
    </div>
  );
}
