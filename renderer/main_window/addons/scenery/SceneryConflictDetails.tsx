/*
 * Turns the conflicts of one pack into a two-column list, with the airport or tile at the left and
 * a sentence about the other packs at the right. Airports come first, then tiles.
 */
import type { SceneryConflicts } from '@common/addons/sceneryPack';
import { useTranslation } from 'react-i18next';

interface SceneryConflictDetailsProps {
  folderName: string;
  conflicts: SceneryConflicts;
}

/** Which airports and tiles other packs have too, and whose X-Plane shows. */
export function SceneryConflictDetails({ folderName, conflicts }: SceneryConflictDetailsProps) {
  const { t } = useTranslation();
  // For the folder "A" with others "B" and "C": no winner says that all are off and names "B, C";
  // winner "A" says this one wins over "B, C"; winner "B" names "B" alone.
  const airportText = (winner: string | null, others: string[]) => {
    const packs = others.join(', ');
    if (winner === null) return t('addonManager.scenery.conflicts.airportAllOff', { packs });
    return winner === folderName
      ? t('addonManager.scenery.conflicts.airportThisWins', { packs })
      : t('addonManager.scenery.conflicts.airportOtherWins', { pack: winner });
  };
  // Tiles carry no winner here, so they all get the same sentence. `what` is also the row's key
  // and has to be unique across both kinds.
  const rows = [
    ...conflicts.duplicateAirports.map(({ icao, winner, others }) => ({
      what: icao,
      text: airportText(winner, others),
    })),
    ...conflicts.duplicateTiles.map(({ tile, others }) => ({
      what: tile,
      text: t('addonManager.scenery.conflicts.tile', { packs: others.join(', ') }),
    })),
  ];

  return (
    <>
      <h3 className="section-heading pb-1.5">{t('addonManager.scenery.conflicts.title')}</h3>
      <dl className="grid grid-cols-[auto_1fr] gap-x-3 gap-y-1.5 text-xs">
        {rows.map(({ what, text }) => (
          <div key={what} className="contents">
            <dt className="identifier font-medium">{what}</dt>
            <dd className="min-w-0 break-words text-muted-foreground">{text}</dd>
          </div>
        ))}
      </dl>
    </>
  );
}
