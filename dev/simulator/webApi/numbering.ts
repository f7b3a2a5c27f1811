export type Numbering = ReturnType<typeof createNumbering>;

/**
 * The numbers by which names go over the wire. Each start of the simulator hands out others, so
 * that a number from before belongs to something else now.
 */
export function createNumbering(start: number) {
  const names: string[] = [];
  const first = 1000 + start;
  return {
    idOf(name: string): number {
      const index = names.indexOf(name);
      return first + (index === -1 ? names.push(name) - 1 : index);
    },
    nameOf: (id: number): string | undefined => names[id - first],
  };
}
