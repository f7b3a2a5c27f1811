/*
 * Shows a pack's category as a coloured badge, with an outline and a tooltip if the pilot set it.
 */
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import type { SceneryPriority } from '@common/addons/sceneryPack';
import { useTranslation } from 'react-i18next';
import { PRIORITY_BADGES } from './sceneryCategories';

interface PriorityBadgeProps {
  priority: SceneryPriority;
  /** The pilot gave the pack its category. */
  isByPilot: boolean;
}

export function PriorityBadge({ priority, isByPilot }: PriorityBadgeProps) {
  const { t } = useTranslation();
  // An entry's text has either a translation `key` or a fixed `name`, which is shown the same in
  // every language.
  const { text, tone } = PRIORITY_BADGES[priority];
  return (
    <Badge
      variant={tone}
      title={isByPilot ? t('addonManager.scenery.category.byYou') : undefined}
      className={cn(
        'w-22 justify-center px-0 text-2xs',
        isByPilot && 'outline-1 outline-offset-1 outline-primary',
      )}
    >
      {'key' in text ? t(text.key) : text.name}
    </Badge>
  );
}
