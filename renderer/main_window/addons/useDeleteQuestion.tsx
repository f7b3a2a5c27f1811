import { ConfirmDialog } from '@app/ui/ConfirmDialog';
import { useCallback, useState } from 'react';
import { useTranslation } from 'react-i18next';

export type AskToDelete = (question: string, onConfirm: () => void) => void;

/** Asks before something goes for good. The dialog is to be drawn where the list is. */
export function useDeleteQuestion(action?: string) {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  // It stays as it is while it vanishes.
  const [asked, setAsked] = useState({ question: '', onConfirm: (): void => undefined });
  const ask: AskToDelete = useCallback((question, onConfirm) => {
    setAsked({ question, onConfirm });
    setOpen(true);
  }, []);
  const label = action ?? t('common.delete');
  const dialog = (
    <ConfirmDialog
      isOpen={isOpen}
      title={label}
      hint={asked.question}
      action={label}
      onClose={() => setOpen(false)}
      onConfirm={asked.onConfirm}
    />
  );
  return { ask, dialog };
}
