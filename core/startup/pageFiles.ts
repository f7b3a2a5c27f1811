import { readFile } from 'node:fs/promises';
import { extname, join, sep } from 'node:path';
import { CONTENT_SECURITY_POLICY } from './contentPolicy';

const CONTENT_TYPES: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.mjs': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.json': 'application/json',
  '.geojson': 'application/json',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.webp': 'image/webp',
  '.ico': 'image/x-icon',
  '.woff2': 'font/woff2',
  '.wasm': 'application/wasm',
};

/** Answers a page's request for one of the front end's built files. */
export async function servePageFile(folder: string, address: string): Promise<Response> {
  const { pathname } = new URL(address);
  const content = await readWithin(folder, pathname);
  const headers = { 'Content-Security-Policy': CONTENT_SECURITY_POLICY };
  if (!content) return new Response('Not found', { status: 404, headers });
  const type = CONTENT_TYPES[extname(pathname)] ?? 'application/octet-stream';
  return new Response(content, { headers: { ...headers, 'Content-Type': type } });
}

async function readWithin(folder: string, pathname: string): Promise<Buffer<ArrayBuffer> | null> {
  try {
    const path = join(folder, decodeURIComponent(pathname));
    return path.startsWith(folder + sep) ? await readFile(path) : null;
  } catch {
    return null; // There is no such file, or the address can't be the one of a file.
  }
}
