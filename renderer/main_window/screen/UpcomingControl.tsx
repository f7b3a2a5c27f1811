import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import { cloneElement, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { type ScreenControl, UPCOMING } from './upcoming';

interface UpcomingControlProps {
  to: ScreenControl;
  children: ReactElement<{ disabled?: boolean }>;
}

/** A control that is disabled, and says why, while the screen that it leads to is still to come. */
export function UpcomingControl({ to, children }: UpcomingControlProps) {
  const { t } = useTranslation();
  if (!UPCOMING.has(to)) return children;
  return (
    <Tooltip>
      <TooltipTrigger asChild>
        {/* A disabled control swallows the pointer, which has to reach the wrapper. */}
        <span className="flex *:pointer-events-none *:flex-1">
          {cloneElement(children, { disabled: true })}
        </span>
      </TooltipTrigger>
      <TooltipContent side="bottom">{t('common.upcomingScreen')}</TooltipContent>
    </Tooltip>
  );
}
