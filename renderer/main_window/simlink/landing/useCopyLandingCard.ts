/*
 * Gives a component a function that copies a landing's picture and then shows one toast, for
 * success or for failure. The area is used only when the failure is told.
 */
import { showErrorToast } from '@app/ui/showErrorToast';
import type { MeasuredLanding } from '@common/sim/landing';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { copyLandingCard } from './landingCard';
import { landingCardTexts } from './landingTexts';

/** Copies a landing as a picture, and tells the pilot how that went. */
export function useCopyLandingCard(area: 'landing_report' | 'logbook') {
  const { t } = useTranslation();
  return async (report: MeasuredLanding): Promise<void> => {
    // copyLandingCard answers false instead of throwing, so a failed drawing and a failed
    // clipboard both end in the error toast.
    if (await copyLandingCard(report, landingCardTexts(t, report))) {
      toast.success(t('logbook.imageCopied'));
    } else showErrorToast(area, { action: 'copy_image' }, t('logbook.imageCopyFailed'));
  };
}
