import { UpcomingScreen } from '@app/screen/UpcomingScreen';
import type { AirportSummary } from '@common/airports/airport';
import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { useDelayedResolution } from './useDelayedResolution';
import { usePlanBuilderStore } from './usePlanBuilderStore';

interface FlightPlanBuilderProps {
  airports: AirportSummary[];
  /** Draws itself as a narrow rail, to leave room for the other panel. */
  foldForSpace: boolean;
  inlineExplore: boolean;
  onActivate: () => void;
}

/** The flight planner. It keeps its route resolved without being seen. */
export function FlightPlanBuilder(_props: FlightPlanBuilderProps) {
  const { t } = useTranslation();
  const isFullyOpen = usePlanBuilderStore((state) => state.isOpen && state.panel === 'full');
  const isExploring = usePlanBuilderStore((state) => state.explore !== null);
  const hasShownFile = usePlanBuilderStore(
    ({ panel, status }) => panel === 'half' && (status === 'ready' || status === 'error'),
  );
  const close = usePlanBuilderStore((state) => state.close);
  useDelayedResolution();

  // Nothing else would end a builder that opened unseen, to put a file's plan on the map.
  useEffect(() => {
    if (hasShownFile) close();
  }, [hasShownFile, close]);

  return (
    <UpcomingScreen
      title={t(isExploring ? 'explore.title' : 'toolbar.planFlight')}
      open={isFullyOpen}
      onClose={close}
    />
  );
}
