import { X } from 'lucide-react';
import type { ComponentProps, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { cn } from './cn';
import { IconButton } from './IconButton';

/** The frame of everything that floats over the map: docks, cards and bars. */
export function Panel({ className, ...props }: ComponentProps<'section'>) {
  return (
    <section
      className={cn(
        'flex flex-col overflow-hidden rounded-md border bg-popover text-popover-foreground shadow-md',
        className,
      )}
      {...props}
    />
  );
}

interface PanelHeaderProps extends Omit<ComponentProps<'header'>, 'title'> {
  title: ReactNode;
  /** A quieter text after the title. */
  detail?: ReactNode;
  /** Draws a close button at the end. */
  onClose?: () => void;
}

/** A panel's title line; its children are the buttons at the right. */
export function PanelHeader({
  title,
  detail,
  onClose,
  children,
  className,
  ...props
}: PanelHeaderProps) {
  const { t } = useTranslation();
  return (
    <header
      className={cn('flex h-9 shrink-0 items-center gap-1 border-b pr-1 pl-3', className)}
      {...props}
    >
      <h2 className="truncate text-sm font-semibold">{title}</h2>
      {detail && <span className="truncate pl-1 text-xs text-muted-foreground">{detail}</span>}
      <div className="ml-auto flex shrink-0 items-center">
        {children}
        {onClose && (
          <IconButton size="icon-xs" label={t('common.close')} onClick={onClose}>
            <X />
          </IconButton>
        )}
      </div>
    </header>
  );
}
