import { Switch } from '@app/ui/Switch';

interface SwitchRowProps {
  label: string;
  /** Why it can't be switched; undefined while it can. */
  blockedBy?: string;
  checked: boolean;
  onChange: (checked: boolean) => void;
}

/** A condition that airports have to meet, or not. */
export function SwitchRow({ label, blockedBy, checked, onChange }: SwitchRowProps) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch is one
    <label className="flex min-h-7 items-center justify-between gap-3 text-xs">
      <span>
        {label}
        {blockedBy && <span className="block text-2xs text-muted-foreground">{blockedBy}</span>}
      </span>
      <Switch checked={checked} disabled={blockedBy !== undefined} onCheckedChange={onChange} />
    </label>
  );
}
