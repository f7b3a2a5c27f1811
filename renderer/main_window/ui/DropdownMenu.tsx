import { Check, ChevronRight, Circle } from 'lucide-react';
import { DropdownMenu as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { menuStyles } from './menuStyles';

interface Inset {
  /** Lines the entry up with checkable ones. */
  inset?: boolean;
}

export const DropdownMenu = Kit.Root;
export const DropdownMenuTrigger = Kit.Trigger;
export const DropdownMenuGroup = Kit.Group;
export const DropdownMenuRadioGroup = Kit.RadioGroup;
export const DropdownMenuSub = Kit.Sub;

export function DropdownMenuContent({
  className,
  sideOffset = 4,
  ...props
}: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Content
        sideOffset={sideOffset}
        collisionPadding={8}
        className={cn(
          menuStyles.content,
          'max-h-(--radix-dropdown-menu-content-available-height)',
          className,
        )}
        {...props}
      />
    </Kit.Portal>
  );
}

export function DropdownMenuItem({
  className,
  inset,
  ...props
}: ComponentProps<typeof Kit.Item> & Inset) {
  return (
    <Kit.Item className={cn(menuStyles.item, inset && menuStyles.inset, className)} {...props} />
  );
}

/** Choosing it leaves the menu open, so that several can be set in a row. */
export function DropdownMenuCheckboxItem({
  className,
  children,
  onSelect,
  ...props
}: ComponentProps<typeof Kit.CheckboxItem>) {
  return (
    <Kit.CheckboxItem
      className={cn(menuStyles.item, menuStyles.inset, className)}
      onSelect={(event) => {
        event.preventDefault();
        onSelect?.(event);
      }}
      {...props}
    >
      <Kit.ItemIndicator className={menuStyles.mark}>
        <Check />
      </Kit.ItemIndicator>
      {children}
    </Kit.CheckboxItem>
  );
}

export function DropdownMenuRadioItem({
  className,
  children,
  ...props
}: ComponentProps<typeof Kit.RadioItem>) {
  return (
    <Kit.RadioItem className={cn(menuStyles.item, menuStyles.inset, className)} {...props}>
      <Kit.ItemIndicator className={menuStyles.mark}>
        <Circle className="size-2 fill-current" />
      </Kit.ItemIndicator>
      {children}
    </Kit.RadioItem>
  );
}

export function DropdownMenuLabel({
  className,
  inset,
  ...props
}: ComponentProps<typeof Kit.Label> & Inset) {
  return (
    <Kit.Label className={cn(menuStyles.label, inset && menuStyles.inset, className)} {...props} />
  );
}

export function DropdownMenuSeparator({
  className,
  ...props
}: ComponentProps<typeof Kit.Separator>) {
  return <Kit.Separator className={cn(menuStyles.separator, className)} {...props} />;
}

export function DropdownMenuSubTrigger({
  className,
  inset,
  children,
  ...props
}: ComponentProps<typeof Kit.SubTrigger> & Inset) {
  return (
    <Kit.SubTrigger
      className={cn(menuStyles.item, menuStyles.openTrigger, inset && menuStyles.inset, className)}
      {...props}
    >
      {children}
      <ChevronRight className="ml-auto" />
    </Kit.SubTrigger>
  );
}

export function DropdownMenuSubContent({
  className,
  ...props
}: ComponentProps<typeof Kit.SubContent>) {
  return (
    <Kit.Portal>
      <Kit.SubContent
        collisionPadding={8}
        className={cn(menuStyles.content, className)}
        {...props}
      />
    </Kit.Portal>
  );
}

export function DropdownMenuShortcut({ className, ...props }: ComponentProps<'span'>) {
  return <span className={cn(menuStyles.shortcut, className)} {...props} />;
}
