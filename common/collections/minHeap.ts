/** Gives back what was put in, the cheapest first. Equal costs come in any order. */
export function createMinHeap<Item>() {
  // Two plain lists: a record for each item would take most of a search's memory.
  const items: Item[] = [];
  const costs: number[] = [];
  const costAt = (index: number) => costs[index] ?? Number.POSITIVE_INFINITY;

  function place(index: number, item: Item, cost: number): void {
    items[index] = item;
    costs[index] = cost;
  }

  return {
    push(item: Item, cost: number): void {
      let index = items.length;
      while (index > 0) {
        const parent = (index - 1) >> 1;
        if (costAt(parent) <= cost) break;
        place(index, items[parent] as Item, costAt(parent));
        index = parent;
      }
      place(index, item, cost);
    },

    pop(): Item | null {
      if (items.length === 0) return null;
      const cheapest = items[0] as Item;
      const last = items.pop() as Item;
      const cost = costs.pop() as number;
      if (items.length === 0) return cheapest;
      let index = 0;
      for (;;) {
        const left = 2 * index + 1;
        const child = costAt(left + 1) < costAt(left) ? left + 1 : left;
        if (costAt(child) >= cost) break;
        place(index, items[child] as Item, costAt(child));
        index = child;
      }
      place(index, last, cost);
      return cheapest;
    },
  };
}
