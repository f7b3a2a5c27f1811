/*
 * Native table elements with shared compact styling; callers put them together as they would the
 * plain tags.
 */
import type { ComponentProps } from 'react';
import { cn } from './cn';

export function Table({ className, ...props }: ComponentProps<'table'>) {
  return <table className={cn('w-full border-collapse text-sm', className)} {...props} />;
}

/**
 * The header stays in place while rows scroll beneath it, so it needs its own background and a
 * layer above them.
 */
export function TableHeader({ className, ...props }: ComponentProps<'thead'>) {
  return <thead className={cn('sticky top-0 z-1 bg-popover', className)} {...props} />;
}

export function TableBody(props: ComponentProps<'tbody'>) {
  return <tbody {...props} />;
}

/**
 * The highlight asks only whether data-selected is present: "false" would highlight too, so leave
 * it undefined for other rows.
 */
export function TableRow({ className, ...props }: ComponentProps<'tr'>) {
  return (
    <tr
      className={cn('border-b border-border/60 last:border-0 data-[selected]:bg-accent', className)}
      {...props}
    />
  );
}

export function TableHead({ className, ...props }: ComponentProps<'th'>) {
  return (
    <th
      className={cn(
        'h-7 px-2 text-left text-xs font-medium text-muted-foreground first:pl-0 last:pr-0',
        className,
      )}
      {...props}
    />
  );
}

export function TableCell({ className, ...props }: ComponentProps<'td'>) {
  return <td className={cn('h-7 px-2 first:pl-0 last:pr-0', className)} {...props} />;
}
