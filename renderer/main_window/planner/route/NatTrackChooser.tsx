/*
 * Draws the tracks of one message as a row of toggles and reports the one pressed through
 * `onPick`. The choice isn't kept here: the pressed toggle follows from `selected`, so it moves
 * when the parent passes a new value. Tracks that don't fit the cruise altitude are marked but can
 * still be picked.
 */
import { cn } from '@app/ui/cn';
import { ToggleGroup, ToggleGroupItem } from '@app/ui/ToggleGroup';
import type { NatTrack } from '@common/plan/natTracks';
import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { trackAllowsLevel } from './natTracks';

interface NatTrackChooserProps {
  tracks: readonly NatTrack[];
  /**
   * May name a track of another message, in which case no toggle here is pressed.
   */
  selected: string | null;
  cruiseFt: number | null;
  /** Leaving the choice to the router is offered once. */
  offersAuto: boolean;
  disabled: boolean;
  /**
   * Called without a name for the automatic choice, and with the track's name otherwise.
   */
  onPick: (track?: string) => void;
}

/** No track is called so. */
const AUTO = 'auto';

/** The tracks of one message, and the levels that they are published for. */
export function NatTrackChooser({
  tracks,
  selected,
  cruiseFt,
  offersAuto,
  disabled,
  onPick,
}: NatTrackChooserProps) {
  const { t } = useTranslation();
  // Undefined when the selected track isn't among these. The group's value then falls back to
  // `AUTO` if that is offered and nothing is selected, or else to the empty string, so a track
  // chosen in another message doesn't show as automatic.
  const own = tracks.find(({ name }) => name === selected)?.name;
  return (
    <ToggleGroup
      type="single"
      variant="subtle"
      size="xs"
      className="flex-wrap"
      disabled={disabled}
      value={own ?? (offersAuto && !selected ? AUTO : '')}
      onValueChange={(name) => {
        // Pressing the chosen one again empties the group, which means nothing here.
        if (name) onPick(name === AUTO ? undefined : name);
      }}
    >
      {offersAuto && <ToggleGroupItem value={AUTO}>{t('planBuilder.tracks.auto')}</ToggleGroupItem>}
      {tracks.map((track) => {
        const levels = levelRange(track, t);
        const fits = trackAllowsLevel(track, cruiseFt);
        return (
          <ToggleGroupItem
            key={track.name}
            value={track.name}
            aria-label={t('planBuilder.tracks.track', { id: track.id })}
            title={levels}
            className={cn(!fits && 'inset-ring inset-ring-warning/60')}
          >
            <span className="font-semibold">{track.id}</span>
            {levels && (
              <span className={cn('text-2xs font-normal', !fits && 'text-warning')}>{levels}</span>
            )}
          </ToggleGroupItem>
        );
      })}
    </ToggleGroup>
  );
}

function levelRange({ levels }: NatTrack, t: TFunction): string | undefined {
  // Without this, `Math.min()` and `Math.max()` of nothing would give Infinity and -Infinity.
  // Undefined leaves out both the tooltip and the small figures.
  if (levels.length === 0) return undefined;
  // The order of the list doesn't matter, and gaps don't show: 350, 310 and 390 read as 310 to
  // 390.
  return t('planBuilder.tracks.levels', {
    from: Math.min(...levels),
    to: Math.max(...levels),
  });
}
