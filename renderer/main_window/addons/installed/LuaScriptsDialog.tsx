/*
 * Shows the Lua scripts in a dialog where they can be switched on and off or deleted. The outer
 * component supplies the frame, and the list inside it owns the query, both mutations and the
 * delete question. Toggling starts at once, whereas deleting goes through the question first;
 * failures of both go to tellFailure. A script's ending is not part of its display name but is
 * added from its state, so a disabled 'radar' is shown as 'radar.xfml'.
 */
import { luaScriptExtension } from '@app/addons/addonLabels';
import { tellFailure } from '@app/addons/tellFailure';
import { useDeleteQuestion } from '@app/addons/useDeleteQuestion';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { onFirstClick } from '@app/ui/onFirstClick';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Switch } from '@app/ui/Switch';
import { TitledDialog } from '@app/ui/TitledDialog';
import { Trash2 } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { AddonListState } from './AddonListState';
import { useDeleteLuaScript, useLuaScriptList, useToggleLuaScript } from './installedQueries';

interface LuaScriptsDialogProps {
  /**
   * Handed straight to the dialog, which stays in the tree when closed, unlike one that returns
   * null.
   */
  isOpen: boolean;
  onClose: () => void;
}

/** The scripts that FlyWithLua runs. */
export function LuaScriptsDialog({ isOpen, onClose }: LuaScriptsDialogProps) {
  const { t } = useTranslation();
  return (
    <TitledDialog
      isOpen={isOpen}
      title={t('addonManager.scriptsDialog.title')}
      description={t('addonManager.scriptsDialog.subtitle')}
      onClose={onClose}
    >
      <ScriptList />
    </TitledDialog>
  );
}

function ScriptList() {
  const { t } = useTranslation();
  const list = useLuaScriptList();
  // An empty list stands in until data arrives. AddonListState checks for loading and failure
  // before emptiness, so this does not show the "not found" text too early.
  const { data: scripts = [] } = list;
  // Is given the file name alone and no wanted state, so two quick calls could undo each other;
  // disabling the switches while it runs keeps that from happening by click.
  const { mutateAsync: toggleScript, isPending: isToggling } = useToggleLuaScript();
  const { mutateAsync: deleteScript, isPending: isDeleting } = useDeleteLuaScript();
  // Either change blocks the controls of every script, so a script cannot be deleted while a
  // toggle is still running.
  const isBusy = isToggling || isDeleting;
  const { ask, dialog } = useDeleteQuestion();
  // Asks with the file name, not the display name, so the question names the very file that will
  // be deleted.
  const remove = (fileName: string) => {
    const question = t('addonManager.scriptsDialog.confirmDelete', { name: fileName });
    // The promise is deliberately not awaited: nothing here depends on its end, as isDeleting
    // already reports the progress and tellFailure receives a failure under the name
    // 'script_delete'.
    ask(question, () => void tellFailure('script_delete', deleteScript(fileName)));
  };
  return (
    <AddonListState
      list={list}
      isEmpty={scripts.length === 0}
      failedText={t('addonManager.scriptsDialog.loadFailed')}
      emptyText={t('addonManager.scriptsDialog.notFound')}
    >
      <ScrollArea className="-mx-2 max-h-100">
        <ul>
          {scripts.map(({ fileName, displayName, enabled }) => (
            <li
              key={fileName}
              className="flex h-9 items-center gap-2 rounded-md px-2 hover:bg-accent/50"
            >
              <Switch
                aria-label={displayName}
                className="-ml-1 scale-80"
                checked={enabled}
                disabled={isBusy}
                onCheckedChange={() => void tellFailure('script_toggle', toggleScript(fileName))}
              />
              <span
                title={displayName}
                className={cn(
                  'identifier min-w-0 flex-1 truncate',
                  !enabled && 'text-muted-foreground',
                )}
              >
                {displayName}
                <span className="text-muted-foreground">{luaScriptExtension(enabled)}</span>
              </span>
              <IconButton
                size="icon-xs"
                label={t('common.delete')}
                className="hover:text-destructive"
                disabled={isBusy}
                onClick={onFirstClick(() => remove(fileName))}
              >
                <Trash2 />
              </IconButton>
            </li>
          ))}
        </ul>
      </ScrollArea>
      {dialog}
    </AddonListState>
  );
}
