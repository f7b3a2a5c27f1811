/** The texts of byte datarefs, which the simulator sends as base64. */

/** Ends at the first zero byte. */
export const decodeDatarefString = (base64: string): string =>
  textOf(Buffer.from(base64, 'base64'));

/** Texts that stand side by side in one dataref, each in a slot of so many bytes. */
export function decodeTextSlots(base64: string, count: number, slotBytes: number): string[] {
  const bytes = Buffer.from(base64, 'base64');
  return Array.from({ length: count }, (_, slot) =>
    textOf(bytes.subarray(slot * slotBytes, (slot + 1) * slotBytes)),
  );
}

function textOf(bytes: Buffer): string {
  const end = bytes.indexOf(0);
  return bytes.toString('latin1', 0, end === -1 ? bytes.length : end).trim();
}
