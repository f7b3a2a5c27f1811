import { BlockedControl } from '@app/ui/BlockedControl';
import type { ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScreenControl, UPCOMING } from './upcoming';

interface UpcomingControlProps {
  to: ScreenControl;
  children: ReactElement<{ disabled?: boolean }>;
}

/** A control that is disabled, and says why, while the screen that it leads to is still to come. */
export function UpcomingControl({ to, children }: UpcomingControlProps) {
  const { t } = useTranslation();
  return (
    <BlockedControl reason={UPCOMING.has(to) ? t('common.upcomingScreen') : null}>
      {children}
    </BlockedControl>
  );
}
