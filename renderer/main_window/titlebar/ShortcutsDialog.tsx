/*
 * Lists the keyboard shortcuts in a dialog whose open state lives in the app store. The groups
 * come from the application menu, through collectMenuShortcuts, followed by one fixed group for
 * keys inside the program. formatAccelerator turns each accelerator into the labels of the current
 * platform's keys.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { collectMenuShortcuts } from '@app/titlebar/collectMenuShortcuts';
import { formatAccelerator } from '@app/titlebar/formatAccelerator';
import { useAppMenu } from '@app/titlebar/useAppMenu';
import { Kbd } from '@app/ui/Kbd';
import { TitledDialog } from '@app/ui/TitledDialog';
import { useTranslation } from 'react-i18next';

/**
 * These entries describe keys and bind none, so a change here doesn't change what a key does. They
 * are written as menu accelerators so that the same formatter can read them.
 */
const IN_APP_SHORTCUTS = [
  { labelKey: 'shortcuts.inApp.debugPanels', accelerator: 'CmdOrCtrl+Shift+D' },
  { labelKey: 'shortcuts.inApp.closeDialog', accelerator: 'Escape' },
] as const;

/** All keyboard shortcuts. */
export function ShortcutsDialog() {
  const { t } = useTranslation();
  const isOpen = useAppStore((state) => state.showShortcuts);
  const setOpen = useAppStore((state) => state.setShowShortcuts);
  return (
    <TitledDialog
      isOpen={isOpen}
      title={t('shortcuts.title')}
      description={t('shortcuts.description')}
      className="max-h-[calc(100%-3rem)] max-w-2xl"
      onClose={() => setOpen(false)}
    >
      <ShortcutGroups />
    </TitledDialog>
  );
}

function ShortcutGroups() {
  const { t } = useTranslation();
  // Until the query has data, and on a remote client, where it is disabled, the menu counts as
  // empty and just the in-app group is shown.
  const { data: menu = [] } = useAppMenu();
  // Given the shape of a menu group, so that one loop draws both kinds.
  const inApp = {
    group: t('shortcuts.inApp.title'),
    items: IN_APP_SHORTCUTS.map(({ labelKey, accelerator }) => ({
      id: labelKey,
      label: t(labelKey),
      accelerator,
    })),
  };
  return (
    <div data-screen="shortcuts" className="gap-8 sm:columns-2">
      {[...collectMenuShortcuts(menu), inApp].map(({ group, items }) => (
        <section key={group} className="mb-4 break-inside-avoid">
          <h3 className="section-heading mb-1">{group}</h3>
          <dl>
            {items.map(({ id, label, accelerator }) => (
              <div key={id} className="flex min-h-7 items-center justify-between gap-3">
                <dt className="truncate">{label}</dt>
                <dd>
                  <KbdGroup keys={formatAccelerator(accelerator, appAPI.platform)} />
                </dd>
              </div>
            ))}
          </dl>
        </section>
      ))}
    </div>
  );
}

/**
 * The number of labels depends on the platform: CmdOrCtrl+Shift+D comes as the single label ⇧⌘D on
 * macOS, and as Ctrl, Shift and D elsewhere.
 */
function KbdGroup({ keys }: { keys: string[] }) {
  return (
    <span className="flex gap-1">
      {keys.map((key) => (
        <Kbd key={key}>{key}</Kbd>
      ))}
    </span>
  );
}
