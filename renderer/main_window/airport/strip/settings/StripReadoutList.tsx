/*
 * Shows the strip's readouts as a sortable list and writes each change straight to the settings
 * store. Order and on/off state both come from the store, so a finished drag or a flipped switch
 * goes through a setter and returns to the rows as new props.
 */
import { setStripField } from '@app/stores/settings/flightStripReadouts';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import {
  closestCenter,
  DndContext,
  type DragEndEvent,
  KeyboardSensor,
  PointerSensor,
  useSensor,
  useSensors,
} from '@dnd-kit/core';
import {
  arrayMove,
  SortableContext,
  sortableKeyboardCoordinates,
  verticalListSortingStrategy,
} from '@dnd-kit/sortable';
import { StripReadoutRow } from './StripReadoutRow';

/** The readouts as they stand on the strip, to be switched and put in order. */
export function StripReadoutList() {
  const { fields, order } = useSettingsStore((state) => state.flightStrip);
  const setField = useSettingsStore((state) => state.setFlightStripField);
  const setOrder = useSettingsStore((state) => state.setFlightStripOrder);
  const sensors = useSensors(
    useSensor(PointerSensor),
    useSensor(KeyboardSensor, { coordinateGetter: sortableKeyboardCoordinates }),
  );

  const drop = ({ active, over }: DragEndEvent) => {
    // The ids that dnd-kit hands over are strings or numbers, which indexOf on the narrower type
    // of `order` would not accept.
    const ids: readonly (string | number)[] = order;
    const [from, to] = [ids.indexOf(active.id), over ? ids.indexOf(over.id) : -1];
    // A drop over nothing gives -1 and a drop on the same place gives equal indexes, so neither
    // writes to the store. From 0 to 2 turns a, b, c into b, c, a.
    if (from !== -1 && to !== -1 && from !== to) setOrder(arrayMove(order, from, to));
  };
  // For isFixed, setStripField makes a trial switch-off. Getting the very same object back is read
  // as a refusal, so the check depends on identity, not on equal contents.
  return (
    <DndContext sensors={sensors} collisionDetection={closestCenter} onDragEnd={drop}>
      <SortableContext items={order} strategy={verticalListSortingStrategy}>
        <ol className="flex flex-col">
          {order.map((id, index) => (
            <StripReadoutRow
              key={id}
              id={id}
              position={index + 1}
              isOn={fields[id]}
              isFixed={fields[id] && setStripField(fields, id, false) === fields}
              showsDetails={fields.details}
              onChange={(isOn) => setField(id, isOn)}
            />
          ))}
        </ol>
      </SortableContext>
    </DndContext>
  );
}
