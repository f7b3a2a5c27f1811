import { cn } from '@app/ui/cn';

interface PathDisplayProps {
  path: string;
  className?: string;
}

/** A file or folder on one line; the whole path shows on hover. */
export function PathDisplay({ path, className }: PathDisplayProps) {
  return (
    <p
      title={path}
      className={cn('truncate rounded-md bg-muted px-2 py-1 font-mono text-xs', className)}
    >
      {path}
    </p>
  );
}
