import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useEffect, useEffectEvent } from 'react';
import { useSimbriefImport } from './simbriefQuery';

export interface LatestBriefing {
  ofp: SimbriefOfp | null;
  isConfigured: boolean;
  isFetching: boolean;
  error: Error | null;
  fetchLatest: () => void;
}

/** The briefing that the dialog shows, and the way to a newer one. */
export function useLatestBriefing(): LatestBriefing {
  const isOpen = useFlightPlanStore((state) => state.simbriefDialogOpen);
  const mustFetch = useFlightPlanStore((state) => state.simbriefAutoFetch);
  const clearAutoFetch = useFlightPlanStore((state) => state.clearSimbriefAutoFetch);
  const ofp = useFlightPlanStore((state) => state.simbriefBriefing ?? state.simbriefData);
  const showBriefing = useFlightPlanStore((state) => state.showSimbriefBriefing);
  const override = useFlightPlanStore((state) => state.simbriefPilotIdOverride);
  const ownId = useSettingsStore((state) => state.simbrief.pilotId);
  const pilotId = override ?? ownId;

  const { mutate, variables: askedFor, isPending, error } = useSimbriefImport();
  const fetchLatest = () => {
    // The briefing that is shown stays until there is a newer one.
    if (pilotId) mutate(pilotId, { onSuccess: showBriefing });
  };

  const fetchAsAsked = useEffectEvent(() => {
    clearAutoFetch();
    fetchLatest();
  });
  useEffect(() => {
    if (isOpen && mustFetch) fetchAsAsked();
  }, [isOpen, mustFetch]);

  return {
    ofp,
    isConfigured: pilotId !== '',
    isFetching: isPending,
    // What went wrong for a link's pilot says nothing of the next.
    error: askedFor === pilotId ? error : null,
    fetchLatest,
  };
}
