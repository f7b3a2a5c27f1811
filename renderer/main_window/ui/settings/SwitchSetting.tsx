import { Switch } from '@app/ui/Switch';
import { useId } from 'react';
import { SettingRow, type SettingText } from './SettingRow';

interface SwitchSettingProps extends SettingText {
  checked: boolean;
  onCheckedChange: (checked: boolean) => void;
  disabled?: boolean;
}

export function SwitchSetting({ checked, onCheckedChange, disabled, ...text }: SwitchSettingProps) {
  const id = useId();
  return (
    <SettingRow {...text} htmlFor={id}>
      <Switch id={id} checked={checked} onCheckedChange={onCheckedChange} disabled={disabled} />
    </SettingRow>
  );
}
