/*
 * Checks how a place is turned into one sample of an elevation tile and its metres into feet, with
 * the tile source mocked so that the tile's numbers are known.
 */
import { getDemSource } from '@app/map/basemap/demSource';
import { expect, test, vi } from 'vitest';
import { readGroundElevationFt } from './groundElevation';

vi.mock('@app/map/basemap/demSource');

test('the ground is read where the place lies on its tile', async () => {
  const getDemTile = vi.fn(async () => ({
    width: 2,
    height: 2,
    data: Float32Array.of(10, 3463, 30, 40),
  }));
  vi.mocked(getDemSource, { partial: true }).mockReturnValue({ getDemTile });
  const abort = new AbortController();
  const jungfraujoch = { latitude: 46.5475, longitude: 7.985 };
  expect(await readGroundElevationFt(jungfraujoch, abort)).toBe(11_362);
  expect(getDemTile).toHaveBeenCalledExactlyOnceWith(10, 534, 362, abort);

  // A tile that fails with a 404 counts as missing, and the ground is then taken as 0 ft instead
  // of the error being passed on.
  getDemTile.mockRejectedValue(new Error('tile 404'));
  expect(await readGroundElevationFt({ latitude: 30, longitude: -40 }, abort), 'at sea').toBe(0);
});
