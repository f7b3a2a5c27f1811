/*
 * Shows one track in full beneath the choosers: a heading with badges, its points in order, its
 * connecting routes, and warnings. It holds no state and works all of it out from its props on
 * each render. Parts that have nothing to show are left out, so the block shrinks to the heading
 * and the points for a plain track.
 */
import { Badge } from '@app/ui/Badge';
import { flightLevelFigures } from '@common/nav/flightLevel';
import type { NatTrack, NatTrackMessage } from '@common/plan/natTracks';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { trackAllowsLevel } from './natTracks';

interface NatTrackDetailProps {
  track: NatTrack;
  /**
   * Comes from the message that holds the track. Only `upcoming` and `expired` earn a badge here.
   */
  status: NatTrackMessage['status'];
  /**
   * While this is null, the levels aren't checked and no level warning appears.
   */
  cruiseFt: number | null;
  /** The route follows only a part of the track. */
  isPartial: boolean;
}

/** The chosen track: its points, the routes that lead to it, and what speaks against it. */
export function NatTrackDetail({ track, status, cruiseFt, isPartial }: NatTrackDetailProps) {
  const { t } = useTranslation();
  const { id, levels, points, nars, feederFixes, pbcs } = track;
  // An empty list contributes `false`, which the filter removes, so the comma that joins the two
  // parts never stands alone.
  const connections = [
    nars.length > 0 && t('planBuilder.tracks.nar', { list: nars.join(' ') }),
    feederFixes.length > 0 && t('planBuilder.tracks.eurRts', { list: feederFixes.join(' ') }),
  ].filter(Boolean);
  // Both warnings can show at once, the level first. Each text also serves as its React key, so
  // the texts have to differ from one another. The cruise altitude is tested for null before
  // `flightLevelFigures` turns it into the figures for the text.
  const warnings = [
    cruiseFt !== null &&
      !trackAllowsLevel(track, cruiseFt) &&
      t('planBuilder.tracks.levelWarning', { cruise: flightLevelFigures(cruiseFt) }),
    isPartial && t('planBuilder.issues.trackPartial'),
  ].filter((warning) => warning !== false);

  // The points keep the order in which the track lists them. The level list names each published
  // level, where the chooser shows just the lowest and the highest.
  return (
    <div className="flex flex-col gap-1 border-t pt-1.5">
      <div className="flex flex-wrap items-center gap-1.5">
        <h5 className="font-medium">{t('planBuilder.tracks.track', { id })}</h5>
        {status === 'upcoming' && <Badge variant="info">{t('planBuilder.tracks.upcoming')}</Badge>}
        {status === 'expired' && (
          <Badge variant="secondary">{t('planBuilder.tracks.lastPublished')}</Badge>
        )}
        {pbcs && <Badge variant="outline">{t('planBuilder.tracks.pbcs')}</Badge>}
        {levels.length > 0 && (
          <span className="text-muted-foreground">
            {t('planBuilder.tracks.levelList', { levels: levels.join(' ') })}
          </span>
        )}
      </div>
      <p className="identifier">{points.map((point) => point.id).join(' ')}</p>
      {connections.length > 0 && (
        <p className="identifier text-2xs text-muted-foreground">{connections.join(', ')}</p>
      )}
      {warnings.map((warning) => (
        <p key={warning} className="flex gap-1.5 text-warning">
          <TriangleAlert aria-hidden className="size-3.5 shrink-0 translate-y-px" />
          {warning}
        </p>
      ))}
    </div>
  );
}
