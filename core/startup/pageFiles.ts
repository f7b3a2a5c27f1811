/*
 * Turns an address into a path below the folder, refuses what is malformed, outside or unreadable,
 * and sends the rest with its type. Each answer carries the content policy.
 */
import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import { CONTENT_SECURITY_POLICY } from './contentPolicy';

const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.mjs': 'text/javascript',
  '.css': 'text/css',
  '.json': 'application/json',
  '.geojson': 'application/json',
  '.map': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.gif': 'image/gif',
  '.ico': 'image/x-icon',
  '.woff': 'font/woff',
  '.woff2': 'font/woff2',
  '.ttf': 'font/ttf',
  '.wasm': 'application/wasm',
};

/** Answers a page's request for one of the front end's built files. */
export async function servePageFile(folder: string, address: string): Promise<Response> {
  const headers = { 'Content-Security-Policy': CONTENT_SECURITY_POLICY };
  const refuse = (status: number) => new Response(null, { status, headers });

  const path = filePath(folder, new URL(address).pathname);
  if (path === null) return refuse(400);
  // The separator keeps out a neighbour such as `pages-old` beside `pages`. The folder must come
  // normalized and without one at its end, or nothing would match.
  if (!path.startsWith(folder + sep)) return refuse(403);
  // A folder or missing file ends as 404; an empty file is still a buffer, and is served.
  const content = await readFile(path).catch(() => null);
  if (!content) return refuse(404);
  const type = CONTENT_TYPES[extname(path).toLowerCase()] ?? 'application/octet-stream';
  return new Response(content, { headers: { ...headers, 'Content-Type': type } });
}

function filePath(folder: string, pathname: string): string | null {
  try {
    // Decoded before joining, so that encoded dots are resolved before the caller compares.
    return join(folder, decodeURIComponent(pathname));
  } catch {
    return null; // Not properly encoded.
  }
}
