import type { RequestListener } from 'node:http';
import { promisify } from 'node:util';
import { gzip } from 'node:zlib';
import { servePageFile } from '@core/startup/pageFiles';

const packed = promisify(gzip);
/** Pictures and fonts are packed already. */
const PACKABLE = /^text|json|svg|wasm/;

/** Gives browsers the built front end. Its page is asked for anew each time, as it names the rest. */
export function serveRendererFiles(folder: string): RequestListener {
  return async ({ url = '/', headers }, response) => {
    const address = URL.parse(url, 'http://tablet');
    if (!address) {
      response.writeHead(400).end();
      return;
    }
    if (address.pathname === '/') address.pathname = '/index.html';
    const file = await servePageFile(folder, address.href);
    const isKept = file.ok && !address.pathname.endsWith('index.html');
    const content = Buffer.from(await file.arrayBuffer());
    const isPacked =
      /\bgzip\b/.test(`${headers['accept-encoding']}`) &&
      PACKABLE.test(file.headers.get('Content-Type') ?? '');
    response.writeHead(file.status, {
      ...Object.fromEntries(file.headers),
      ...(isPacked && { 'Content-Encoding': 'gzip' }),
      'Cache-Control': isKept ? 'public, max-age=3600' : 'no-store',
    });
    response.end(isPacked ? await packed(content) : content);
  };
}
