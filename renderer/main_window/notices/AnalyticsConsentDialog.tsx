/*
 * Shows what is collected and what is not, and hands the answer to the consent mutation. The
 * dialog is open while the loaded status asks for a prompt and it hasn't been finished since it
 * was mounted. Both answer buttons record a choice and finish it; closing it in another way
 * finishes it and records nothing.
 */
import { useAnalyticsConsent, useSetAnalyticsConsent } from '@app/analytics/useAnalyticsConsent';
import { Button } from '@app/ui/Button';
import { Dialog, DialogContent, DialogDescription, DialogTitle } from '@app/ui/Dialog';
import { openLink } from '@app/ui/openLink';
import { Separator } from '@app/ui/Separator';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import { ChartNoAxesColumn, Check, type LucideIcon, X } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

/** Asks whether usage data may be shared. Closed unanswered, it asks again at the next start. */
export function AnalyticsConsentDialog() {
  const { t } = useTranslation();
  // Undefined until the status has loaded; the strict comparison with true below keeps the dialog
  // closed until then.
  const { data: status } = useAnalyticsConsent();
  const { mutate: setConsent } = useSetAnalyticsConsent();
  // Kept in this component only, so closing without an answer leaves the stored consent untouched,
  // and a later mount can ask again.
  const [isDone, setIsDone] = useState(false);
  // Closes without waiting for the mutation, so the dialog goes away at once even if storing the
  // answer is slow or fails.
  const answer = (isGranted: boolean) => {
    setConsent(isGranted);
    setIsDone(true);
  };

  return (
    <Dialog open={status?.shouldPrompt === true && !isDone} onOpenChange={() => setIsDone(true)}>
      <DialogContent className="max-w-md">
        <ChartNoAxesColumn aria-hidden className="size-6 text-primary" />
        <div className="flex flex-col gap-1">
          <DialogTitle>{t('analytics.consent.title')}</DialogTitle>
          <DialogDescription className="text-pretty">
            {t('analytics.consent.description')}
          </DialogDescription>
        </div>
        <Separator />
        <Entry icon={Check} title={t('analytics.consent.collectedTitle')}>
          {t('analytics.consent.collected')}
        </Entry>
        <Entry icon={X} title={t('analytics.consent.notCollectedTitle')}>
          {t('analytics.consent.notCollected')}
        </Entry>
        <Button
          variant="link"
          size="xs"
          className="w-fit px-0"
          onClick={() => void openLink(PRODUCT_LINKS.privacy)}
        >
          {t('analytics.consent.privacyLink')}
        </Button>
        <div className="flex gap-2 *:flex-1">
          <Button variant="outline" onClick={() => answer(false)}>
            {t('analytics.consent.decline')}
          </Button>
          <Button onClick={() => answer(true)}>{t('analytics.consent.accept')}</Button>
        </div>
      </DialogContent>
    </Dialog>
  );
}

/**
 * The icon is hidden from screen readers, so the title has to say by itself whether its data is
 * collected or not.
 */
function Entry({
  icon: Icon,
  title,
  children,
}: {
  icon: LucideIcon;
  title: string;
  children: string;
}) {
  return (
    <div className="flex gap-2">
      <Icon aria-hidden className="mt-0.5 size-4 shrink-0 text-muted-foreground" />
      <div>
        <h3 className="font-medium">{title}</h3>
        <p className="text-pretty text-muted-foreground">{children}</p>
      </div>
    </div>
  );
}
