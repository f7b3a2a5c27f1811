/*
 * Joins the store's open flag, the latest briefing and a screen loaded on demand. The briefing
 * hook runs here rather than in the screen, so it is at work even while the dialog is closed.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { ScreenDialog } from '@app/ui/ScreenDialog';
import { useLoadedScreen } from '@app/ui/useLoadedScreen';
import { useTranslation } from 'react-i18next';
import { useLatestBriefing } from './useLatestBriefing';

/**
 * Defined outside the component, so the hook gets the same function at each render.
 */
const loadSimbriefScreen = () => import('./SimbriefScreen');

/** The pilot's latest SimBrief briefing. */
export function SimbriefDialog() {
  const { t } = useTranslation();
  const isOpen = useFlightPlanStore((state) => state.simbriefDialogOpen);
  const SimbriefScreen = useLoadedScreen(isOpen, loadSimbriefScreen);
  const close = useFlightPlanStore((state) => state.closeSimbriefDialog);
  const latest = useLatestBriefing();

  // Until the screen has loaded, the dialog has its frame but no content.
  return (
    <ScreenDialog
      isOpen={isOpen}
      onClose={close}
      feature="simbrief"
      description={t('simbrief.description')}
      className="h-[min(56rem,100%-4rem)] w-[min(72rem,100%-2rem)]"
    >
      {SimbriefScreen && <SimbriefScreen {...latest} />}
    </ScreenDialog>
  );
}
