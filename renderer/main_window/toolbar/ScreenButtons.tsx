/*
 * Draws a row of toolbar buttons and keeps no state of its own: what lights a button and what a
 * press does both come from the app store or the plan builder store. The add-on and logbook
 * buttons only open, so pressing a lit one asks to open again, while the explore button also
 * closes. FlightPlanMenu takes no props and stands between them.
 */
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAppStore } from '@app/stores/useAppStore';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { BookOpen, Compass, Package } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { FlightPlanMenu } from './FlightPlanMenu';
import { ToolbarButton } from './ToolbarButton';

/** The ways to add-ons, flight plans, places to explore and past flights. */
export function ScreenButtons() {
  const { t } = useTranslation();
  const showAddonManager = useAppStore((state) => state.showAddonManager);
  const openAddonManager = useAppStore((state) => state.openAddonManager);
  const logbookOpen = useAppStore((state) => state.logbook.open);
  const openLogbook = useAppStore((state) => state.openLogbook);
  // Null means that nothing is being explored. A press from null opens on 'routes'; a press with a
  // value there puts null back, which also unlights the button.
  const explore = usePlanBuilderStore((state) => state.explore);
  const setExplore = usePlanBuilderStore((state) => state.setExplore);
  const openExplore = usePlanBuilderStore((state) => state.openExplore);

  return (
    <>
      <DesktopOnly>
        <ToolbarButton
          icon={Package}
          label={t('toolbar.addons')}
          tooltip={t('toolbar.tooltips.addons')}
          isActive={showAddonManager}
          onClick={() => openAddonManager()}
        />
      </DesktopOnly>
      <FlightPlanMenu />
      <ToolbarButton
        icon={Compass}
        label={t('explore.title')}
        tooltip={t('toolbar.tooltips.explore')}
        isActive={explore !== null}
        onClick={() => (explore ? setExplore(null) : openExplore('routes'))}
      />
      <ToolbarButton
        icon={BookOpen}
        label={t('toolbar.logbook')}
        tooltip={t('toolbar.tooltips.logbook')}
        isActive={logbookOpen}
        onClick={() => openLogbook()}
      />
    </>
  );
}
