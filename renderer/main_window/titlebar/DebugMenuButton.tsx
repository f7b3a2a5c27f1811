/*
 * Shows a button in the title bar whose menu ticks the debug panels that are detached. The ticks,
 * the count and the button's colour all come from the panel store's list, and choosing an entry
 * toggles that panel in the same store, so the menu keeps no state of its own. The last entry
 * turns off the debugOverlay setting, which also makes this button disappear.
 */
import { DEBUG_PANELS, useDebugPanelStore } from '@app/debug/useDebugPanelStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuLabel,
  DropdownMenuSeparator,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { Bug } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { noDragRegion } from './dragRegion';

/** Opens and closes the debug overlay's panels while the overlay is on. */
export function DebugMenuButton() {
  const { t } = useTranslation();
  const isShown = useSettingsStore((state) => state.appearance.debugOverlay);
  const setDebugOverlay = useSettingsStore((state) => state.setDebugOverlay);
  // With two panels in this list the button is highlighted and shows 2; with none it shows no
  // number.
  const detached = useDebugPanelStore((state) => state.detached);
  const togglePanel = useDebugPanelStore((state) => state.togglePanel);
  // This stands after all the hooks, since React needs the same hooks to run in the same order at
  // each render.
  if (!isShown) return null;

  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <Button
          variant="ghost"
          size="xs"
          aria-label="Debug panels (Ctrl+Shift+D to toggle)"
          className={cn(noDragRegion, 'ml-auto', detached.length > 0 && 'text-primary')}
        >
          <Bug className="size-3.5" />
          {t('titleBar.debug')}
          {detached.length > 0 && <span>{detached.length}</span>}
        </Button>
      </DropdownMenuTrigger>
      <DropdownMenuContent align="end">
        <DropdownMenuLabel>{t('titleBar.panels')}</DropdownMenuLabel>
        {DEBUG_PANELS.map(({ id, label }) => (
          <DropdownMenuCheckboxItem
            key={id}
            checked={detached.some((panel) => panel.id === id)}
            onCheckedChange={() => togglePanel(id)}
          >
            {label}
          </DropdownMenuCheckboxItem>
        ))}
        <DropdownMenuSeparator />
        <DropdownMenuItem onSelect={() => setDebugOverlay(false)}>
          {t('titleBar.hideDebugMenu')}
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  );
}
