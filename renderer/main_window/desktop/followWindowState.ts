/*
 * Carries the state of the window into the page: the focus as an attribute of the root element,
 * the full screen into the app store. The present state is asked for once, changes come through
 * two listeners, and the returned function ends both.
 */
import { useAppStore } from '@app/stores/useAppStore';
import { t } from 'i18next';
import { toast } from 'sonner';

const HINT_MS = 3000;

/** Lets the page show whether its window has the focus, and fills the whole screen. */
export function followWindowState(): () => void {
  const { setWindowFullScreen } = useAppStore.getState();
  const showFocus = (focused: boolean) =>
    document.documentElement.toggleAttribute('data-window-inactive', !focused);

  void appAPI.getWindowState().then(({ focused, fullScreen }) => {
    showFocus(focused);
    setWindowFullScreen(fullScreen);
  });
  const endFocus = appAPI.onWindowFocus(showFocus);
  const endFullScreen = appAPI.onFullScreen((fullScreen) => {
    setWindowFullScreen(fullScreen);
    const keys = appAPI.platform === 'darwin' ? '⌃⌘F' : 'F11';
    if (fullScreen) toast(t('titleBar.fullScreenHint', { keys }), { duration: HINT_MS });
  });
  return () => {
    endFocus();
    endFullScreen();
  };
}
