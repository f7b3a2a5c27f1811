import { Monitor } from 'lucide-react';
import { cloneElement, type ReactElement } from 'react';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';
import { Popover, PopoverContent, PopoverTrigger } from './Popover';

interface DesktopOnlyProps {
  children: ReactElement<{ disabled?: boolean }>;
  className?: string;
}

/** A control that only the desktop offers: on a tablet it is disabled and says so when touched. */
export function DesktopOnly({ children, className }: DesktopOnlyProps) {
  const { t } = useTranslation();
  if (!appAPI.isRemoteClient) return children;
  return (
    <Popover>
      <PopoverTrigger asChild>
        {/* A disabled control swallows touches, so that they have to reach the wrapper. */}
        <span className={cn('inline-flex', className, '*:pointer-events-none')}>
          {cloneElement(children, { disabled: true })}
        </span>
      </PopoverTrigger>
      <PopoverContent className="flex w-auto max-w-64 items-center gap-2 px-3 py-2 text-sm">
        <Monitor className="size-4 shrink-0 text-muted-foreground" />
        {t('tablet.desktopOnly')}
      </PopoverContent>
    </Popover>
  );
}
