/*
 * Shared building blocks for the sections of the layers popover: a heading, a filter chip and a
 * row with a switch. None of them keeps state; the caller passes in what is on and changes it when
 * told of a press.
 */
import { Switch } from '@app/ui/Switch';
import { Toggle } from '@app/ui/Toggle';
import { formatGrouped } from '@app/units/formatNumber';
import type { ReactNode } from 'react';

interface PopoverSectionHeadingProps {
  children: ReactNode;
  /** Stands at the right end. */
  action?: ReactNode;
}

export function PopoverSectionHeading({ children, action }: PopoverSectionHeadingProps) {
  return (
    <div className="flex h-7 items-center justify-between">
      <h3 className="section-heading">{children}</h3>
      {action}
    </div>
  );
}

interface FilterChipProps {
  pressed: boolean;
  disabled?: boolean;
  /**
   * Gets no new value: the caller works that out from its own state, and the chip changes only
   * once `pressed` does.
   */
  onPress: () => void;
  children: ReactNode;
}

export function FilterChip({ pressed, disabled, onPress, children }: FilterChipProps) {
  return (
    <Toggle
      size="xs"
      pressed={pressed}
      disabled={disabled}
      onPressedChange={onPress}
      className="border border-dashed border-raised light:border-muted-foreground/40 data-[state=on]:border-solid data-[state=on]:border-transparent data-[state=on]:bg-muted data-[state=on]:text-foreground"
    >
      {children}
    </Toggle>
  );
}

interface LayerCheckRowProps {
  label: string;
  /**
   * Left out, no number is drawn; 0 is drawn as a number.
   */
  count?: number;
  checked: boolean;
  onToggle: () => void;
}

/**
 * The label element wraps the switch, so a click on the text or the count toggles it as well.
 */
export function LayerCheckRow({ label, count, checked, onToggle }: LayerCheckRowProps) {
  return (
    // biome-ignore lint/a11y/noLabelWithoutControl: the switch inside is the control
    <label className="flex h-7 items-center gap-2">
      <span className="mr-auto truncate">{label}</span>
      {count !== undefined && (
        <span className="text-xs text-muted-foreground">{formatGrouped(count)}</span>
      )}
      <Switch checked={checked} onCheckedChange={onToggle} />
    </label>
  );
}
