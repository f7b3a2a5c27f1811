/*
 * Builds one set of styled menu parts for either Radix menu, dropdown or context, so that both
 * look alike. The kit passed in supplies behaviour and state, menuStyles the classes.
 */
import { Check, ChevronRight, Circle } from 'lucide-react';
import type { ContextMenu, DropdownMenu } from 'radix-ui';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { menuStyles } from './menuStyles';

interface Inset {
  /** Lines the entry up with checkable ones. */
  inset?: boolean;
}

/**
 * Allows only part names that both kits have; the props are typed after the dropdown's.
 */
type Props<Part extends keyof typeof DropdownMenu & keyof typeof ContextMenu> = ComponentProps<
  (typeof DropdownMenu)[Part]
>;

/** What stands in a menu, however the menu opens. */
export function createMenuParts(Kit: typeof DropdownMenu | typeof ContextMenu) {
  // Each call makes new component types. Call it once at module level: called while rendering, it
  // would make React remount the parts each time.
  return {
    Item: ({ className, inset, ...props }: Props<'Item'> & Inset) => (
      <Kit.Item className={cn(menuStyles.item, inset && menuStyles.inset, className)} {...props} />
    ),

    // Always inset, because the mark is rendered only while the entry is checked: the text keeps
    // its place either way.
    CheckboxItem: ({ className, children, ...props }: Props<'CheckboxItem'>) => (
      <Kit.CheckboxItem className={cn(menuStyles.item, menuStyles.inset, className)} {...props}>
        <Kit.ItemIndicator className={menuStyles.mark}>
          <Check />
        </Kit.ItemIndicator>
        {children}
      </Kit.CheckboxItem>
    ),

    RadioItem: ({ className, children, ...props }: Props<'RadioItem'>) => (
      <Kit.RadioItem className={cn(menuStyles.item, menuStyles.inset, className)} {...props}>
        <Kit.ItemIndicator className={menuStyles.mark}>
          <Circle className="size-2 fill-current" />
        </Kit.ItemIndicator>
        {children}
      </Kit.RadioItem>
    ),

    Label: ({ className, inset, ...props }: Props<'Label'> & Inset) => (
      <Kit.Label
        className={cn(menuStyles.label, inset && menuStyles.inset, className)}
        {...props}
      />
    ),

    Separator: ({ className, ...props }: Props<'Separator'>) => (
      <Kit.Separator className={cn(menuStyles.separator, className)} {...props} />
    ),

    // Takes the styles of a plain item plus those for its open state; ml-auto pushes the arrow to
    // the far end.
    SubTrigger: ({ className, inset, children, ...props }: Props<'SubTrigger'> & Inset) => (
      <Kit.SubTrigger
        className={cn(
          menuStyles.item,
          menuStyles.openTrigger,
          inset && menuStyles.inset,
          className,
        )}
        {...props}
      >
        {children}
        <ChevronRight className="ml-auto" />
      </Kit.SubTrigger>
    ),

    // The portal takes the submenu out of its parent menu, which could otherwise clip it.
    SubContent: ({ className, ...props }: Props<'SubContent'>) => (
      <Kit.Portal>
        <Kit.SubContent
          collisionPadding={8}
          className={cn(menuStyles.content, className)}
          {...props}
        />
      </Kit.Portal>
    ),

    // A plain span, since the kits have no part for shortcuts: it only shows the keys and binds
    // none.
    Shortcut: ({ className, ...props }: ComponentProps<'span'>) => (
      <span className={cn(menuStyles.shortcut, className)} {...props} />
    ),
  };
}
