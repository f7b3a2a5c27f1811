/*
 * Turns the update status into one line of text with an icon and at most one button. The choice of
 * text, tone and action is made by updateNews; this component only maps the tone to a look through
 * TONES and the action to a button. Installing goes to appAPI, a download opens the status url,
 * and checking is left to the caller through onCheck.
 */
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { openLink } from '@app/ui/openLink';
import { SettingRow } from '@app/ui/settings/SettingRow';
import type { UpdateStatus } from '@common/app/updates';
import { CircleCheck, Download, LoaderCircle, RefreshCw, TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { updateNews } from './updateNews';

/**
 * Has an entry for each tone that updateNews can return, so a new tone needs one here. The busy
 * class aims at the svg inside, which makes the icon spin and leaves the text still.
 */
const TONES = {
  busy: { icon: LoaderCircle, className: '[&_svg]:animate-spin' },
  good: { icon: CircleCheck, className: 'text-success' },
  news: { icon: Download, className: 'text-info' },
  bad: { icon: TriangleAlert, className: 'text-warning' },
};

interface UpdateStatusBlockProps {
  version: string;
  status: UpdateStatus;
  isChecking: boolean;
  onCheck: () => void;
}

/** How the program stands to its newest version, and the one thing to do about it. */
export function UpdateStatusBlock({
  version,
  status,
  isChecking,
  onCheck,
}: UpdateStatusBlockProps) {
  const { t } = useTranslation();
  // The text is null when no latest version is known. The status line is then left out, but the
  // check button still shows.
  const { text, tone, action } = updateNews(version, status, isChecking, t);
  // Renamed with a capital because JSX takes a lowercase tag for an HTML element.
  const { icon: Icon, className } = TONES[tone];
  // A running check comes with the action 'check', so the button stays in place, disabled and
  // spinning, instead of vanishing and coming back.
  const isBusy = tone === 'busy';
  return (
    <SettingRow
      title={
        text && (
          <span role="status" className={cn('flex items-center gap-2', className)}>
            <Icon aria-hidden className="size-4 shrink-0" />
            {text}
          </span>
        )
      }
    >
      {action === 'install' && (
        <DesktopOnly>
          <Button size="sm" onClick={() => void appAPI.installUpdate()}>
            {t('settings.about.restartToUpdate')}
          </Button>
        </DesktopOnly>
      )}
      {action === 'download' && (
        <Button size="sm" onClick={() => void openLink(status.url)}>
          {t('update.available.download')}
        </Button>
      )}
      {(action === 'check' || action === 'retry') && (
        <Button variant="outline" size="sm" disabled={isBusy} onClick={onCheck}>
          <RefreshCw className={cn(isBusy && 'animate-spin')} />
          {t(action === 'retry' ? 'settings.about.tryAgain' : 'settings.about.checkForUpdates')}
        </Button>
      )}
    </SettingRow>
  );
}
