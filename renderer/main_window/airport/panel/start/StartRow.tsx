import { cn } from '@app/ui/cn';
import { onFirstClick } from '@app/ui/onFirstClick';
import type { ReactNode } from 'react';

interface StartRowProps {
  name: string;
  /** A figure at the end of the line. */
  figure: ReactNode;
  badges?: ReactNode;
  isSelected: boolean;
  onSelect: () => void;
  /** Stands under the row, but is no part of its button. */
  children?: ReactNode;
  'data-testid'?: string;
}

/** One place of a list; the selected one is where the next flight starts. */
export function StartRow({
  name,
  figure,
  badges,
  isSelected,
  onSelect,
  children,
  ...props
}: StartRowProps) {
  return (
    <li
      data-selected={isSelected}
      className={cn('scroll-mt-25 rounded-sm', isSelected ? 'bg-primary/12' : 'hover:bg-accent')}
      {...props}
    >
      <button
        type="button"
        data-row-stop
        tabIndex={-1}
        aria-pressed={isSelected}
        className="flex h-8 w-full items-center gap-2 rounded-sm pr-1 pl-2 text-left select-none"
        onClick={onFirstClick(onSelect)}
      >
        <span
          title={name}
          className={cn('mr-auto truncate font-medium', isSelected && 'text-primary')}
        >
          {name}
        </span>
        {badges}
        <span className="min-w-10 shrink-0 text-right text-xs text-muted-foreground">{figure}</span>
      </button>
      {children}
    </li>
  );
}
