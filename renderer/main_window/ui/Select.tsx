/*
 * Dresses the Radix select in the app's look: a trigger, a list opened in a portal, and the
 * entries, labels and separators within it. The chosen value, the open state and the keys stay
 * with Radix, so the trigger, the content and the items need a Select around them. In the styled
 * parts the caller's className goes last into cn and wins a clash, and the other props are spread
 * after the defaults and can replace them.
 */
import { Check, ChevronDown } from 'lucide-react';
import { Select as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { menuStyles } from './menuStyles';

export const Select = Kit.Root;
export const SelectValue = Kit.Value;
export const SelectGroup = Kit.Group;

/**
 * Merged after the trigger's base classes: xs replaces their gap-2, px-3 and text-sm, while the
 * other two only add a height.
 */
const triggerHeights = { default: 'h-9', sm: 'h-8', xs: 'h-7 gap-1 px-2 text-xs' };

interface SelectTriggerProps extends ComponentProps<typeof Kit.Trigger> {
  size?: keyof typeof triggerHeights;
}

export function SelectTrigger({
  className,
  children,
  size = 'default',
  ...props
}: SelectTriggerProps) {
  return (
    <Kit.Trigger
      className={cn(
        'flex w-full select-none items-center justify-between gap-2 rounded-md border border-input bg-secondary px-3 text-sm text-secondary-foreground transition-colors',
        'hover:bg-accent data-[placeholder]:text-muted-foreground disabled:cursor-not-allowed disabled:opacity-50 [&>span]:truncate',
        triggerHeights[size],
        className,
      )}
      {...props}
    >
      {children}
      <Kit.Icon asChild>
        <ChevronDown className="size-4 shrink-0 opacity-50" />
      </Kit.Icon>
    </Kit.Trigger>
  );
}

export function SelectContent({
  className,
  children,
  position = 'popper',
  ...props
}: ComponentProps<typeof Kit.Content>) {
  // Radix sets the two variables for the popper position: the list is at least as wide as its
  // trigger, and at most 24rem or the free room high, whichever is less.
  return (
    <Kit.Portal>
      <Kit.Content
        position={position}
        sideOffset={4}
        collisionPadding={8}
        className={cn(
          menuStyles.content,
          'max-h-[min(24rem,var(--radix-select-content-available-height))] min-w-(--radix-select-trigger-width) p-0',
          className,
        )}
        {...props}
      >
        <Kit.Viewport className="p-1">{children}</Kit.Viewport>
      </Kit.Content>
    </Kit.Portal>
  );
}

/**
 * The check mark is placed absolutely and takes no room of its own, so pr-8 keeps long texts from
 * running under it.
 */
export function SelectItem({ className, children, ...props }: ComponentProps<typeof Kit.Item>) {
  return (
    <Kit.Item className={cn(menuStyles.item, 'pr-8', className)} {...props}>
      <Kit.ItemText>{children}</Kit.ItemText>
      <Kit.ItemIndicator className="absolute right-2 text-primary">
        <Check />
      </Kit.ItemIndicator>
    </Kit.Item>
  );
}

export function SelectLabel({ className, ...props }: ComponentProps<typeof Kit.Label>) {
  return <Kit.Label className={cn(menuStyles.label, className)} {...props} />;
}

export function SelectSeparator({ className, ...props }: ComponentProps<typeof Kit.Separator>) {
  return <Kit.Separator className={cn(menuStyles.separator, className)} {...props} />;
}
