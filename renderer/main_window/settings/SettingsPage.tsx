import { SettingsTabHeader } from '@app/ui/settings/SettingsTabHeader';
import type { SettingsTabId } from '@common/settings/settingsTabs';
import type { ReactNode } from 'react';

interface SettingsPageProps {
  tab: SettingsTabId;
  description: string;
  children: ReactNode;
}

/** What stands in a tab: its head, and below it the groups. */
export function SettingsPage({ tab, description, children }: SettingsPageProps) {
  return (
    <div className="flex flex-col gap-6">
      <SettingsTabHeader tab={tab} description={description} />
      {children}
    </div>
  );
}
