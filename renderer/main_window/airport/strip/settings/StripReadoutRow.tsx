/*
 * Draws one sortable readout: a grip, its position, its texts and a switch. Only the grip starts a
 * drag, while the whole list item moves, which leaves the label and the switch free for clicks.
 * The row keeps no setting itself; it passes the wanted state up through onChange and shows what
 * comes back in its props.
 */
import type { FlightStripReadout } from '@app/stores/settings/flightStripReadouts';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Switch } from '@app/ui/Switch';
import { useSortable } from '@dnd-kit/sortable';
import { CSS } from '@dnd-kit/utilities';
import { CornerDownRight, GripVertical } from 'lucide-react';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { hasDetails, stripFieldKey } from './stripFieldTexts';

interface StripReadoutRowProps {
  /**
   * Has to be one of the ids given to the surrounding SortableContext, since useSortable finds the
   * row's place by it.
   */
  id: FlightStripReadout;
  /** From 1 at the left of the strip. */
  position: number;
  isOn: boolean;
  /** The last readout that is on can't be switched off. */
  isFixed: boolean;
  /** The strip shows second readings. */
  showsDetails: boolean;
  /**
   * Receives the state the switch is to take, not the one it had.
   */
  onChange: (isOn: boolean) => void;
}

/** One readout in the list that orders them. */
export function StripReadoutRow({
  id,
  position,
  isOn,
  isFixed,
  showsDetails,
  onChange,
}: StripReadoutRowProps) {
  const { t } = useTranslation();
  // Ties the label to the switch, so that a click on the name flips it too; useId keeps the ids of
  // several rows apart.
  const switchId = useId();
  // setNodeRef marks the element that is measured and moved, setActivatorNodeRef the one that
  // starts the drag. The attributes and listeners must go on the latter.
  const { setNodeRef, setActivatorNodeRef, attributes, listeners, ...sorting } = useSortable({
    id,
  });
  // Only the translation is taken from the transform further down, so a row isn't stretched when
  // it passes one of another height.
  const { transform, transition, isDragging } = sorting;
  // For 'speed' this is settings.flightStrip.fieldSpeed; the longer texts add Description or
  // Details to it.
  const key = stripFieldKey(id);
  return (
    <li
      ref={setNodeRef}
      className={cn(
        'relative flex items-center gap-2 border-b bg-popover py-1.5 last:border-b-0',
        isDragging && 'z-10 rounded-md border-transparent shadow-md outline outline-primary',
      )}
      style={{ transform: CSS.Translate.toString(transform), transition }}
    >
      <IconButton
        ref={setActivatorNodeRef}
        size="icon-xs"
        label={t('settings.flightStrip.dragReadout')}
        className="-ml-1.5 cursor-grab touch-none active:cursor-grabbing"
        {...attributes}
        {...listeners}
      >
        <GripVertical />
      </IconButton>
      <span className="w-3 text-center font-mono text-xs text-muted-foreground">{position}</span>
      <div className="min-w-0 flex-1">
        <label
          htmlFor={switchId}
          className={cn('block font-medium', !isOn && 'text-muted-foreground')}
        >
          {t(key)}
        </label>
        <p className="text-xs text-muted-foreground">{t(`${key}Description`)}</p>
        {hasDetails(id) && (
          <p
            className={cn(
              'flex items-center gap-1 text-2xs text-muted-foreground',
              !showsDetails && 'line-through',
            )}
          >
            <CornerDownRight aria-hidden className="size-3 shrink-0" />
            {t(`${stripFieldKey(id)}Details`)}
          </p>
        )}
      </div>
      <Switch id={switchId} checked={isOn} disabled={isFixed} onCheckedChange={onChange} />
    </li>
  );
}
