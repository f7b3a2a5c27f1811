/*
 * Joins Radix toggles into one group and styles its items with the same variants as a single
 * Toggle.
 */
import { ToggleGroup as Kit } from 'radix-ui';
import { type ComponentProps, createContext, use } from 'react';
import { cn } from './cn';
import { type ToggleLook, toggleVariants } from './Toggle';

/**
 * Carries the look from the group to its items, however deep they are nested; without a group's
 * values the defaults of toggleVariants apply.
 */
const GroupLook = createContext<ToggleLook>({});

/** A row of toggles; its items take the group's variant and size. */
export function ToggleGroup({
  className,
  variant,
  size,
  children,
  ...props
}: ComponentProps<typeof Kit.Root> & ToggleLook) {
  return (
    <Kit.Root className={cn('flex items-center gap-1', className)} {...props}>
      <GroupLook value={{ variant, size }}>{children}</GroupLook>
    </Kit.Root>
  );
}

export function ToggleGroupItem({ className, ...props }: ComponentProps<typeof Kit.Item>) {
  return <Kit.Item className={cn(toggleVariants(use(GroupLook)), className)} {...props} />;
}
