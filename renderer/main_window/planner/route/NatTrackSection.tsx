/*
 * Picks which track messages to show for one direction and lays out a header and a chooser for
 * each, with the details of the selected track below. The feed, the selection and the route's
 * issues come in as props, while the cruise altitude and the routing state are read from the plan
 * builder's store. A pick goes straight up through `onPick`, and the display changes once a new
 * `selected` comes back down.
 */
import { Spinner } from '@app/ui/Spinner';
import { Tooltip, TooltipContent, TooltipTrigger } from '@app/ui/Tooltip';
import type { NatTrackFeed } from '@common/plan/natTracks';
import type { RouteIssue } from '@common/plan/routeResolution';
import type { TrackDirection } from '@common/plan/trackDirection';
import { Waves } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { NatTrackChooser } from './NatTrackChooser';
import { NatTrackDetail } from './NatTrackDetail';
import { NatTrackMessageHeader } from './NatTrackMessageHeader';
import { natMessagesForDirection } from './natTracks';

interface NatTrackSectionProps {
  feed: NatTrackFeed;
  direction: TrackDirection;
  /** The track that the route names. */
  selected: string | null;
  /**
   * Searched for `trackPartial`, which becomes a warning in the details.
   */
  routeIssues: readonly RouteIssue[];
  /** Without a track, the router chooses. */
  onPick: (track?: string) => void;
}

/** The organised tracks across the North Atlantic, one of which the route may follow. */
export function NatTrackSection({
  feed,
  direction,
  selected,
  routeIssues,
  onPick,
}: NatTrackSectionProps) {
  const { t } = useTranslation();
  const cruiseFt = usePlanBuilderStore((state) => state.cruiseAltitudeFt);
  // While the router works, the choosers are disabled and a spinner shows, so no second pick can
  // come in before it ends.
  const isRouting = usePlanBuilderStore((state) => state.autoRouting);
  const { current, upcoming, expired } = natMessagesForDirection(feed, direction);
  // The current set stays ahead of the upcoming one. The first message in the list is the one
  // whose chooser offers the automatic choice, so this order decides where it appears.
  const inForce = [current, upcoming].filter((message) => message !== undefined);
  // An expired set stands in when neither of the others exists. With none of the three the list is
  // empty, and a line of text takes the place of the choosers.
  const messages = inForce.length > 0 || !expired ? inForce : [expired];
  // Takes the first match, so a name found in both the current and the upcoming set gets the
  // current one's details, though both choosers mark it. The status is carried along because the
  // details need it. `chosen` is undefined when no shown message has the track, and the details
  // are then left out.
  const [chosen] = messages.flatMap(({ status, tracks }) =>
    tracks.filter(({ name }) => name === selected).map((track) => ({ status, track })),
  );

  // With no messages to show, the feed's error is given as the reason only if the feed holds no
  // messages at all. If it has some, but none for this direction, the text says that there are
  // none.
  return (
    <section
      aria-label={t('planBuilder.tracks.title')}
      className="flex flex-col gap-1.5 rounded-md border bg-card px-2.5 py-2 text-xs"
    >
      <div className="flex items-center gap-1.5">
        <Waves aria-hidden className="size-3.5 text-muted-foreground" />
        <Tooltip>
          <TooltipTrigger asChild>
            <h4 className="font-medium underline decoration-dotted underline-offset-3">
              {t('planBuilder.tracks.title')}
            </h4>
          </TooltipTrigger>
          <TooltipContent>{t('planBuilder.tracks.hint')}</TooltipContent>
        </Tooltip>
        <span className="text-muted-foreground">{t(`planBuilder.tracks.${direction}`)}</span>
        {isRouting && <Spinner className="ml-auto size-3.5" />}
      </div>
      {messages.length === 0 && (
        <p className="text-muted-foreground">
          {feed.error && feed.messages.length === 0
            ? t('planBuilder.tracks.unavailable', { reason: feed.error })
            : t(`planBuilder.tracks.none.${direction}`)}
        </p>
      )}
      {messages.map((message, index) => (
        <div key={message.status} className="flex flex-col gap-1">
          <NatTrackMessageHeader message={message} direction={direction} />
          <NatTrackChooser
            tracks={message.tracks}
            selected={selected}
            cruiseFt={cruiseFt}
            offersAuto={index === 0}
            disabled={isRouting}
            onPick={onPick}
          />
        </div>
      ))}
      {chosen && (
        <NatTrackDetail
          track={chosen.track}
          status={chosen.status}
          cruiseFt={cruiseFt}
          isPartial={routeIssues.includes('trackPartial')}
        />
      )}
    </section>
  );
}
