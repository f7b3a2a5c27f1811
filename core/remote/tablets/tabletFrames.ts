import { parseJson } from '@common/text/parseJson';
import { z } from 'zod';

const call = { ch: z.string(), args: z.array(z.unknown()).default([]) };
const frame = z.discriminatedUnion('t', [
  z.object({ t: z.literal('req'), id: z.int(), ...call }),
  z.object({ t: z.literal('send'), ...call }),
]);

/** What a browser sent; null for anything but a call. */
export function readFrame(text: string): z.output<typeof frame> | null {
  return frame.safeParse(parseJson(text)).data ?? null;
}

/**
 * Writes the frames of events. One that goes to many tablets, one after the other, is written once.
 */
export function createEventFrames() {
  let last: { name: string; args: unknown[]; frame: Buffer } | null = null;

  return (name: string, args: unknown[]): Buffer => {
    const isSame =
      last?.name === name &&
      last.args.length === args.length &&
      args.every((arg, index) => arg === last?.args[index]);
    if (last && isSame) return last.frame;
    const frame = Buffer.from(JSON.stringify({ t: 'ev', ch: name, args }));
    last = { name, args, frame };
    // Later the same objects may hold something else.
    queueMicrotask(() => {
      last = null;
    });
    return frame;
  };
}
