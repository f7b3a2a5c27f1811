/*
 * An on/off switch over Radix, and a variant that stands between two captions and highlights the
 * one that holds.
 */
import { Switch as Kit } from 'radix-ui';
import type { ComponentProps, ReactNode } from 'react';
import { cn } from './cn';

export function Switch({ className, ...props }: ComponentProps<typeof Kit.Root>) {
  // The sizes depend on each other: in a track of 36 px the thumb starts 2 px in, is 16 px wide
  // and moves by 16 px, which leaves 2 px at the other end.
  return (
    <Kit.Root
      className={cn(
        'inline-flex h-5 w-9 shrink-0 items-center rounded-full bg-muted-foreground/45 px-0.5 transition-colors',
        'data-[state=checked]:bg-primary disabled:cursor-not-allowed disabled:opacity-50',
        className,
      )}
      {...props}
    >
      <Kit.Thumb className="block size-4 rounded-full bg-popover transition-transform duration-150 data-[state=checked]:translate-x-4" />
    </Kit.Root>
  );
}

interface SwitchWithLabelsProps extends ComponentProps<typeof Switch> {
  checkedLabel: ReactNode;
  uncheckedLabel: ReactNode;
}

/** A choice between two named states. */
export function SwitchWithLabels({
  checkedLabel,
  uncheckedLabel,
  className,
  checked,
  ...props
}: SwitchWithLabelsProps) {
  // The captions follow the checked prop alone, so the caller has to control the switch; undefined
  // counts as unchecked.
  const caption = (current: boolean) =>
    cn('text-xs tracking-wider uppercase', current ? 'text-foreground' : 'text-muted-foreground');
  return (
    <span className={cn('inline-flex items-center gap-2', className)}>
      <span className={caption(checked === true)}>{checkedLabel}</span>
      <Switch checked={checked} {...props} />
      <span className={caption(checked !== true)}>{uncheckedLabel}</span>
    </span>
  );
}
