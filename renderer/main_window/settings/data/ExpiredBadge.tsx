/*
 * Renders a warning badge with the given date in its tooltip. The date is shown as it is passed,
 * so the caller formats it and decides whether the badge appears.
 */
import { Badge } from '@app/ui/Badge';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { useTranslation } from 'react-i18next';

/** Marks data whose AIRAC cycle has ended. */
export function ExpiredBadge({ date }: { date: string }) {
  const { t } = useTranslation();
  return (
    <Tooltip>
      <TooltipTrigger>
        <Badge variant="warning">{t('settings.navigation.airacExpired')}</Badge>
      </TooltipTrigger>
      <TooltipContent>{t('settings.navigation.airacExpiredTooltip', { date })}</TooltipContent>
    </Tooltip>
  );
}
