/*
 * Draws a tab's icon, translated title and description above a separator. Icon and title are
 * looked up by the tab's id, while the description is shown just as the caller passes it.
 */
import { cn } from '@app/ui/cn';
import { Separator } from '@app/ui/Separator';
import type { SettingsTabId } from '@common/settings/settingsTabs';
import { useTranslation } from 'react-i18next';
import { findSettingsTab } from './settingsTabs';

interface SettingsTabHeaderProps {
  tab: SettingsTabId;
  description: string;
  className?: string;
}

/** The head of every tab of the settings. It stays in sight while the tab scrolls. */
export function SettingsTabHeader({ tab, description, className }: SettingsTabHeaderProps) {
  const { t } = useTranslation();
  // Renamed to `Icon` because JSX takes a lower-case name for an HTML tag.
  const { icon: Icon, labelKey } = findSettingsTab(tab);
  // The negative margin and equal padding widen the background but not the text, so that content
  // scrolling beneath is covered at the sides too.
  return (
    <header className={cn('sticky top-0 z-10 -mx-6 bg-popover px-6 pt-2.5', className)}>
      <h3 className="flex items-center gap-2 text-lg font-semibold">
        <Icon className="size-5" />
        {t(labelKey)}
      </h3>
      <p className="mt-1 text-xs text-muted-foreground">{description}</p>
      <Separator className="mt-1.5" />
    </header>
  );
}
