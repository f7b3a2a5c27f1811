import { Badge } from '@app/ui/Badge';
import { IconButton } from '@app/ui/IconButton';
import { X } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface PopupHeaderProps {
  title: string;
  /** What kind of thing it is, in a word. */
  tag?: string;
  subtitle?: string;
  onClose: () => void;
}

/** The head of a card that stands on the map beside what was clicked. */
export function PopupHeader({ title, tag, subtitle, onClose }: PopupHeaderProps) {
  const { t } = useTranslation();
  return (
    <header className="flex items-start gap-2">
      <div className="min-w-0 flex-1">
        <div className="flex h-6 items-center gap-2">
          <h2 className="truncate font-mono text-sm font-bold text-info">{title}</h2>
          {tag && (
            <Badge variant="secondary" className="font-mono">
              {tag}
            </Badge>
          )}
        </div>
        {subtitle && (
          <p className="truncate text-xs text-muted-foreground" title={subtitle}>
            {subtitle}
          </p>
        )}
      </div>
      <IconButton size="icon-xs" label={t('common.close')} onClick={onClose}>
        <X />
      </IconButton>
    </header>
  );
}
