/** The flags without a value. */
export const SWITCHES = ['--help', '-h', '--version', '-v', '--reset-cache'];
const SUGGESTED_FLAGS = [...SWITCHES, '--xp-arg'];
const MAX_DISTANCE = 2;

/** The flag that was probably meant. */
export function suggestFlag(flag: string): string | null {
  const distances = SUGGESTED_FLAGS.map((known) => editDistance(flag, known));
  const smallest = Math.min(...distances);
  return smallest <= MAX_DISTANCE ? (SUGGESTED_FLAGS[distances.indexOf(smallest)] ?? null) : null;
}

/** How many characters have to be inserted, deleted or replaced. */
function editDistance(from: string, to: string): number {
  let row = Array.from({ length: to.length + 1 }, (_, index) => index);
  for (const [index, character] of [...from].entries()) {
    const next = [index + 1];
    for (const [column, target] of [...to].entries()) {
      const replaced = (row[column] ?? 0) + (character === target ? 0 : 1);
      next.push(Math.min(replaced, (row[column + 1] ?? 0) + 1, (next[column] ?? 0) + 1));
    }
    row = next;
  }
  return row.at(-1) ?? 0;
}
