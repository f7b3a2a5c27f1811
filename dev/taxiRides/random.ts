/**
 * Random numbers that can be repeated: createRandom folds the seed text into one 32-bit state, and
 * each draw moves that state on. chance, between and pick take one draw each from next, so results
 * depend on the order of all calls.
 */
export interface Random {
  /** From 0 up to but not including 1. */
  next: () => number;
  chance: (share: number) => boolean;
  between: (least: number, most: number) => number;
  pick: <Item>(items: readonly Item[]) => Item | undefined;
}

/** The same seed gives the same numbers. */
export function createRandom(seed: string): Random {
  let state = 0;
  for (const letter of seed) state = Math.imul(state ^ letter.charCodeAt(0), 0x01000193) >>> 0;
  const next = () => {
    state = (state + 0x6d2b79f5) >>> 0;
    let mixed = Math.imul(state ^ (state >>> 15), state | 1);
    mixed ^= mixed + Math.imul(mixed ^ (mixed >>> 7), mixed | 61);
    return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
  };
  return {
    next,
    chance: (share) => next() < share,
    between: (least, most) => least + next() * (most - least),
    // An empty list gives undefined, but still uses up a draw.
    pick: (items) => items[Math.floor(next() * items.length)],
  };
}
