import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import type { GatewayMarker } from '@common/addons/gatewayMarker';
import { parseJson } from '@common/text/parseJson';
import { replaceFile } from '@core/files/replaceFile';
import { z } from 'zod';

/** Each airport from the Scenery Gateway has a pack of its own. */

const GATEWAY_ICAO = /^[A-Z0-9]{3,4}$/;

const markerSchema = z.object({
  sceneryId: z.number(),
  icao: z.string(),
  installedAt: z.string().catch(''),
});

/** In capitals; null for a code that no airport at the Gateway can have. */
export function gatewayIcao(icao: string): string | null {
  const code = icao.toUpperCase();
  return GATEWAY_ICAO.test(code) ? code : null;
}

export const gatewayFolderName = (icao: string) => `Gateway_${icao}`;

export const gatewayFolder = (xplanePath: string, icao: string) =>
  join(xplanePath, 'Custom Scenery', gatewayFolderName(icao));

const markerPath = (folder: string) => join(folder, 'corvane-gateway.json');

/** Null for an airport whose pack is not there, or is not ours. */
export async function readGatewayMarker(
  xplanePath: string,
  icao: string,
): Promise<GatewayMarker | null> {
  const code = gatewayIcao(icao);
  if (!code) return null;
  const text = await readFile(markerPath(gatewayFolder(xplanePath, code)), 'utf8').catch(() => '');
  const { data } = markerSchema.safeParse(parseJson(text));
  return data?.icao === code ? data : null;
}

export const writeGatewayMarker = (folder: string, marker: GatewayMarker): Promise<void> =>
  replaceFile(markerPath(folder), JSON.stringify(marker, null, 2));
