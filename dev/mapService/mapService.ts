/*
 * Runs a small HTTP server on this machine that answers in place of map hosts. startMapService
 * builds the table of routes once, so requests share one source of tiles. Each path goes through
 * that table to a style, a vector tile or a picture, or ends in a 404. The caller gets the address
 * and a way to close the server.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { drawImagery } from './imagery';
import { isStyleName, worldStyle } from './styles';
import { createWorldTiles, encodeVectorTile } from './worldTiles';

const HOST = '127.0.0.1';
const TILES = 'https://tiles.openfreemap.org/planet/{z}/{x}/{y}.pbf';

interface MapService {
  url: string;
  close: () => void;
}

interface Answer {
  type: string;
  content: string | Uint8Array;
}

/**
 * Stands in for the outside map services. A path begins with the host that it stands in for, and
 * goes on as the path there.
 */
export async function startMapService(port = 0): Promise<MapService> {
  const answer = createAnswers();
  const server = createServer(({ url = '' }, response) => {
    const found = answer(url);
    // Set before the branch, so a 404 carries it too; a page from another origin could not read
    // the answer without it.
    response.setHeader('Access-Control-Allow-Origin', '*');
    if (!found) response.writeHead(404).end();
    else response.writeHead(200, { 'Content-Type': found.type }).end(found.content);
  });
  // Until the server listens it has no address. With port 0 the system picks a free port, which is
  // read back below.
  await new Promise<void>((resolve) => server.listen(port, HOST, resolve));
  const address = server.address() as AddressInfo;
  return {
    url: `http://${HOST}:${address.port}`,
    close() {
      // server.close waits for open connections to end, so these are cut first.
      server.closeAllConnections();
      server.close();
    },
  };
}

function createAnswers(): (path: string) => Answer | null {
  const tileAt = createWorldTiles();
  const routes: [pattern: RegExp, answer: (...parts: string[]) => Answer | null][] = [
    [
      /^\/tiles\.openfreemap\.org\/styles\/(\w+)$/,
      (name = '') =>
        isStyleName(name)
          ? { type: 'application/json', content: JSON.stringify(worldStyle(name, TILES)) }
          : null,
    ],
    [
      /^\/tiles\.openfreemap\.org\/planet\/(\d+)\/(\d+)\/(\d+)\.pbf$/,
      (zoom, x, y) => ({
        type: 'application/x-protobuf',
        content: encodeVectorTile(tileAt({ zoom: Number(zoom), x: Number(x), y: Number(y) })),
      }),
    ],
    [
      /^\/server\.arcgisonline\.com\/.*\/World_Imagery\/.*\/(\d+)\/(\d+)\/(\d+)$/,
      (zoom, y, x) => {
        // Here the row comes before the column.
        const address = { zoom: Number(zoom), x: Number(x), y: Number(y) };
        return { type: 'image/png', content: drawImagery(address, tileAt(address)) };
      },
    ],
  ];
  return (path) => {
    for (const [pattern, answer] of routes) {
      // The first match decides, even if its answer is null, as for an unknown style.
      const match = pattern.exec(path);
      if (match) return answer(...match.slice(1));
    }
    return null;
  };
}
