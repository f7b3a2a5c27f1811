/*
 * Shows the debug panels while the setting appearance.debugOverlay is on, and flips that setting
 * on Ctrl+Shift+D or Cmd+Shift+D.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useEffect } from 'react';
import { DebugPanels } from './DebugPanels';

/** The overlay that shows developers the inside of the page. */
export function DebugOverlay() {
  const isShown = useSettingsStore((state) => state.appearance.debugOverlay);
  useEffect(() => {
    const toggle = (event: KeyboardEvent) => {
      // event.code names the physical key, so Shift and the keyboard layout don't change it.
      if (!(event.ctrlKey || event.metaKey) || !event.shiftKey || event.code !== 'KeyD') return;
      event.preventDefault();
      // Read at the key press, because the listener is added only once and a value from the render
      // would go stale.
      const { appearance, setDebugOverlay } = useSettingsStore.getState();
      setDebugOverlay(!appearance.debugOverlay);
    };
    window.addEventListener('keydown', toggle);
    return () => window.removeEventListener('keydown', toggle);
  }, []);
  return isShown && <DebugPanels />;
}
