/*
 * Lists the liveries of one aircraft and lets them be deleted after a question. The dialog exists
 * while an aircraft is given, and the list inside it loads by that aircraft's folder. A deletion
 * runs from the card's button through the question to the mutation, whose failure goes to
 * tellFailure.
 */
import { tellFailure } from '@app/addons/tellFailure';
import { useDeleteQuestion } from '@app/addons/useDeleteQuestion';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { ScrollArea } from '@app/ui/ScrollArea';
import { TitledDialog } from '@app/ui/TitledDialog';
import type { InstalledLivery } from '@common/addons/installedAddons';
import { Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AddonIcon } from './AddonIcon';
import { AddonListState } from './AddonListState';
import { useDeleteLivery, useLiveryList } from './installedQueries';

interface LiveriesDialogProps {
  /** Null while the dialog is closed. */
  aircraft: { folderName: string; displayName: string } | null;
  /**
   * The owner has to answer by setting aircraft to null, as the dialog holds no open state itself.
   */
  onClose: () => void;
}

export function LiveriesDialog({ aircraft, onClose }: LiveriesDialogProps) {
  const { t } = useTranslation();
  // Stands after the hook, since React needs the same hooks on every render. The list is not
  // mounted while closed, so no liveries are requested for an aircraft nobody opened.
  if (!aircraft) return null;
  return (
    <TitledDialog
      isOpen
      title={t('addonManager.liveryDialog.title')}
      description={aircraft.displayName}
      onClose={onClose}
    >
      <LiveryList aircraftFolder={aircraft.folderName} />
    </TitledDialog>
  );
}

/**
 * A component of its own so that its query and mutation hooks run with a real folder name, never
 * with null.
 */
function LiveryList({ aircraftFolder }: { aircraftFolder: string }) {
  const { t } = useTranslation();
  const list = useLiveryList(aircraftFolder);
  const { data: liveries = [] } = list;
  // One mutation serves the whole list, so while a livery is being deleted the buttons of all the
  // others are disabled too.
  const { mutateAsync: deleteLivery, isPending: isBusy } = useDeleteLivery();
  const { ask, dialog } = useDeleteQuestion();
  // Needs both folder names, because a livery's folder is given relative to its aircraft.
  const remove = (liveryFolder: string) => {
    const question = t('addonManager.liveryDialog.confirmDelete', { name: liveryFolder });
    // The deletion is passed as a function and does not start here; it is up to the question to
    // call it.
    ask(
      question,
      () => void tellFailure('livery_delete', deleteLivery({ aircraftFolder, liveryFolder })),
    );
  };
  return (
    <AddonListState
      list={list}
      isEmpty={liveries.length === 0}
      failedText={t('addonManager.liveryDialog.loadFailed')}
      emptyText={t('addonManager.liveryDialog.notFound')}
    >
      <ScrollArea className="-mx-2 max-h-100">
        <ul>
          {liveries.map((livery) => (
            <LiveryCard key={livery.folderName} livery={livery} isBusy={isBusy} onDelete={remove} />
          ))}
        </ul>
      </ScrollArea>
      {dialog}
    </AddonListState>
  );
}

interface LiveryCardProps {
  livery: InstalledLivery;
  /**
   * Holds for the whole list, not for this livery alone.
   */
  isBusy: boolean;
  /**
   * Gets the folder name, which identifies the livery; the display name is for reading.
   */
  onDelete: (folderName: string) => void;
}

function LiveryCard({ livery, isBusy, onDelete }: LiveryCardProps) {
  const { t } = useTranslation();
  const { folderName, displayName, iconPath } = livery;
  return (
    <li className="flex h-10 items-center gap-3 rounded-md px-2 hover:bg-accent/50">
      <AddonIcon path={iconPath} className="size-8 shrink-0 rounded-sm bg-muted/60" />
      <span title={displayName} className="min-w-0 flex-1 truncate">
        {displayName}
      </span>
      <IconButton
        size="icon-xs"
        label={t('common.delete')}
        className="hover:text-destructive"
        disabled={isBusy}
        onClick={onFirstClick(() => onDelete(folderName))}
      >
        <Trash2 />
      </IconButton>
    </li>
  );
}
