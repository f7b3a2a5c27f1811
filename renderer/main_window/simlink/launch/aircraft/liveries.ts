import { DEFAULT_LIVERY } from '@app/stores/launch/useLaunchStore';
import type { AircraftLivery, ScannedAircraft } from '@common/sim/scannedAircraft';

/** The aircraft's own paint has no picture but the aircraft's. */
export const liveryPicture = (
  { name, previewImage }: AircraftLivery,
  aircraft: ScannedAircraft,
): string | null => previewImage ?? (name === DEFAULT_LIVERY ? aircraft.previewImage : null);

/** The first one where the chosen livery is gone. */
export const chosenLiveryIndex = ({ liveries }: ScannedAircraft, chosen: string): number =>
  Math.max(
    0,
    liveries.findIndex(({ name }) => name === chosen),
  );
