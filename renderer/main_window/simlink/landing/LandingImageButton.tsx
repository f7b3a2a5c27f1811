/*
 * Offers a measured landing as a picture through one of two buttons: a remote client saves it, the
 * desktop app copies it. Both pass on the report with its translated texts, which are put together
 * only on the click.
 */
import { Button, type ButtonProps } from '@app/ui/Button';
import { showErrorToast } from '@app/ui/showErrorToast';
import type { MeasuredLanding } from '@common/sim/landing';
import { Copy, Download } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { copyLandingCard, saveLandingCard } from './landingCard';
import { landingCardTexts } from './landingTexts';

interface LandingImageButtonProps extends Pick<ButtonProps, 'variant'> {
  report: MeasuredLanding;
  /**
   * The place the button stands in, handed on with the error when copying fails.
   */
  area: 'landing_report' | 'logbook';
}

/** Copies a landing as a picture. Tablets save it: their pages have no clipboard for pictures. */
export function LandingImageButton({ report, area, variant }: LandingImageButtonProps) {
  const { t } = useTranslation();
  const copy = async () => {
    // Success gets a toast as well, since a copy to the clipboard leaves nothing to see on the
    // page.
    if (await copyLandingCard(report, landingCardTexts(t, report))) {
      toast.success(t('logbook.imageCopied'));
    } else showErrorToast(area, { action: 'copy_image' }, t('logbook.imageCopyFailed'));
  };
  return appAPI.isRemoteClient ? (
    <Button
      variant={variant}
      size="xs"
      onClick={() => saveLandingCard(report, landingCardTexts(t, report))}
    >
      <Download />
      {t('logbook.saveImage')}
    </Button>
  ) : (
    <Button variant={variant} size="xs" onClick={() => void copy()}>
      <Copy />
      {t('logbook.copyImage')}
    </Button>
  );
}
