import type { CloudSource, TileAddress } from './cloudSatellites';

export type CloudTileRequest =
  ({ type: 'tile'; id: number } & TileAddress) | { type: 'abort'; id: number };

export type CloudTileReply = { id: number } & (
  | {
      bitmap: ImageBitmap;
      /** Whether each satellite's service answered, be it that there is no picture. */
      answers: [source: CloudSource, isAnswered: boolean][];
    }
  | { error: string }
);
