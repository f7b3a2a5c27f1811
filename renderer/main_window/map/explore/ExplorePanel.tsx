import { EmptyState } from '@app/ui/EmptyState';
import { Panel, PanelHeader } from '@app/ui/Panel';
import type { AircraftClass } from '@common/settings/aircraftClasses';
import { useTranslation } from 'react-i18next';
import { EXPLORE_TAB_ICONS, type ExploreTab } from './exploreTabs';

interface ExplorePanelProps {
  tab: ExploreTab;
  aircraftClass: AircraftClass;
  /** It stands beside the planner, and the map keeps clear of it. */
  docked: boolean;
  /** A random destination became the plan's arrival. */
  onRandomArrival: (icao: string) => void;
  onClose: () => void;
  className?: string;
}

/** Where to fly: its tabs are still to come. */
export function ExplorePanel({ tab, docked, onClose, className }: ExplorePanelProps) {
  const { t } = useTranslation();
  const title = t(`explore.tabs.${tab}`);
  return (
    <Panel
      aria-label={title}
      className={className}
      {...(docked && { 'data-map-dock': 'left', 'data-map-profile-inset': '' })}
    >
      <PanelHeader title={title} onClose={onClose} />
      <EmptyState
        className="flex-1"
        icon={EXPLORE_TAB_ICONS[tab]}
        title={t('common.upcomingScreen')}
      />
    </Panel>
  );
}
