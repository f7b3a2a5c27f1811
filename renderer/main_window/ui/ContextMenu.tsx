import { Check, ChevronRight, Circle } from 'lucide-react';
import { ContextMenu as Kit } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { menuStyles } from './menuStyles';

interface Inset {
  /** Lines the entry up with checkable ones. */
  inset?: boolean;
}

export const ContextMenu = Kit.Root;
export const ContextMenuTrigger = Kit.Trigger;
export const ContextMenuGroup = Kit.Group;
export const ContextMenuRadioGroup = Kit.RadioGroup;
export const ContextMenuSub = Kit.Sub;

export function ContextMenuContent({ className, ...props }: ComponentProps<typeof Kit.Content>) {
  return (
    <Kit.Portal>
      <Kit.Content
        collisionPadding={8}
        className={cn(
          menuStyles.content,
          'max-h-(--radix-context-menu-content-available-height)',
          className,
        )}
        {...props}
      />
    </Kit.Portal>
  );
}

export function ContextMenuItem({
  className,
  inset,
  ...props
}: ComponentProps<typeof Kit.Item> & Inset) {
  return (
    <Kit.Item className={cn(menuStyles.item, inset && menuStyles.inset, className)} {...props} />
  );
}

export function ContextMenuCheckboxItem({
  className,
  children,
  ...props
}: ComponentProps<typeof Kit.CheckboxItem>) {
  return (
    <Kit.CheckboxItem className={cn(menuStyles.item, menuStyles.inset, className)} {...props}>
      <Kit.ItemIndicator className={menuStyles.mark}>
        <Check />
      </Kit.ItemIndicator>
      {children}
    </Kit.CheckboxItem>
  );
}

export function ContextMenuRadioItem({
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

export function ContextMenuLabel({
  className,
  inset,
  ...props
}: ComponentProps<typeof Kit.Label> & Inset) {
  return (
    <Kit.Label className={cn(menuStyles.label, inset && menuStyles.inset, className)} {...props} />
  );
}

export function ContextMenuSeparator({
  className,
  ...props
}: ComponentProps<typeof Kit.Separator>) {
  return <Kit.Separator className={cn(menuStyles.separator, className)} {...props} />;
}

export function ContextMenuSubTrigger({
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

export function ContextMenuSubContent({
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

export function ContextMenuShortcut({ className, ...props }: ComponentProps<'span'>) {
  return <span className={cn(menuStyles.shortcut, className)} {...props} />;
}
