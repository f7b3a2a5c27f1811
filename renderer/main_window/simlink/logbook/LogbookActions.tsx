/*
 * Provides the buttons for adding a flight, importing and exporting CSV and clearing the logbook.
 * Each of the last three runs a mutation and turns its outcome into a message where there is one
 * to give. Clearing waits for a confirmation, while adding is left to the caller.
 */
import { Button } from '@app/ui/Button';
import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { showErrorToast } from '@app/ui/showErrorToast';
import { FileDown, FileUp, Plus, Trash2 } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { tellLogbookFailure } from './tellLogbookFailure';
import { useClearFlights, useExportFlightsCsv, useImportFlightsCsv } from './useFlights';

interface LogbookActionsProps {
  /**
   * Disables export and clearing, which need flights to work on; adding and importing stay
   * possible.
   */
  isEmpty: boolean;
  onAdd: () => void;
}

/** What can be done with the whole logbook. */
export function LogbookActions({ isEmpty, onAdd }: LogbookActionsProps) {
  const { t } = useTranslation();
  const [isClearing, setClearing] = useState(false);
  const importCsv = useImportFlightsCsv();
  const exportCsv = useExportFlightsCsv();
  const clear = useClearFlights();

  // Neither tells anything when the pilot closes the file dialog.
  const importFlights = () =>
    importCsv.mutateAsync().then(
      (counts) => {
        // No counts means that no file was chosen, so no message appears.
        if (!counts) return;
        // The count is what i18next picks the plural form by; the other numbers fill in the text.
        const summary = t('logbook.imported', { count: counts.imported, ...counts });
        // A file whose flights were all skipped, say 0 imported and 12 skipped, still counts as a
        // success. Only when both are 0 was nothing usable found, and the summary then explains
        // the error.
        if (counts.imported + counts.skipped > 0) {
          toast.success(summary);
          return;
        }
        const title = t('logbook.importFailed');
        showErrorToast('logbook', { action: 'import_logbook' }, title, { description: summary });
      },
      tellLogbookFailure('import_logbook', t('logbook.importFailed')),
    );
  // The failure handler is the second argument of then, so it answers to a rejected export and not
  // to an error thrown while the success is shown.
  const exportFlights = () =>
    exportCsv
      .mutateAsync()
      .then(
        (file) => file && toast.success(t('logbook.exported', { count: file.count })),
        tellLogbookFailure('export_logbook', t('logbook.exportFailed')),
      );
  // Runs after the confirmation; a rejection ends in a message here, as the caller ignores the
  // promise.
  const clearFlights = () =>
    clear.mutateAsync().catch(tellLogbookFailure('save_logbook_entry', t('logbook.clearFailed')));

  return (
    <>
      <DesktopOnly>
        <Button variant="ghost" size="xs" onClick={onAdd}>
          <Plus />
          {t('logbook.addFlight')}
        </Button>
      </DesktopOnly>
      <DesktopOnly>
        <Button
          variant="ghost"
          size="xs"
          disabled={importCsv.isPending}
          onClick={() => void importFlights()}
        >
          <FileUp />
          {t('logbook.importCsv')}
        </Button>
      </DesktopOnly>
      <DesktopOnly>
        <Button
          variant="ghost"
          size="xs"
          disabled={isEmpty || exportCsv.isPending}
          onClick={() => void exportFlights()}
        >
          <FileDown />
          {t('logbook.exportCsv')}
        </Button>
      </DesktopOnly>
      <DesktopOnly>
        <Button variant="ghost" size="xs" disabled={isEmpty} onClick={() => setClearing(true)}>
          <Trash2 />
          {t('logbook.clearAll')}
        </Button>
      </DesktopOnly>
      <ConfirmDialog
        isOpen={isClearing}
        title={t('logbook.confirmClearAll')}
        hint={t('logbook.confirmClearAllHint')}
        onClose={() => setClearing(false)}
        onConfirm={() => void clearFlights()}
      />
    </>
  );
}
