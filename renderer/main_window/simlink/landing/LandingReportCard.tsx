/*
 * Floats a card over the map after a landing and takes it away again after a while. The landing
 * sits in the live flight store: its arrival mounts the card, and the timer and the close button
 * both dismiss it there, upon which the exit animation plays. The outer component decides whether
 * there is a card, the next one places it and follows the pointer, and the panel inside holds the
 * content and the buttons. A position saved in the map store takes precedence over the corner that
 * the CSS variables describe.
 */
import { useMapActions } from '@app/map/mapActions';
import { openLandingAirport } from '@app/stores/openLandingAirport';
import { useAppStore } from '@app/stores/useAppStore';
import { type ShownLanding, useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { LANDING_RATING_COLORS } from '@app/ui/landingRatings';
import { Panel } from '@app/ui/Panel';
import { raiseFloatingPanel } from '@app/ui/panels/raiseFloatingPanel';
import { useFloatingPosition } from '@app/ui/useFloatingPosition';
import { isMeasured, type MeasuredLanding } from '@common/sim/landing';
import { BookOpen, MapPin, PlaneLanding, X } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { CountedRate } from './CountedRate';
import { LandingImageButton } from './LandingImageButton';
import { LandingRatingBar } from './LandingRatingBar';
import { LandingStatsGrid } from './LandingStatsGrid';
import { landingRunwayText, touchdownPositionText } from './landingTexts';
import { UnmeasuredLanding } from './UnmeasuredLanding';

/**
 * Counted from the moment the landing was first shown, not from the last time the pointer left.
 */
const SHOWN_MS = 45_000;
/**
 * A pitch of 0 looks straight down on the touchdown point, and the way there takes two seconds.
 */
const TOUCHDOWN_CAMERA = { zoom: 15, pitch: 0, duration: 2000 };

/**
 * In the corner above the flight strip where there is no room beside it, but never below the panels at
 * the top. In a low window its figures scroll.
 */
const IN_CORNER = [
  'pointer-events-none @container absolute flex items-end-safe justify-end',
  'top-(--map-panel-top,4rem) right-(--map-profile-right,1rem) bottom-(--below) left-[var(--map-card-left,var(--map-profile-left,1rem))]',
  '[--below:var(--map-replay-bottom,1rem)]',
  'max-[104rem]:[--below:calc(var(--map-replay-bottom,1rem)+var(--map-strip-reach,5rem))]',
];
/** Between open panels it reaches the middle of the map, where the followed aircraft is. */
const BELOW_AIRCRAFT = '@max-[56rem]:max-h-[calc(50%-1.75rem)] @max-[56rem]:min-h-44';
/** The replay's controls reach into the corner of a small window. */
const ABOVE_REPLAY =
  'max-[84rem]:[--below:calc(var(--map-replay-bottom,1rem)+var(--map-strip-reach,5rem)+4.75rem)]';
/** Where it has no room beside the flight strip, it has none beside them either. */
const UNDER_MESSAGES = 'max-[104rem]:[anchor-name:--landing-card]';

/** The card that appears after a landing, if the settings ask for landing reports. */
export function LandingReportCard() {
  const isWanted = useSettingsStore((state) => state.flights.landingReport);
  const landing = useLiveFlightStore((state) => state.landing);
  // The condition stands inside AnimatePresence, as an early return would remove the card without
  // its exit animation. The key makes a further landing a new card, with its own timer and count,
  // instead of new figures in the old one.
  return (
    <AnimatePresence>
      {isWanted && landing && <FloatingCard key={landing.shownAt} landing={landing} />}
    </AnimatePresence>
  );
}

/**
 * The outer box only places the card. In the corner it spans a larger area and lets the pointer
 * through, so the map around the card stays usable, and the inner box takes pointer events back
 * for itself.
 */
function FloatingCard({ landing }: { landing: ShownLanding }) {
  const stored = useMapStore((state) => state.landingCardPosition);
  const savePosition = useMapStore((state) => state.setLandingCardPosition);
  // Gets the saved position and the way to save a new one, and gives back the ref and mouse
  // handlers for the inner box. While there is no position, the corner classes apply; once there
  // is one, left and top replace them.
  const card = useFloatingPosition(stored, savePosition);
  const { position } = card;
  // Selects only whether a replay is on, so its progress doesn't rerender the card. It matters in
  // the corner alone: a card with a position of its own ignores it.
  const isReplaying = useLiveFlightStore(({ replay }) => replay !== null);
  const setHovered = useDismissal(landing.shownAt);
  return (
    <div
      className={cn(
        'z-30 has-data-raised:z-35',
        position ? 'fixed max-w-[calc(100%-2rem)]' : [IN_CORNER, isReplaying && ABOVE_REPLAY],
      )}
      style={position ? { left: position.x, top: position.y } : undefined}
    >
      <div
        ref={card.stripRef}
        role="status"
        data-map-float=""
        data-landing-card=""
        className={cn(
          'pointer-events-auto flex max-h-full min-h-48 w-100 max-w-full cursor-grab select-none flex-col active:cursor-grabbing',
          BELOW_AIRCRAFT,
          !position && UNDER_MESSAGES,
        )}
        onMouseDown={card.handleMouseDown}
        onDoubleClick={card.handleDoubleClick}
        onPointerDownCapture={raiseFloatingPanel}
        onPointerEnter={() => setHovered(true)}
        onPointerLeave={() => setHovered(false)}
      >
        <motion.div
          className="flex min-h-0 flex-col"
          initial={{ opacity: 0, y: 24, scale: 0.97 }}
          animate={{ opacity: 1, y: 0, scale: 1, transition: { duration: 0.18 } }}
          exit={{ opacity: 0, y: 12, scale: 0.98, transition: { duration: 0.12 } }}
        >
          <LandingReportPanel landing={landing} />
        </motion.div>
      </div>
    </div>
  );
}

/** Ends the card after a while, but never under the pointer. Answers how to tell that it is there. */
function useDismissal(shownAt: number): (isHovered: boolean) => void {
  const [isHovered, setHovered] = useState(false);
  useEffect(() => {
    // No timer runs under the pointer. The cleanup of the previous effect has already stopped the
    // one that was going.
    if (isHovered) return;
    // The deadline doesn't move with the pointer. If it leaves 20 seconds after the card came, 25
    // remain; if it leaves after 60, the difference is negative, Math.max makes it 0 and the card
    // goes at once.
    const timer = setTimeout(
      () => useLiveFlightStore.getState().dismissLanding(),
      Math.max(0, shownAt + SHOWN_MS - Date.now()),
    );
    // Runs when the pointer enters, when shownAt changes and on unmounting, so no timer of this
    // card is left to dismiss a later landing.
    return () => clearTimeout(timer);
  }, [isHovered, shownAt]);
  return setHovered;
}

/**
 * Header, map button and logbook button serve measured and unmeasured landings alike. The figures
 * and the picture button need a measured one.
 */
function LandingReportPanel({ landing }: { landing: ShownLanding }) {
  const { t } = useTranslation();
  const { flightId, report } = landing;
  const { flyTo } = useMapActions();
  const showOnMap = () => {
    openLandingAirport(landing);
    // Comes after opening the airport, so the camera still heads for the touchdown point if that
    // step moves the map as well.
    flyTo({ latitude: report.lat, longitude: report.lon }, TOUCHDOWN_CAMERA);
  };
  // Checked once for the whole panel. Null means there is no rating, so the icon turns grey, a
  // notice replaces the figures and the picture button is left out.
  const measured = isMeasured(report) ? report : null;
  return (
    <Panel>
      <header className="flex h-9 shrink-0 items-center gap-2 border-b pr-1 pl-3">
        <PlaneLanding
          aria-hidden
          className={cn(
            'size-4 shrink-0',
            measured ? LANDING_RATING_COLORS[measured.rating].text : 'text-muted-foreground',
          )}
        />
        <h2 className="text-xs font-semibold uppercase">{t('landing.title')}</h2>
        <span className="truncate text-xs text-muted-foreground">
          {landingRunwayText(t, report)}
        </span>
        <IconButton
          size="icon-xs"
          className="ml-auto"
          label={t('landing.dismiss')}
          onClick={() => useLiveFlightStore.getState().dismissLanding()}
        >
          <X />
        </IconButton>
      </header>
      <div className="flex min-h-0 flex-col gap-3 overflow-y-auto p-3">
        {measured ? (
          <LandingFigures report={measured} />
        ) : (
          <div>
            <UnmeasuredLanding />
          </div>
        )}
      </div>
      <footer className="flex shrink-0 flex-wrap gap-1 border-t p-1.5">
        <Button variant="ghost" size="xs" onClick={showOnMap}>
          <MapPin />
          {t('landing.showOnMap')}
        </Button>
        {measured && <LandingImageButton variant="ghost" report={measured} area="landing_report" />}
        <Button
          variant="ghost"
          size="xs"
          className="ml-auto"
          onClick={() => useAppStore.getState().openLogbook('flights', flightId)}
        >
          <BookOpen />
          {t('logbook.title')}
        </Button>
      </footer>
    </Panel>
  );
}

/**
 * The rate starts counting on mounting and takes 0.8 seconds; the statistics fade in after 0.2,
 * while it is still running. As the card is keyed by its landing, this plays once for each card
 * and not on a rerender.
 */
function LandingFigures({ report }: { report: MeasuredLanding }) {
  const { t } = useTranslation();
  const { text: color } = LANDING_RATING_COLORS[report.rating];
  // Stands alone here because the header already names the runway. Without a position the
  // paragraph is left out, so it takes up no empty line.
  const position = touchdownPositionText(t, report);
  return (
    <>
      <div>
        <div className="flex items-baseline gap-1.5">
          <CountedRate
            rateFpm={report.touchdownRateFpm}
            className={cn('text-3xl leading-none font-bold', color)}
          />
          <span className="text-sm text-muted-foreground">{t('units.fpm')}</span>
          <Badge variant="outline" className={cn('ml-auto self-center border-current/40', color)}>
            {t(`landing.rating.${report.rating}`)}
          </Badge>
        </div>
        {position && <p className="mt-1.5 truncate text-xs text-muted-foreground">{position}</p>}
      </div>
      <LandingRatingBar report={report} compact />
      <motion.div
        initial={{ opacity: 0, y: 6 }}
        animate={{ opacity: 1, y: 0, transition: { delay: 0.2, duration: 0.18 } }}
      >
        <LandingStatsGrid report={report} />
      </motion.div>
    </>
  );
}
