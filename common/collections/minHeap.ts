/** Gives back what was put in, the cheapest first. Equal costs come in any order. */
export function createMinHeap<Item>() {
  const heap: { item: Item; cost: number }[] = [];
  const costAt = (index: number) => heap[index]?.cost ?? Number.POSITIVE_INFINITY;

  function swap(a: number, b: number): void {
    const [itemA, itemB] = [heap[a], heap[b]];
    if (!itemA || !itemB) return;
    heap[a] = itemB;
    heap[b] = itemA;
  }

  return {
    push(item: Item, cost: number): void {
      let index = heap.push({ item, cost }) - 1;
      while (index > 0) {
        const parent = (index - 1) >> 1;
        if (costAt(parent) <= cost) return;
        swap(index, parent);
        index = parent;
      }
    },

    pop(): Item | null {
      const cheapest = heap[0];
      const last = heap.pop();
      if (!cheapest || !last) return null;
      if (heap.length === 0) return cheapest.item;
      heap[0] = last;
      let index = 0;
      for (;;) {
        const left = 2 * index + 1;
        const child = costAt(left + 1) < costAt(left) ? left + 1 : left;
        if (costAt(child) >= last.cost) return cheapest.item;
        swap(index, child);
        index = child;
      }
    },
  };
}
