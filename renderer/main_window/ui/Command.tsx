/*
 * Dresses the parts of cmdk in the app's styles, for lists that are searched by typing. What is
 * typed into the input reaches the root, which scores the items through `hasWords`; those that
 * score 0 vanish, and the empty notice appears once none is left. The parts find the root through
 * React context, so they work only inside `Command`.
 */
import { Command as Kit } from 'cmdk';
import { Search } from 'lucide-react';
import type { ComponentProps } from 'react';
import { cn } from './cn';
import { menuStyles } from './menuStyles';

/** The library's own way also finds letters that stand far apart. */
const hasWords = (text: string, search: string): number =>
  search
    .toLowerCase()
    .split(/\s+/)
    .every((word) => text.toLowerCase().includes(word))
    ? 1
    : 0;

/** A list that typing narrows and the arrow keys walk through. */
export function Command({ className, ...props }: ComponentProps<typeof Kit>) {
  // Word order does not count: "pl fl" scores 1 for "Flight Plan", which holds both pieces, while
  // "fp" scores 0.
  return (
    <Kit
      filter={hasWords}
      className={cn('flex h-full w-full flex-col overflow-hidden bg-popover', className)}
      {...props}
    />
  );
}

export function CommandInput({ className, ...props }: ComponentProps<typeof Kit.Input>) {
  return (
    <div className="flex h-9 shrink-0 items-center gap-2 border-b px-3">
      <Search className="size-4 shrink-0 text-muted-foreground" />
      <Kit.Input
        className={cn('h-full min-w-0 flex-1 bg-transparent text-sm outline-none', className)}
        {...props}
      />
    </div>
  );
}

export function CommandList({ className, ...props }: ComponentProps<typeof Kit.List>) {
  return (
    <Kit.List
      className={cn('max-h-80 scroll-py-1 overflow-x-hidden overflow-y-auto p-1', className)}
      {...props}
    />
  );
}

export function CommandEmpty({ className, ...props }: ComponentProps<typeof Kit.Empty>) {
  return (
    <Kit.Empty
      className={cn('px-3 py-6 text-center text-sm text-muted-foreground', className)}
      {...props}
    />
  );
}

export function CommandGroup({ className, ...props }: ComponentProps<typeof Kit.Group>) {
  // The kit draws the heading itself, so the styles reach it through the attribute that marks it.
  return (
    <Kit.Group
      className={cn(
        '**:[[cmdk-group-heading]]:section-heading **:[[cmdk-group-heading]]:px-2 **:[[cmdk-group-heading]]:py-1.5',
        className,
      )}
      {...props}
    />
  );
}

export function CommandItem({ className, ...props }: ComponentProps<typeof Kit.Item>) {
  // The kit writes both attributes as "true" or "false", so the styles must test the value;
  // presence alone would match every item.
  return (
    <Kit.Item
      className={cn(
        menuStyles.entry,
        'data-[disabled=true]:pointer-events-none data-[selected=true]:bg-accent data-[selected=true]:text-accent-foreground data-[disabled=true]:opacity-50',
        className,
      )}
      {...props}
    />
  );
}
