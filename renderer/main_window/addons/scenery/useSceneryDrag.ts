import { useAddonManagerStore } from '@app/addons/useAddonManagerStore';
import type { SceneryPack } from '@common/addons/sceneryPack';
import {
  type DragMoveEvent,
  KeyboardSensor,
  type Modifier,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import { useEffect, useState } from 'react';
import { PromptPointerSensor } from './PromptPointerSensor';

export const SCENERY_ROW_HEIGHT = 32;
const KEY_STEPS: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

const alongTheList: Modifier = ({ transform }) => ({ ...transform, x: 0 });

interface Drag {
  from: number;
  /** The row whose place the dragged one would take. */
  to: number;
  /** While a row is dragged, whatever else changes the list has to wait. */
  packs: readonly SceneryPack[];
}

/**
 * Drags a row of the list. All rows are equally high, so the way that the pointer has gone tells the
 * place, also among rows that are not drawn.
 */
export function useSceneryDrag(
  currentPacks: readonly SceneryPack[],
  onMove: (moved: string, target: string) => void,
) {
  const [drag, setDrag] = useState<Drag | null>(null);
  const packs = drag?.packs ?? currentPacks;
  const isDragging = drag !== null;
  useEffect(() => {
    if (!isDragging) return;
    useAddonManagerStore.setState({ isDragging });
    return () => useAddonManagerStore.setState({ isDragging: false });
  }, [isDragging]);

  const indexOf = (name: string | number) =>
    packs.findIndex(({ folderName }) => folderName === name);
  const placeOf = ({ active, delta }: Pick<DragMoveEvent, 'active' | 'delta'>) => {
    const place = indexOf(active.id) + Math.round(delta.y / SCENERY_ROW_HEIGHT);
    return Math.min(Math.max(place, 0), packs.length - 1);
  };
  const sensors = useSensors(
    useSensor(PromptPointerSensor),
    useSensor(KeyboardSensor, {
      coordinateGetter: ({ code }, { currentCoordinates: { x, y } }) => {
        const step = KEY_STEPS[code];
        return step ? { x, y: y + step * SCENERY_ROW_HEIGHT } : undefined;
      },
    }),
  );

  return {
    packs,
    drag,
    context: {
      sensors,
      modifiers: [alongTheList],
      onDragStart: ({ active }: Pick<DragMoveEvent, 'active'>) => {
        const from = indexOf(active.id);
        setDrag({ from, to: from, packs });
      },
      onDragMove: (event: DragMoveEvent) => {
        const to = placeOf(event);
        setDrag((former) => (former && former.to !== to ? { ...former, to } : former));
      },
      onDragEnd: (event: Pick<DragMoveEvent, 'active' | 'delta'>) => {
        setDrag(null);
        const target = packs[placeOf(event)];
        if (target) onMove(String(event.active.id), target.folderName);
      },
      onDragCancel: () => setDrag(null),
    },
  };
}

/** How many rows the one at `index` moves while another goes from one place to the next. */
export function rowShift(index: number, { from, to }: Pick<Drag, 'from' | 'to'>): number {
  if (index > from && index <= to) return -1;
  return index < from && index >= to ? 1 : 0;
}
