/*
 * Draws one toggle for each explore tab. The store holds a single tab or null, so at most one is
 * pressed.
 */
import { IconButton } from '@app/ui/IconButton';
import { useTranslation } from 'react-i18next';
import { EXPLORE_TAB_ICONS, EXPLORE_TABS } from '../explore/exploreTabs';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Ways to find a flight. Pressing the open one closes it. */
export function ExploreTabs() {
  const { t } = useTranslation();
  // BuilderDock reads the same value to show the panel, so nothing has to be passed between the
  // two.
  const explore = usePlanBuilderStore((state) => state.explore);
  const setExplore = usePlanBuilderStore((state) => state.setExplore);
  return (
    <fieldset aria-label={t('explore.title')} className="flex shrink-0">
      {EXPLORE_TABS.map((tab) => {
        // Needs a capital letter, as JSX takes a lower-case name for an HTML element.
        const Icon = EXPLORE_TAB_ICONS[tab];
        return (
          <IconButton
            key={tab}
            size="icon-xs"
            label={t(`explore.tabs.${tab}`)}
            aria-pressed={explore === tab}
            onClick={() => setExplore(explore === tab ? null : tab)}
          >
            <Icon />
          </IconButton>
        );
      })}
    </fieldset>
  );
}
