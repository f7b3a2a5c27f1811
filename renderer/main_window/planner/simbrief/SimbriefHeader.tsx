import { formatRelativeTime } from '@app/time/formatRelativeTime';
import { Button } from '@app/ui/Button';
import { DialogClose, DialogDescription, DialogTitle } from '@app/ui/Dialog';
import { IconButton } from '@app/ui/IconButton';
import { Spinner } from '@app/ui/Spinner';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { RefreshCw, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { formatZulu, parseOfpTime } from './ofpValues';
import { SimbriefLogo } from './SimbriefLogo';

interface SimbriefHeaderProps {
  ofp: SimbriefOfp | null;
  isFetching: boolean;
  canFetch: boolean;
  onRefresh: () => void;
}

/** Whose service this is, how old the briefing is, and the way to a newer one. */
export function SimbriefHeader({ ofp, isFetching, canFetch, onRefresh }: SimbriefHeaderProps) {
  const { t } = useTranslation();
  return (
    <header className="flex h-11 shrink-0 items-center gap-3 border-b pr-1.5 pl-4">
      <SimbriefLogo />
      <DialogTitle className="truncate text-base">{t('simbrief.title')}</DialogTitle>
      <DialogDescription className="sr-only">{t('simbrief.description')}</DialogDescription>
      <div className="ml-auto flex shrink-0 items-center gap-2">
        {ofp && (
          <>
            <BriefingAge {...ofp.params} />
            <Button
              variant="outline"
              size="xs"
              disabled={isFetching || !canFetch}
              onClick={onRefresh}
            >
              {isFetching ? <Spinner /> : <RefreshCw />}
              {t('simbrief.refetch')}
            </Button>
          </>
        )}
        <DialogClose asChild>
          <IconButton label={t('common.close')}>
            <X />
          </IconButton>
        </DialogClose>
      </div>
    </header>
  );
}

function BriefingAge({ time_generated, airac = '' }: SimbriefOfp['params']) {
  const { t, i18n } = useTranslation();
  const generated = parseOfpTime(time_generated);
  return (
    <p className="flex items-center gap-2 text-xs text-muted-foreground">
      {generated && (
        <>
          <span className="max-md:hidden">
            {t('simbriefDialog.header.generated', {
              time: formatZulu(generated),
              ago: formatRelativeTime(generated, i18n.language),
            })}
          </span>
          <span aria-hidden className="max-md:hidden">
            |
          </span>
        </>
      )}
      {t('simbriefDialog.header.airac', { cycle: airac })}
    </p>
  );
}
