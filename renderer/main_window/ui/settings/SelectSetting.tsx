/*
 * Builds a setting with a drop-down list as its control. The chosen string goes through `choose`,
 * which looks it up among the options before `onChange` hears of it; the shown value comes from
 * the `value` prop alone.
 */
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import { useId } from 'react';
import { SettingRow, type SettingText } from './SettingRow';

interface SelectSettingProps<Value extends string> extends SettingText {
  /** One that is not among the options shows none as chosen. */
  value: Value;
  options: readonly { value: Value; label: string }[];
  onChange: (value: Value) => void;
}

/** One of many choices. */
export function SelectSetting<Value extends string>({
  value,
  options,
  onChange,
  ...text
}: SelectSettingProps<Value>) {
  // Makes the row's title a `label` for the trigger.
  const id = useId();
  // The list reports a plain string. Taking the value from the matching option gives `onChange` a
  // proper `Value` without a cast, and a string that matches none is dropped.
  const choose = (chosen: string) => {
    const option = options.find((one) => one.value === chosen);
    if (option) onChange(option.value);
  };
  return (
    <SettingRow {...text} htmlFor={id}>
      <Select value={value} onValueChange={choose}>
        <SelectTrigger id={id} size="sm" className="w-56 max-w-full">
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          {options.map((option) => (
            <SelectItem key={option.value} value={option.value}>
              {option.label}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </SettingRow>
  );
}
