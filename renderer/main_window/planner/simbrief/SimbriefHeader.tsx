/*
 * Draws the dialog's title bar and, once there is a briefing, its age, its AIRAC cycle and a
 * refresh button. Everything comes in as props, and a refresh is handed back to the caller.
 * Without a briefing the actions are left out, as the screen below then offers its own way to
 * fetch.
 */
import { formatRelativeTime } from '@app/time/formatRelativeTime';
import { Button } from '@app/ui/Button';
import { ScreenDialogHeader } from '@app/ui/ScreenDialog';
import { Spinner } from '@app/ui/Spinner';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { RefreshCw } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { formatZulu, parseOfpTime, writeOfpValue } from './ofpValues';
import { SimbriefLogo } from './SimbriefLogo';

interface SimbriefHeaderProps {
  ofp: SimbriefOfp | null;
  isFetching: boolean;
  /**
   * False while no pilot is configured. A briefing can still be shown then, but not refreshed.
   */
  canFetch: boolean;
  onRefresh: () => void;
}

/** Whose service this is, how old the briefing is, and the way to a newer one. */
export function SimbriefHeader({ ofp, isFetching, canFetch, onRefresh }: SimbriefHeaderProps) {
  const { t } = useTranslation();
  return (
    <ScreenDialogHeader
      title={t('simbrief.title')}
      logo={<SimbriefLogo />}
      actions={
        ofp && (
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
        )
      }
    />
  );
}

/**
 * The briefing's params are spread into the props, hence the underscore in the name.
 */
function BriefingAge({ time_generated, airac }: SimbriefOfp['params']) {
  const { t, i18n } = useTranslation();
  // Without a usable time, both the age and the separator after it are left out, and the AIRAC
  // cycle stands alone. The age is worked out at render; no timer here keeps it current.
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
      {t('simbriefDialog.header.airac', { cycle: writeOfpValue(airac) })}
    </p>
  );
}
