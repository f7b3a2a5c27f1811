import { setImmediate as nextTurn } from 'node:timers/promises';

const TURN_MS = 10;

/** Visits a great many items without keeping anybody else waiting. */
export async function visitInTurns<Item>(
  items: Iterable<Item>,
  visit: (item: Item) => void,
): Promise<void> {
  let turnEndsAt = performance.now() + TURN_MS;
  for (const item of items) {
    visit(item);
    if (performance.now() < turnEndsAt) continue;
    await nextTurn();
    turnEndsAt = performance.now() + TURN_MS;
  }
}
