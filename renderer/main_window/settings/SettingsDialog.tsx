import { useAppStore } from '@app/stores/useAppStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { useLoadedScreen } from '@app/ui/useLoadedScreen';
import { useLayoutEffect } from 'react';
import { keepForLater } from './useSettingsScreenStore';

const loadSettingsScreen = () => import('./SettingsScreen');

/** Every preference, a tab for each subject. */
export function SettingsDialog() {
  const isOpen = useAppStore((state) => state.showSettings);
  const SettingsScreen = useLoadedScreen(isOpen, loadSettingsScreen);
  const setOpen = useAppStore((state) => state.setShowSettings);
  useRequestedTab();
  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={() => setOpen(false)}
      feature="settings"
      className="h-[85%] w-[min(56rem,100%-2rem)] flex-row"
      // There it leaves the field, and not the settings.
      onEscapeKeyDown={(event) => {
        if (event.target instanceof HTMLElement && event.target.dataset.ownEscape !== undefined) {
          event.preventDefault();
        }
      }}
    >
      {SettingsScreen && <SettingsScreen />}
    </ScreenDialog>
  );
}

/** Menus, links and other screens ask for a tab, be the settings open or not. */
function useRequestedTab(): void {
  const requested = useAppStore((state) => state.pendingSettingsTab);
  const clear = useAppStore((state) => state.clearPendingSettingsTab);
  useLayoutEffect(() => {
    if (!requested) return;
    keepForLater({ tab: requested });
    clear();
  }, [requested, clear]);
}
