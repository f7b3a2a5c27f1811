import { cn } from '@app/ui/cn';
import { Check } from 'lucide-react';
import type { ReactNode } from 'react';

interface StartRowProps {
  name: string;
  /** A figure at the end of the line. */
  figure: ReactNode;
  /** A second line. */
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
      className={cn('rounded-sm', isSelected ? 'bg-primary/12' : 'hover:bg-accent')}
      {...props}
    >
      <button
        type="button"
        data-row-stop
        aria-pressed={isSelected}
        className="flex min-h-8 w-full flex-col justify-center rounded-sm px-2 py-0.5 text-left"
        onClick={onSelect}
      >
        <span className="flex w-full items-center gap-2">
          <span className={cn('truncate font-medium', isSelected && 'text-primary')}>{name}</span>
          <span className="ml-auto shrink-0 text-xs text-muted-foreground">{figure}</span>
          {isSelected && <Check aria-hidden className="size-4 shrink-0 text-primary" />}
        </span>
        {badges}
      </button>
      {children}
    </li>
  );
}
