import { createHash } from 'node:crypto';
import type { ServerResponse } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';

const packed = promisify(gzip);

/** As many as several tablets can ask for before the first has begun to fetch its own. */
const MAX_KEPT = 16;

/**
 * Keeps answers that are too long for a message: a browser hears nothing of a message until all of it
 * is there, nor of those behind it. Their addresses stand for their content.
 */
export function createLongAnswers() {
  const kept = new Map<string, Promise<Buffer>>();

  return {
    /** Answers the address from which the text can be fetched. */
    keep(text: string): string {
      const address = `/answers/${createHash('sha256').update(text).digest('hex')}`;
      const body = kept.get(address) ?? packed(text);
      kept.delete(address);
      kept.set(address, body);
      const [oldest = ''] = kept.keys();
      if (kept.size > MAX_KEPT) kept.delete(oldest);
      return address;
    },

    /** Whether the address is one of theirs; the answer is then on its way. */
    serve(address: string, response: ServerResponse): boolean {
      const body = kept.get(address);
      void body?.then((content) => {
        response.writeHead(200, {
          'Content-Type': 'application/json',
          'Content-Encoding': 'gzip',
          'Content-Length': content.length,
          'Cache-Control': 'private, max-age=86400, immutable',
        });
        response.end(content);
      });
      return body !== undefined;
    },
  };
}
