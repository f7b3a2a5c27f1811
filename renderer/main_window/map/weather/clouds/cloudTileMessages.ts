import type { TileAddress } from './cloudSatellites';

export type CloudTileRequest =
  ({ type: 'tile'; id: number } & TileAddress) | { type: 'abort'; id: number };

export type CloudTileReply = { id: number } & (
  | {
      /** Safari draws no bitmap that a worker made. */
      clouds: ImageData;
      /** Whether each satellite's service answered, be it that there is no picture. */
      isComplete: boolean;
    }
  | { error: string }
);
