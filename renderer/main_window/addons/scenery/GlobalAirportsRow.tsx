/*
 * Draws the list row for X-Plane's own airports by filling the shared row frame with a globe and a
 * translated name. Place and toggle pass straight through to the frame.
 */
import { cn } from '@app/ui/cn';
import type { SceneryPack } from '@common/addons/sceneryPack';
import { Globe } from 'lucide-react';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { SceneryRowFrame, type SceneryRowPlace } from './SceneryRowFrame';

interface GlobalAirportsRowProps extends SceneryRowPlace {
  pack: SceneryPack;
  /**
   * Not touched by the row itself. As the row is memoized, a new function at each render of the
   * parent would draw it again.
   */
  onToggle: (folderName: string) => void;
}

/** X-Plane's own airports, which have a place in the list too. */
export const GlobalAirportsRow = memo(function GlobalAirportsRow({
  pack: { folderName, enabled },
  ...row
}: GlobalAirportsRowProps) {
  const { t } = useTranslation();
  const name = t('addonManager.scenery.globalAirports');
  return (
    <SceneryRowFrame folderName={folderName} name={name} enabled={enabled} {...row}>
      <span
        className={cn('flex items-center gap-2 font-medium', !enabled && 'text-muted-foreground')}
      >
        <span className="grid w-22 place-items-center">
          <Globe aria-hidden className="size-4 text-info" />
        </span>
        {name}
      </span>
    </SceneryRowFrame>
  );
});
