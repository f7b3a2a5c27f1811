/*
 * Tabs over Radix in two looks, filled or underlined. The variant is given once, to TabsList,
 * which styles itself with it and hands it down by context to its triggers.
 */
import { cva, type VariantProps } from 'class-variance-authority';
import { Tabs as Kit } from 'radix-ui';
import { type ComponentProps, createContext, use } from 'react';
import { cn } from './cn';

/**
 * In the line look the mark is 2 px high and reaches 1 px below the trigger, so that it covers the
 * list's bottom border.
 */
export const tabsTriggerVariants = cva(
  [
    'inline-flex select-none items-center justify-center gap-1.5 text-sm font-medium whitespace-nowrap text-muted-foreground',
    'transition-colors duration-100 hover:text-foreground data-[state=active]:text-foreground disabled:pointer-events-none disabled:opacity-50',
    "[&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4",
  ],
  {
    variants: {
      variant: {
        default:
          'h-7 flex-1 rounded-sm px-3 data-[state=active]:bg-raised data-[state=active]:shadow-xs',
        line: 'relative h-9 px-3 after:absolute after:inset-x-0 after:-bottom-px after:h-0.5 data-[state=active]:after:bg-foreground',
      },
    },
    defaultVariants: { variant: 'default' },
  },
);

const tabsListVariants = cva('flex items-center', {
  variants: {
    variant: {
      default: 'gap-0.5 rounded-md bg-muted p-0.5',
      line: 'border-b',
    },
  },
  defaultVariants: { variant: 'default' },
});

/**
 * Taken from the trigger's variants but also used for the list, so both must keep the same variant
 * names.
 */
type TabsLook = VariantProps<typeof tabsTriggerVariants>;

/**
 * The empty default, like an undefined variant, makes cva fall back to its default look.
 */
const ListLook = createContext<TabsLook>({});

export const Tabs = Kit.Root;

export function TabsList({
  className,
  variant,
  children,
  ...props
}: ComponentProps<typeof Kit.List> & TabsLook) {
  return (
    <Kit.List className={cn(tabsListVariants({ variant }), className)} {...props}>
      <ListLook value={{ variant }}>{children}</ListLook>
    </Kit.List>
  );
}

export function TabsTrigger({ className, ...props }: ComponentProps<typeof Kit.Trigger>) {
  return <Kit.Trigger className={cn(tabsTriggerVariants(use(ListLook)), className)} {...props} />;
}

export function TabsContent({ className, ...props }: ComponentProps<typeof Kit.Content>) {
  // The negative offset draws the focus outline inside the panel, where a clipping parent can't
  // cut it off.
  return <Kit.Content className={cn('-outline-offset-2', className)} {...props} />;
}
