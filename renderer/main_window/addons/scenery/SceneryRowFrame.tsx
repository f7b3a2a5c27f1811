import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { Switch } from '@app/ui/Switch';
import { useDraggable } from '@dnd-kit/core';
import { GripVertical } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import type { useNearness } from './useNearness';
import { SCENERY_ROW_HEIGHT } from './useSceneryDrag';

/** Where a row stands in the list. */
export interface SceneryRowPlace {
  /** From 0. */
  index: number;
  /** That the highest number of a row has. */
  digits: number;
  /** How many rows it has moved to make room for the dragged one; null while none is dragged. */
  shift: number | null;
  /** The dragged row can't be dropped here. */
  isOutOfReach: boolean;
  /** A change is being written. */
  isBusy: boolean;
}

interface SceneryRowFrameProps extends SceneryRowPlace {
  folderName: string;
  name: string;
  enabled: boolean;
  onToggle: (folderName: string) => void;
  /** Stands before the number. */
  selection?: ReactNode;
  nearness?: ReturnType<typeof useNearness>['nearness'];
  children: ReactNode;
}

/** What rows of packs and the row of X-Plane's own airports share: place, handle and switch. */
export function SceneryRowFrame({
  folderName,
  name,
  enabled,
  onToggle,
  selection,
  nearness,
  children,
  index,
  digits,
  shift,
  isOutOfReach,
  isBusy,
}: SceneryRowFrameProps) {
  const { t } = useTranslation();
  const { setNodeRef, setActivatorNodeRef, attributes, listeners, transform, isDragging } =
    useDraggable({ id: folderName, disabled: isBusy });
  const offset = isDragging ? (transform?.y ?? 0) : (shift ?? 0) * SCENERY_ROW_HEIGHT;
  return (
    // biome-ignore lint/a11y/useSemanticElements: the rows around it are not there.
    <div
      ref={setNodeRef}
      role="listitem"
      data-pack={folderName}
      className={cn(
        'group/row absolute inset-x-0 flex items-center gap-2 border-b border-border/60 px-3 hover:bg-accent/50',
        // After the drop each row is at its new place, where nothing is left to be seen moving.
        shift !== null && !isDragging && 'transition-transform duration-150',
        isDragging && 'z-10 border-transparent bg-raised shadow-md outline outline-primary',
        isOutOfReach && 'opacity-35',
      )}
      style={{
        top: index * SCENERY_ROW_HEIGHT,
        height: SCENERY_ROW_HEIGHT,
        transform: offset === 0 ? undefined : `translateY(${offset}px)`,
      }}
      {...nearness}
    >
      <span className="grid size-4 shrink-0 place-items-center">{selection}</span>
      <span
        className="shrink-0 text-right font-mono text-2xs text-muted-foreground"
        style={{ width: `${digits}ch` }}
      >
        {index + 1}
      </span>
      <Button
        ref={setActivatorNodeRef}
        variant="ghost"
        size="icon-xs"
        aria-label={t('addonManager.scenery.drag', { name })}
        disabled={isBusy}
        className="-mx-1.5 cursor-grab touch-none active:cursor-grabbing"
        {...attributes}
        {...listeners}
      >
        <GripVertical />
      </Button>
      <Switch
        checked={enabled}
        disabled={isBusy}
        aria-label={name}
        className="-mx-1 scale-80"
        onCheckedChange={() => onToggle(folderName)}
      />
      {children}
    </div>
  );
}
