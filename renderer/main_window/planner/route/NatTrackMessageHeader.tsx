/*
 * Draws the line above a set of tracks: its status, its period of validity, and, where present, a
 * message identifier and remarks. An expired set is worded as the last one published, with a
 * tooltip about the next set for the direction. The remarks stay behind a button that opens a
 * popover, so long text doesn't push the tracks down.
 */
import { Badge } from '@app/ui/Badge';
import { IconButton } from '@app/ui/IconButton';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import type { NatTrackMessage } from '@common/plan/natTracks';
import type { TrackDirection } from '@common/plan/trackDirection';
import { FileText } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { natMessageWindow } from './natTracks';

interface NatTrackMessageHeaderProps {
  message: NatTrackMessage;
  /**
   * Used just for an expired message, where it picks the tooltip's text.
   */
  direction: TrackDirection;
}

/** From when to when a set of tracks holds, and what its publisher remarks. */
export function NatTrackMessageHeader({ message, direction }: NatTrackMessageHeaderProps) {
  const { t } = useTranslation();
  // `tmi` is compared with null and `remarks` with the empty string, and each of those values
  // hides its own part of the line.
  const { status, validFrom, validTo, tmi, remarks } = message;
  // Apart from `expired`, the status is itself the last part of the translation key, so a new
  // status needs a text under `planBuilder.tracks`. In the popover, `whitespace-pre-wrap` keeps
  // the line breaks of the remarks while wrapping long lines.
  return (
    <div className="flex min-h-6 items-center gap-1.5 text-muted-foreground">
      {status === 'expired' ? (
        <Tooltip>
          <TooltipTrigger asChild>
            <span className="underline decoration-dotted underline-offset-3">
              {t('planBuilder.tracks.lastPublished')}
            </span>
          </TooltipTrigger>
          <TooltipContent>{t(`planBuilder.tracks.nextSet.${direction}`)}</TooltipContent>
        </Tooltip>
      ) : (
        <span>{t(`planBuilder.tracks.${status}`)}</span>
      )}
      <span className="font-medium text-foreground">{natMessageWindow(validFrom, validTo)}</span>
      {tmi !== null && <Badge variant="secondary">{t('planBuilder.tracks.tmi', { tmi })}</Badge>}
      {remarks !== '' && (
        <Popover>
          <PopoverTrigger asChild>
            <IconButton
              size="icon-xs"
              className="-my-1 -mr-1 ml-auto"
              label={t('planBuilder.tracks.remarks')}
            >
              <FileText />
            </IconButton>
          </PopoverTrigger>
          <PopoverContent align="end" className="w-80">
            <h5 className="mb-1.5 text-xs font-semibold">{t('planBuilder.tracks.remarks')}</h5>
            <pre className="max-h-64 overflow-y-auto font-mono text-2xs whitespace-pre-wrap">
              {remarks}
            </pre>
          </PopoverContent>
        </Popover>
      )}
    </div>
  );
}
