const entry =
  "relative flex min-h-7 cursor-default select-none items-center gap-2 rounded-sm px-2 py-1 text-sm outline-none [&_svg]:shrink-0 [&_svg:not([class*='size-'])]:size-4 [&>svg:not([class*='text-'])]:text-muted-foreground";

/** The look that dropdown menus, context menus, selects and command lists share. */
export const menuStyles = {
  content:
    'animate-popup z-50 min-w-32 overflow-x-hidden overflow-y-auto rounded-md border bg-popover p-1 text-popover-foreground shadow-md',
  entry,
  /** An entry of the kit's menus, which mark the one under the pointer and those out of use. */
  item: `${entry} data-[highlighted]:bg-accent data-[highlighted]:text-accent-foreground data-[disabled]:pointer-events-none data-[disabled]:opacity-50`,
  /** Room on the left for the mark of checkable items. */
  inset: 'pl-8',
  mark: 'absolute left-2 grid size-4 place-items-center text-primary',
  label: 'px-2 py-1 text-xs font-semibold text-muted-foreground',
  separator: '-mx-1 my-1 h-px bg-border',
  openTrigger: 'data-[state=open]:bg-accent data-[state=open]:text-accent-foreground',
  shortcut: 'ml-auto pl-4 text-xs opacity-60',
};
