import { IconButton } from '@app/ui/IconButton';
import { ChevronsDownUp, ChevronsUpDown } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';

interface SectionHeadingProps {
  title: string;
  /** Whether the list is cut to what is in use; null where there is nothing to cut. */
  compact?: boolean | null;
  onToggleCompact?: () => void;
  /** Stands at the right end. */
  children?: ReactNode;
}

/** The line above a list of the tab. */
export function SectionHeading({
  title,
  compact = null,
  onToggleCompact,
  children,
}: SectionHeadingProps) {
  return (
    <div className="flex h-7 items-center gap-1">
      <h3 className="section-heading">{title}</h3>
      {compact !== null && onToggleCompact && (
        <CompactToggle compact={compact} onToggle={onToggleCompact} />
      )}
      <span className="ml-auto flex items-center gap-1.5 text-2xs text-muted-foreground">
        {children}
      </span>
    </div>
  );
}

interface CompactToggleProps {
  compact: boolean;
  onToggle: () => void;
}

function CompactToggle({ compact, onToggle }: CompactToggleProps) {
  const { t } = useTranslation();
  return (
    <IconButton
      size="icon-xs"
      className="size-6"
      label={compact ? t('common.showAll') : t('common.showLess')}
      onClick={onToggle}
    >
      {compact ? <ChevronsUpDown /> : <ChevronsDownUp />}
    </IconButton>
  );
}
