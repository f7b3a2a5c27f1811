/*
 * Draws the form for a problem report, with a message and an optional email address. The draft
 * lives in the settings screen store, so it outlasts this component, and sending takes trimmed
 * copies of it. Success empties the draft; failure leaves it and shows a toast that fits the
 * reason. Both fields are read-only during sending, so that success doesn't wipe out text typed in
 * the meantime.
 */
import { Button } from '@app/ui/Button';
import { Input } from '@app/ui/Input';
import { Label } from '@app/ui/Label';
import { Spinner } from '@app/ui/Spinner';
import { SettingGroup } from '@app/ui/settings/SettingGroup';
import { showErrorToast } from '@app/ui/showErrorToast';
import { Textarea } from '@app/ui/Textarea';
import { useIsMutating, useMutation } from '@tanstack/react-query';
import { Send } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { keepForLater, useSettingsScreenStore } from '../useSettingsScreenStore';
import { sendProblemReport, whyNotSent } from './sendProblemReport';

/**
 * Used both to mark the mutation and to count running ones; if the two differed, a report on its
 * way would go unnoticed.
 */
const MUTATION_KEY = ['problemReport'];

/** What the pilot writes stays until it has arrived. */
export function ProblemReportGroup() {
  const { t } = useTranslation();
  const report = useSettingsScreenStore((state) => state.problemReport);
  // A message of nothing but blanks counts as empty and keeps the button disabled.
  const message = report.message.trim();
  // Stores the whole draft with the change merged in, so typing in one field keeps the other.
  const type = (changes: Partial<typeof report>) =>
    keepForLater({ problemReport: { ...report, ...changes } });

  const { mutate: send } = useMutation({
    mutationKey: MUTATION_KEY,
    mutationFn: () => sendProblemReport(message, report.email.trim()),
    // Callbacks given to `useMutation`, unlike those given to `mutate`, also run after unmounting,
    // so a report that arrives with the settings closed still empties the draft.
    onSuccess() {
      toast.success(t('settings.support.sendSuccess'));
      keepForLater({ problemReport: { message: '', email: '' } });
    },
    onError() {
      const context = { action: 'send_support_report', cause: 'request_failed' } as const;
      // The reason is worked out at this point, from the state of crash reports after the failure,
      // not from the error.
      showErrorToast('support_report', context, t(whyNotSent()));
    },
  });
  // It goes on when the settings are closed, and is still going on when they open again.
  const isSending = useIsMutating({ mutationKey: MUTATION_KEY }) > 0;
  return (
    <SettingGroup
      title={t('settings.support.reportProblem')}
      description={t('settings.support.reportDescription')}
    >
      <Textarea
        className="min-h-25"
        aria-label={t('settings.support.messagePlaceholder')}
        placeholder={t('settings.support.messagePlaceholder')}
        readOnly={isSending}
        value={report.message}
        onChange={({ target }) => type({ message: target.value })}
      />
      <div className="flex items-center gap-2">
        <Label htmlFor="report-email">{t('settings.support.emailLabel')}</Label>
        <Input
          id="report-email"
          type="email"
          size="sm"
          className="flex-1"
          placeholder={t('settings.support.emailPlaceholder')}
          readOnly={isSending}
          value={report.email}
          onChange={({ target }) => type({ email: target.value })}
        />
        <Button size="sm" disabled={message === '' || isSending} onClick={() => send()}>
          {isSending ? <Spinner /> : <Send />}
          {t('settings.support.sendReport')}
        </Button>
      </div>
    </SettingGroup>
  );
}
