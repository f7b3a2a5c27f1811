import { useQuery } from '@tanstack/react-query';
import { AnalyticsConsentDialog } from './AnalyticsConsentDialog';
import { SimulationNoticeDialog } from './SimulationNoticeDialog';
import { simulationNoticeQuery } from './simulationNoticeQuery';

/** What the pilot answers once: the simulation notice, then the question about usage data. */
export function FirstRunNotices() {
  const { data: notice } = useQuery(simulationNoticeQuery);
  if (!notice) return null;
  return notice.shouldShow ? <SimulationNoticeDialog /> : <AnalyticsConsentDialog />;
}
