/*
 * Builds a setting with an on/off switch, which the row's title labels through a shared id. The
 * state stays with the caller: `checked` comes in, and changes go out through `onCheckedChange`.
 */
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { Switch } from '@app/ui/Switch';
import { useId } from 'react';
import { SettingRow, type SettingText } from './SettingRow';

interface SwitchSettingProps extends SettingText {
  checked: boolean;
  onCheckedChange: (checked: boolean) => void;
  disabled?: boolean;
  /** Only the computer itself can change it. */
  isDesktopOnly?: boolean;
}

export function SwitchSetting({
  checked,
  onCheckedChange,
  disabled,
  isDesktopOnly = false,
  ...text
}: SwitchSettingProps) {
  const id = useId();
  // Made once, so that the switch is the same with or without the `DesktopOnly` wrapper.
  const control = (
    <Switch id={id} checked={checked} onCheckedChange={onCheckedChange} disabled={disabled} />
  );
  return (
    <SettingRow {...text} htmlFor={id}>
      {isDesktopOnly ? <DesktopOnly>{control}</DesktopOnly> : control}
    </SettingRow>
  );
}
