import { cn } from '@app/ui/cn';

interface EmptyNoticeProps {
  message: string;
  className?: string;
}

/** Stands where a list has nothing to show. */
export function EmptyNotice({ message, className }: EmptyNoticeProps) {
  return (
    <p
      className={cn(
        'rounded-md border px-4 py-5 text-center text-sm text-balance text-muted-foreground',
        className,
      )}
    >
      {message}
    </p>
  );
}
