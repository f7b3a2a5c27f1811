/*
 * Draws the start pin button with its popover, the launch button and the settings button. The
 * start position in the app store steers the first two: a custom one marks the pin, and any start
 * at all makes launching possible. Launch and settings only set flags in the store. The popover's
 * open state is kept here, because both the pin button and the popover change it.
 */
import { useMapActions } from '@app/map/mapActions';
import { useAppStore } from '@app/stores/useAppStore';
import { useMenuShortcuts } from '@app/titlebar/useAppMenu';
import { MapPin, PlaneTakeoff, Settings } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { ToolbarButton } from '../ToolbarButton';
import { StartPinPopover } from './StartPinPopover';

/** Where the next flight starts, its launch, and the settings. */
export function StartButtons() {
  const { t } = useTranslation();
  // ToolbarButton adds a shortcut to the tooltip in brackets, and leaves the brackets out where
  // there is none.
  const shortcuts = useMenuShortcuts();
  const { placeStartPin } = useMapActions();
  const [isPinOpen, setIsPinOpen] = useState(false);
  // Without a start the launch button stays pressable, and a press explains in a toast that a
  // position is needed.
  const hasStart = useAppStore((state) => state.startPosition !== null);
  const isCustomPin = useAppStore((state) => state.startPosition?.type === 'custom');
  const setShowLaunchDialog = useAppStore((state) => state.setShowLaunchDialog);
  const setShowSettings = useAppStore((state) => state.setShowSettings);

  return (
    <>
      <div className="flex">
        <ToolbarButton
          icon={MapPin}
          label={t('toolbar.pin')}
          tooltip={t('toolbar.tooltips.pin')}
          aria-pressed={isCustomPin}
          className="rounded-r-none pr-1 aria-pressed:bg-transparent aria-pressed:text-success"
          onClick={() => {
            // Called without a point here; the popover's coordinates go to the same action as a
            // point.
            placeStartPin();
            // isCustomPin is still the value from before the press, whatever placeStartPin has
            // changed. Without a custom pin the popover opens; with one it closes.
            setIsPinOpen(!isCustomPin);
          }}
        />
        <StartPinPopover
          isCustomPin={isCustomPin}
          open={isPinOpen}
          onOpenChange={setIsPinOpen}
          onSubmit={(latitude, longitude) => placeStartPin({ latitude, longitude })}
        />
      </div>
      <ToolbarButton
        icon={PlaneTakeoff}
        label={t('toolbar.launch')}
        shortcut={shortcuts.get('launchXPlane')}
        variant={hasStart ? 'default' : 'ghost'}
        onClick={() =>
          hasStart
            ? setShowLaunchDialog(true)
            : toast.info(t('toolbar.tooltips.launchSelectPosition'))
        }
      />
      <ToolbarButton
        iconOnly
        icon={Settings}
        label={t('toolbar.tooltips.settings')}
        shortcut={shortcuts.get('settings')}
        onClick={() => setShowSettings(true)}
      />
    </>
  );
}
