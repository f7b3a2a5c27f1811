import { destinationPoint } from '@common/geo/greatCircle';
import { magneticToTrue } from '@common/geo/magneticCourse';
import type { Position } from '@common/geo/position';

/**
 * Names that tell where an ocean point lies: 5720N is 57° north and 20° west, 57N20 lies a hundred
 * degrees farther, H5720 half a degree farther north. In place of N there can be E for north and east,
 * S for south and east, and W for south and west.
 */
export function placeOfOceanPoint(name: string): Position | null {
  const [, half = '', latitude, far = '', longitude, near = ''] =
    /^(H?)(\d\d)([NESW]?)(\d\d)([NESW]?)$/.exec(name) ?? [];
  const letter = half + far + near;
  if (letter.length !== 1) return null;
  return {
    latitude: (Number(latitude) + (half ? 0.5 : 0)) * ('SW'.includes(letter) ? -1 : 1),
    longitude: (Number(longitude) + (far ? 100 : 0)) * ('ES'.includes(letter) ? 1 : -1),
  };
}

const BEARING_AND_DISTANCE = /^([A-Z]{2,5})(\d{3})(\d{3})$/;

/** "RID045020" lies 20 miles from RID, on a magnetic bearing of 45°. */
export function placeFromFix(
  name: string,
  findFix: (id: string) => Position | null,
): Position | null {
  const [, id, bearing, distanceNm] = BEARING_AND_DISTANCE.exec(name) ?? [];
  const fix = id ? findFix(id) : null;
  if (!fix || Number(bearing) > 360) return null;
  const trueBearing = magneticToTrue(Number(bearing), fix.latitude, fix.longitude);
  return destinationPoint(fix, trueBearing, Number(distanceNm));
}
