/*
 * Names the scenery pack that provides an airport, taken from the cached scenery list, which it
 * never loads itself.
 */
import { addonQueryKeys } from '@app/queries/addonQueryKeys';
import { packForAirport } from '@common/addons/packForAirport';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { skipToken, useQuery } from '@tanstack/react-query';
import { useTranslation } from 'react-i18next';

interface SceneryPackLineProps {
  icao: string;
}

/** The pack that a custom airport comes from, once the add-on manager has read X-Plane's list. */
export function SceneryPackLine({ icao }: SceneryPackLineProps) {
  const { t } = useTranslation();
  // skipToken keeps this query from fetching. It only watches the cache entry, so the line appears
  // when something else has filled it.
  const { data: packs } = useQuery<SceneryPack[]>({
    queryKey: addonQueryKeys.sceneryList,
    queryFn: skipToken,
  });
  const found = packs && packForAirport(packs, icao);
  if (!found) return null;
  // Without a winner the text gets an empty name.
  const pack = found.winner ?? '';
  return (
    <p className="truncate text-xs text-muted-foreground" title={pack}>
      {found.count > 1
        ? t('airportInfo.sceneryPackShadowed', { pack, count: found.count })
        : t('airportInfo.sceneryPack', { pack })}
    </p>
  );
}
