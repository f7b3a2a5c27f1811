import type { RequestListener } from 'node:http';
import { servePageFile } from '@core/startup/pageFiles';

/** Gives browsers the built front end. Its page is asked for anew each time, as it names the rest. */
export function serveRendererFiles(folder: string): RequestListener {
  return async ({ url = '/' }, response) => {
    const address = URL.parse(url, 'http://tablet');
    if (!address) {
      response.writeHead(400).end();
      return;
    }
    if (address.pathname === '/') address.pathname = '/index.html';
    const file = await servePageFile(folder, address.href);
    const isKept = file.ok && !address.pathname.endsWith('index.html');
    response.writeHead(file.status, {
      ...Object.fromEntries(file.headers),
      'Cache-Control': isKept ? 'public, max-age=3600' : 'no-store',
    });
    response.end(Buffer.from(await file.arrayBuffer()));
  };
}
