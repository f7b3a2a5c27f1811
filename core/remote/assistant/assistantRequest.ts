import type { IncomingMessage } from 'node:http';

export interface Refusal {
  status: number;
  text: string;
  headers?: Record<string, string>;
}

const MCP_PATH = '/mcp';
const MAX_BODY_BYTES = 262_144;

/**
 * Lets through only what a program on this computer sends. Browsers name the page that asks, and an
 * outside name that was made to lead here stands in the `Host`.
 */
export function checkAssistantRequest(
  { headers, url = '', method }: IncomingMessage,
  port: number,
): Refusal | null {
  const isForHere = [`127.0.0.1:${port}`, `localhost:${port}`].includes(headers.host ?? '');
  if (headers.origin !== undefined || !isForHere) return { status: 403, text: 'Forbidden' };
  if (url.replace(/\?.*/s, '') !== MCP_PATH) return { status: 404, text: 'Not Found' };
  if (method === 'POST') return null;
  return {
    status: 405,
    text: 'Method Not Allowed',
    headers: { Allow: 'POST', Connection: 'close' },
  };
}

export function readBearerToken({ headers }: IncomingMessage): string | null {
  return /^Bearer\s+(\S+)$/i.exec(headers.authorization ?? '')?.[1] ?? null;
}

/** Null when it is too long, or breaks off. */
export async function readRequestBody(request: IncomingMessage): Promise<string | null> {
  const chunks: Buffer[] = [];
  let length = 0;
  try {
    for await (const chunk of request.iterator({ destroyOnReturn: false })) {
      length += chunk.length;
      if (length > MAX_BODY_BYTES) return null;
      chunks.push(chunk);
    }
  } catch {
    return null; // Whoever sent it has gone.
  }
  return Buffer.concat(chunks).toString('utf8');
}
