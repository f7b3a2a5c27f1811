/*
 * Draws one pack as a row: its category, its name, warnings about libraries and overlaps, and
 * buttons for its folder and for deleting it. The place in the list, the drag handle and the
 * switch come from `SceneryRowFrame`, to which the row passes on what it doesn't use itself. Lists
 * of missing libraries and of conflicts wait behind badges that open a popover. Apart from
 * nearness and open popovers, what it shows comes from props, so the parent decides when it
 * changes.
 */
import { Badge, type BadgeVariant } from '@app/ui/Badge';
import { Checkbox } from '@app/ui/Checkbox';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { openPlace } from '@app/ui/openPlace';
import { Popover, PopoverAnchor, PopoverContent } from '@app/ui/Popover';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { FolderOpen, Layers2, Trash2, TriangleAlert } from 'lucide-react';
import { memo, type ReactNode, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { MissingLibrariesList } from './MissingLibrariesList';
import { PriorityBadge } from './PriorityBadge';
import { SceneryConflictDetails } from './SceneryConflictDetails';
import { SceneryRowFrame, type SceneryRowPlace } from './SceneryRowFrame';
import { useNearness } from './useNearness';

/** What can be done with one pack. The functions stay the same, so that rows needn't be drawn anew. */
export interface SceneryPackActions {
  /**
   * Carries no wanted state, so the receiver has to work out whether the pack goes on or off.
   */
  onToggle: (folderName: string) => void;
  /**
   * `isSelected` is the state wanted after the click, not the one before it.
   */
  onSelect: (folderName: string, isSelected: boolean) => void;
  /**
   * Starts the deletion but need not finish it: in `SceneryManager` it opens the dialog that asks
   * first.
   */
  onDelete: (folderName: string) => void;
}

interface SceneryPackRowProps extends SceneryRowPlace, SceneryPackActions {
  pack: SceneryPack;
  /**
   * Passed apart from the pack, because the pilot's choice can take the place of what was
   * detected.
   */
  priority: SceneryPriority;
  /** The pilot gave the pack its category. */
  isByPilot: boolean;
  isSelected: boolean;
  /** Some pack is selected, so the boxes of all of them show. */
  showsSelection: boolean;
}

/**
 * `memo` compares the props one by one. The list builds a new `place` object at each render, but
 * spreads it into plain numbers and booleans, so a row whose values are equal is skipped. Passing
 * such an object whole, or a callback made inline, would draw every visible row again at each step
 * of a drag.
 */
export const SceneryPackRow = memo(function SceneryPackRow({
  pack,
  priority,
  isByPilot,
  isSelected,
  showsSelection,
  onSelect,
  onDelete,
  ...row
}: SceneryPackRowProps) {
  // `row` now holds the place in the list and `onToggle`, which go on to the frame together.
  // `onSelect` and `onDelete` were taken out because the row uses them itself.
  const { t } = useTranslation();
  // Drawn for one row alone, so that the list scrolls lightly.
  const { isNear, nearness } = useNearness();
  const { folderName, fullPath, enabled, missingLibraries, conflicts } = pack;
  // `conflicts` is null for a pack without any; the empty array lets the lines below do without a
  // check.
  const airports = conflicts?.duplicateAirports ?? [];
  // Airports and tiles are added up for the badge: 2 airports and 3 tiles show as 5.
  const overlaps = airports.length + (conflicts?.duplicateTiles.length ?? 0);
  // One airport won by another pack is enough to turn the badge into a warning. If this pack wins,
  // or `winner` is null, the airport doesn't count, and tiles have no say in the colour.
  const isHidden = airports.some(({ winner }) => winner !== null && winner !== folderName);

  // The unticked box is made transparent rather than left out, so it can still be reached by
  // keyboard. The span around the folder and delete buttons keeps its width while they are not
  // drawn, so the badges don't jump when the pointer comes near.
  return (
    <SceneryRowFrame
      folderName={folderName}
      name={folderName}
      enabled={enabled}
      selection={
        <Checkbox
          checked={isSelected}
          aria-label={`${folderName}. ${t('addonManager.scenery.selection.select')}`}
          title={t('addonManager.scenery.selection.select')}
          className={cn(
            !showsSelection &&
              'opacity-0 group-hover/row:opacity-100 focus-visible:opacity-100 pointer-coarse:opacity-100',
          )}
          onCheckedChange={(checked) => onSelect(folderName, checked === true)}
        />
      }
      nearness={nearness}
      {...row}
    >
      <PriorityBadge priority={priority} isByPilot={isByPilot} />
      <span
        title={folderName}
        className={cn('min-w-0 truncate', !enabled && 'text-muted-foreground')}
      >
        {folderName}
      </span>
      <span className="ml-auto flex shrink-0 items-center gap-1.5">
        {missingLibraries.length > 0 && (
          <BadgeWithDetails
            tone="warning"
            icon={<TriangleAlert aria-hidden />}
            label={t('addonManager.sceneryEntry.missingLibraries', {
              count: missingLibraries.length,
            })}
          >
            <MissingLibrariesList names={missingLibraries} />
          </BadgeWithDetails>
        )}
        {conflicts && (
          <BadgeWithDetails
            tone={isHidden ? 'warning' : 'secondary'}
            icon={<Layers2 aria-hidden />}
            label={t('addonManager.scenery.conflicts.badge', { count: overlaps })}
          >
            <SceneryConflictDetails folderName={folderName} conflicts={conflicts} />
          </BadgeWithDetails>
        )}
        <span className="flex w-14">
          {isNear && (
            <>
              <IconButton
                size="icon-xs"
                label={t('addonManager.sceneryEntry.openFolder')}
                onClick={() => void openPlace(fullPath)}
              >
                <FolderOpen />
              </IconButton>
              <IconButton
                size="icon-xs"
                label={t('addonManager.sceneryEntry.delete')}
                disabled={row.isBusy}
                className="hover:text-destructive"
                onClick={() => onDelete(folderName)}
              >
                <Trash2 />
              </IconButton>
            </>
          )}
        </span>
      </span>
    </SceneryRowFrame>
  );
});

interface BadgeWithDetailsProps {
  tone: BadgeVariant;
  icon: ReactNode;
  /**
   * Also names the popover for screen readers.
   */
  label: string;
  children: ReactNode;
}

/** A badge that says more when it is pressed. What it says is put together only then. */
function BadgeWithDetails({ tone, icon, label, children }: BadgeWithDetailsProps) {
  const [isOpen, setOpen] = useState(false);
  // Used twice: the popover is placed by this button, and presses on it are told apart from
  // presses elsewhere.
  const badge = useRef<HTMLButtonElement>(null);
  return (
    <>
      <button
        ref={badge}
        type="button"
        aria-expanded={isOpen}
        className="flex rounded-sm"
        onClick={() => setOpen(!isOpen)}
      >
        <Badge variant={tone}>
          {icon}
          {label}
        </Badge>
      </button>
      {isOpen && (
        <Popover open onOpenChange={setOpen}>
          <PopoverAnchor virtualRef={badge} />
          <PopoverContent
            align="end"
            aria-label={label}
            className="max-h-80 w-88"
            onInteractOutside={(event) => {
              // The badge closes what it has opened.
              const { target } = event;
              // Without this, a press on the badge would first close the popover as a press
              // outside it, and the click that follows would find it closed and open it again.
              // `contains` covers the icon and the text within the button too.
              if (target instanceof Node && badge.current?.contains(target)) event.preventDefault();
            }}
          >
            {children}
          </PopoverContent>
        </Popover>
      )}
    </>
  );
}
