import { DEFAULT_LIVERY } from '@app/stores/launch/useLaunchStore';
import type { AircraftLivery, ScannedAircraft } from '@common/sim/scannedAircraft';
import type { TFunction } from 'i18next';

/** The aircraft's own paint has no picture but the aircraft's. */
export const liveryPicture = (
  { name, previewImage }: AircraftLivery,
  aircraft: ScannedAircraft,
): string | null => previewImage ?? (name === DEFAULT_LIVERY ? aircraft.previewImage : null);

export const liveryTitle = ({ name, displayName }: AircraftLivery, t: TFunction): string =>
  name === DEFAULT_LIVERY ? t('launcher.liveries.default') : displayName;

/** The first one where the chosen livery is gone. */
export const chosenLiveryIndex = ({ liveries }: ScannedAircraft, chosen: string): number =>
  Math.max(
    0,
    liveries.findIndex(({ name }) => name === chosen),
  );
