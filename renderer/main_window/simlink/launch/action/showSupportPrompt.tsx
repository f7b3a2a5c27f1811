/*
 * Shows a toast that asks for a donation some time after a launch. showSupportPrompt checks the
 * setting and the logbook at once, then lets the delay and any open dialog pass before `show`
 * decides whether the toast appears. Donating and refusing for good both store promptDismissed,
 * which stops later calls at the first check.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Button } from '@app/ui/Button';
import { whenNoDialogIsOpen } from '@app/ui/openDialogs';
import { openLink } from '@app/ui/openLink';
import { DonationLogo } from '@app/ui/ServiceLogos';
import { NOTICES } from '@app/ui/Toaster';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { ExternalLink } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/**
 * Compared with the logbook, to which launchFlight adds the new flight before it asks: with 1
 * entry nothing happens, with 2 the prompt is scheduled.
 */
const MIN_LAUNCHES = 2;
const DELAY_MS = 1500;

/** Asks pilots who come back for a donation, unless they never want to be asked again. */
export function showSupportPrompt(): void {
  const isDismissed = useSettingsStore.getState().support.promptDismissed;
  if (isDismissed || useLaunchStore.getState().logbook.length < MIN_LAUNCHES) return;
  const show = () => {
    // What went wrong would lie below. The next launch asks again.
    if (toast.getToasts().some((message) => 'type' in message && message.type === 'error')) return;
    // Sent after the check for error toasts, so a prompt that was held back is not counted as
    // shown.
    trackEvent('support_prompt_shown', {});
    toast.custom((id) => <SupportPrompt onClose={() => toast.dismiss(id)} />, {
      toasterId: NOTICES,
      // One at a time, however often the pilot launches.
      id: 'support-prompt',
      duration: Number.POSITIVE_INFINITY,
      position: 'bottom-center',
    });
  };
  // The wait for dialogs begins after the delay, so one opened during those 1.5 seconds still
  // holds the prompt back.
  setTimeout(() => whenNoDialogIsOpen(show), DELAY_MS);
}

function SupportPrompt({ onClose }: { onClose: () => void }) {
  const { t } = useTranslation();
  const dismissForGood = () =>
    useSettingsStore.getState().updateSupportSettings({ promptDismissed: true });

  // Counts as a final answer whether or not the link opens, since its result is not awaited.
  const donate = () => {
    trackEvent('donate_clicked', { source: 'support_prompt' });
    void openLink(PRODUCT_LINKS.donation);
    dismissForGood();
    onClose();
  };
  // With `false` the setting stays as it is, so the next launch can ask again.
  const dismiss = (forever: boolean) => {
    trackEvent('support_prompt_dismissed', { forever });
    if (forever) dismissForGood();
    onClose();
  };

  return (
    <div className="flex flex-col gap-3 font-normal">
      <div className="flex items-start gap-3">
        <DonationLogo className="mt-0.5 size-5 shrink-0" />
        <div>
          <p className="text-sm font-semibold">{t('supportPrompt.title')}</p>
          <p className="text-sm text-muted-foreground">{t('supportPrompt.description')}</p>
        </div>
      </div>
      <div className="flex flex-wrap items-center">
        <Button size="xs" onClick={donate}>
          {t('supportPrompt.donate')}
          <ExternalLink />
        </Button>
        <Button size="xs" variant="ghost" className="px-1.5" onClick={() => dismiss(false)}>
          {t('supportPrompt.notNow')}
        </Button>
        <Button size="xs" variant="ghost" className="px-1.5" onClick={() => dismiss(true)}>
          {t('supportPrompt.dontShowAgain')}
        </Button>
      </div>
    </div>
  );
}
