/*
 * Turns the last outcome in the editor into one line of text. The kind of a notice decides both
 * its wording and its colour, and a null notice leaves the line empty but in place.
 */
import { cn } from '@app/ui/cn';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import type { ImportError } from './usePerformanceFiles';

/** What the editor has to say about the last thing that the pilot asked of it. */
export type ProfileNotice =
  | { kind: 'formError'; error: 'type' | 'figures' }
  | ({ kind: 'importError' } & ImportError)
  | { kind: 'imported'; file: string }
  | { kind: 'exported'; path: string }
  | { kind: 'exportFailed' };

export function NoticeLine({ notice }: { notice: ProfileNotice | null }) {
  const { t } = useTranslation();
  // Anything but a finished import or export counts as an error, so a new kind of good news has to
  // be added here or it appears in red.
  const isError = notice !== null && notice.kind !== 'imported' && notice.kind !== 'exported';
  return (
    <p
      role="status"
      className={cn(
        'min-h-5 text-sm wrap-anywhere',
        isError ? 'text-destructive' : 'text-muted-foreground',
      )}
    >
      {notice && noticeText(notice, t)}
    </p>
  );
}

/**
 * Has no default case: a new kind without a text of its own makes the compiler object to the
 * missing return.
 */
function noticeText(notice: ProfileNotice, t: TFunction): string {
  switch (notice.kind) {
    case 'formError':
      return t(`profileEditor.errors.${notice.error}`);
    case 'importError':
      return t(`profileEditor.importErrors.${notice.code}`, { field: notice.field ?? '' });
    case 'imported':
      return t('profileEditor.imported', { file: notice.file });
    case 'exported':
      return t('profileEditor.exported', { path: notice.path });
    case 'exportFailed':
      return t('profileEditor.exportFailed');
  }
}
