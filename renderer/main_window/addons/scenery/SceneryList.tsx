/*
 * Draws the packs as a virtual list inside a drag context, with one context menu around it.
 * `useSceneryDrag` takes the filtered packs and gives back the list to draw, the running drag and
 * the handlers for `DndContext`. From these the list works out for each drawn row how far it
 * shifts and whether the dragged pack may take its place. Rows sit at absolute heights, so the
 * virtualizer, the shifts and the rows must agree on `SCENERY_ROW_HEIGHT`.
 */
import { ContextMenu, ContextMenuTrigger } from '@app/ui/ContextMenu';
import { ScrollArea } from '@app/ui/ScrollArea';
import type { SceneryPack, SceneryPriority } from '@common/addons/sceneryPack';
import { DndContext } from '@dnd-kit/core';
import { defaultRangeExtractor, useVirtualizer } from '@tanstack/react-virtual';
import { type MouseEvent, useRef, useState } from 'react';
import { GlobalAirportsRow } from './GlobalAirportsRow';
import { SceneryPackMenu } from './SceneryPackMenu';
import { type SceneryPackActions, SceneryPackRow } from './SceneryPackRow';
import { canTakePlaceOf, effectivePriority, isCategoryByPilot } from './sceneryOrder';
import { rowShift, SCENERY_ROW_HEIGHT, useSceneryDrag } from './useSceneryDrag';
import type { CategoryOverrides } from './useSceneryPrefsStore';

/**
 * Counted on each side of the view: with 30 rows in sight, up to 54 are drawn, so that quick
 * scrolling meets rows that are already there.
 */
const ROWS_BEYOND_VIEW = 12;

interface SceneryListProps extends SceneryPackActions {
  /** Those that the filters let through. */
  packs: readonly SceneryPack[];
  /** Of all packs. */
  total: number;
  overrides: CategoryOverrides;
  /**
   * Holds folder names, not packs.
   */
  selected: ReadonlySet<string>;
  isBusy: boolean;
  /** Packs may be dropped among those of other categories. */
  isFree: boolean;
  onMove: (moved: string, target: string) => void;
  onSetCategory: (folderName: string, priority: SceneryPriority | null) => void;
}

/** The packs in X-Plane's order, to be dragged. Only the rows in view are drawn. */
export function SceneryList({
  packs: currentPacks,
  total,
  overrides,
  selected,
  isBusy,
  isFree,
  onMove,
  onSetCategory,
  ...actions
}: SceneryListProps) {
  const view = useRef<HTMLDivElement>(null);
  // `drag.from` and `drag.to` are used as indexes into this `packs`, so everything below reads it
  // and not `currentPacks`.
  const { packs, drag, context } = useSceneryDrag(currentPacks, onMove);
  const dragged = drag && packs[drag.from];
  const rule = { overrides, isFree };
  // True for every pack while nothing is dragged, so no row is dimmed then.
  const canDrop = (pack: SceneryPack | undefined) =>
    !dragged || !pack || canTakePlaceOf(dragged, pack, rule);
  // Over a place that the dragged pack can't take, the rows get a shift of 0 and close up again,
  // which shows that a drop there would move nothing in between.
  const makesRoom = drag && canDrop(packs[drag.to]);

  const rows = useVirtualizer({
    count: packs.length,
    // Read through a function, because the ref is still null while the first render runs.
    getScrollElement: () => view.current,
    estimateSize: () => SCENERY_ROW_HEIGHT,
    overscan: ROWS_BEYOND_VIEW,
    // The dragged row stays, however far the list scrolls.
    rangeExtractor: (range) => {
      // If rows 40 to 80 are due and row 5 is being dragged, 5 is added at the end. Without it the
      // row would be unmounted in the middle of its drag. Its place in the array doesn't matter,
      // since a row gets its height in the list from its index.
      const shown = defaultRangeExtractor(range);
      return !drag || shown.includes(drag.from) ? shown : [...shown, drag.from];
    },
  });

  /** One menu serves all rows: it is for the pack under the pointer. */
  const [menuName, setMenuName] = useState<string | null>(null);
  // Looked up by name at each render, so that an open menu shows the pack as it is now. If the
  // pack leaves the list, the menu content goes with it.
  const menuPack = packs.find(({ folderName }) => folderName === menuName);
  const chooseMenu = (event: MouseEvent<HTMLElement>) => {
    // The pointer may be over an icon or a text inside the row, so the search climbs to the
    // element that carries the folder name.
    const row = event.target instanceof Element && event.target.closest('[data-pack]');
    const name = row ? row.getAttribute('data-pack') : null;
    const pack = packs.find(({ folderName }) => folderName === name);
    // Beside the rows, and on the row of X-Plane's own airports, the event is cancelled and
    // `menuName` keeps its last value.
    if (pack && !pack.isGlobalAirports) setMenuName(name);
    else event.preventDefault();
  };

  return (
    <DndContext {...context}>
      <ContextMenu>
        <ContextMenuTrigger asChild onContextMenu={chooseMenu}>
          <ScrollArea ref={view} className="flex-1 border-t">
            {/* biome-ignore lint/a11y/useSemanticElements: only the rows in view are in it. */}
            <div role="list" className="relative" style={{ height: rows.getTotalSize() }}>
              {rows.getVirtualItems().map(({ index }) => {
                const pack = packs[index];
                if (!pack) return null;
                const { folderName } = pack;
                // The width of the number follows the count of all packs, so filtering doesn't
                // move the columns: 7 packs give 2 digits, 120 give 3. A `shift` of null means
                // that no drag runs, while 0 means that one runs and this row stays; the row frame
                // animates only in the second case.
                const place = {
                  index,
                  digits: Math.max(2, String(total).length),
                  shift: drag && (makesRoom ? rowShift(index, drag) : 0),
                  isOutOfReach: !canDrop(pack),
                  isBusy,
                };
                return pack.isGlobalAirports ? (
                  <GlobalAirportsRow
                    key={folderName}
                    pack={pack}
                    onToggle={actions.onToggle}
                    {...place}
                  />
                ) : (
                  <SceneryPackRow
                    key={folderName}
                    pack={pack}
                    priority={effectivePriority(pack, overrides)}
                    isByPilot={isCategoryByPilot(pack, overrides)}
                    isSelected={selected.has(folderName)}
                    showsSelection={selected.size > 0}
                    {...place}
                    {...actions}
                  />
                );
              })}
            </div>
          </ScrollArea>
        </ContextMenuTrigger>
        {menuPack && (
          <SceneryPackMenu
            pack={menuPack}
            priority={effectivePriority(menuPack, overrides)}
            isByPilot={isCategoryByPilot(menuPack, overrides)}
            isBusy={isBusy}
            onToggle={actions.onToggle}
            onDelete={actions.onDelete}
            onSetCategory={onSetCategory}
          />
        )}
      </ContextMenu>
    </DndContext>
  );
}
