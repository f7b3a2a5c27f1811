import { Alert, AlertDescription } from '@app/ui/Alert';
import { EmptyState } from '@app/ui/EmptyState';
import { Spinner } from '@app/ui/Spinner';
import { PackageOpen, TriangleAlert } from 'lucide-react';
import type { ReactNode } from 'react';

interface AddonListStateProps {
  list: { isPending: boolean; error: Error | null };
  isEmpty: boolean;
  loadingText?: string;
  /** For a failure that says nothing of itself. */
  failedText: string;
  emptyText: string;
  children: ReactNode;
}

/** What stands in place of a list while it is read, when that failed, and when nothing is in it. */
export function AddonListState({
  list: { isPending, error },
  isEmpty,
  loadingText,
  failedText,
  emptyText,
  children,
}: AddonListStateProps) {
  if (isPending) {
    return (
      <div className="m-auto flex items-center gap-2 py-8 text-muted-foreground">
        <Spinner />
        {loadingText}
      </div>
    );
  }
  if (error) {
    return (
      <Alert variant="destructive" className="m-3">
        <TriangleAlert />
        <AlertDescription>{error.message || failedText}</AlertDescription>
      </Alert>
    );
  }
  return isEmpty ? (
    <EmptyState icon={PackageOpen} className="m-auto" title={emptyText} />
  ) : (
    children
  );
}
