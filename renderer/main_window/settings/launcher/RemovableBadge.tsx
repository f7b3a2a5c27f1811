/*
 * Shows one removable entry as a badge in a list item, with a button that hands the removal to the
 * caller and keeps no state of its own.
 */
import { Badge } from '@app/ui/Badge';
import { onFirstClick } from '@app/ui/onFirstClick';
import { X } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface RemovableBadgeProps {
  /**
   * Long text is cut off in the badge, so the whole of it is in the tooltip too.
   */
  text: string;
  /** What the button says it removes. */
  name?: string;
  /**
   * Called by way of onFirstClick, so that a double click doesn't also remove the entry that moves
   * up.
   */
  onRemove: () => void;
}

/** One entry of a list that the pilot made. */
export function RemovableBadge({ text, name = text, onRemove }: RemovableBadgeProps) {
  const { t } = useTranslation();
  return (
    <li className="max-w-full">
      <Badge variant="secondary" className="h-6 max-w-full pr-0.5 font-mono">
        <span title={text} className="truncate">
          {text}
        </span>
        <button
          type="button"
          aria-label={`${t('common.remove')} ${name}`}
          className="grid size-5 shrink-0 place-items-center rounded-sm text-muted-foreground hover:bg-accent hover:text-foreground"
          onClick={onFirstClick(onRemove)}
        >
          <X aria-hidden />
        </button>
      </Badge>
    </li>
  );
}
