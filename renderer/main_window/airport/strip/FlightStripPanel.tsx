/*
 * Places the flight strip over the map, docked at the bottom or wherever the user dragged it, and
 * gives it the buttons that act on the map. The map store holds the dragged position, and a null
 * position means docked. While the strip is open in a window of its own on this computer, the
 * panel shrinks to the follow button, which needs this map.
 */
import { toggleFollowPlane } from '@app/map/aircraft/ownship/useFollowPlane';
import { useMap } from '@app/map/MapContext';
import { useFlightStripWindowOpen } from '@app/queries/useFlightStripWindow';
import { useMapStore } from '@app/stores/useMapStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useXPlaneStateStore } from '@app/stores/useXPlaneStateStore';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { DesktopOnly } from '@app/ui/DesktopOnly';
import { IconButton } from '@app/ui/IconButton';
import { raiseFloatingPanel } from '@app/ui/panels/raiseFloatingPanel';
import { useFloatingPosition } from '@app/ui/useFloatingPosition';
import { Crosshair, PictureInPicture2 } from 'lucide-react';
import { AnimatePresence, motion } from 'motion/react';
import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { FlightStrip } from './FlightStrip';
import { useStripRoom } from './useStripRoom';

/** The flight strip over the map, while the own aircraft is shown. */
export function FlightStripPanel() {
  // Both conditions must hold. When either ends, AnimatePresence keeps the strip mounted until its
  // exit animation has run.
  const isTracking = useMapStore((state) => state.showPlaneTracker);
  const isConnected = useXPlaneStateStore((state) => state.connected);
  return (
    <AnimatePresence>{isTracking && isConnected && <FloatingStrip key="strip" />}</AnimatePresence>
  );
}

function FloatingStrip() {
  // With the window open, the desktop app shows only the follow button here, while a remote client
  // goes on showing the full strip.
  const isWindowOpen = useFlightStripWindowOpen();
  // It lies on the computer's screen, and a tablet keeps its own strip.
  const hasWindow = isWindowOpen && !appAPI.isRemoteClient;
  // Applied as CSS zoom on the inner element, so the card's layout size grows with it, which a
  // transform wouldn't do. The coordinates on the outer element stay unscaled.
  const scale = useSettingsStore((settings) => settings.flightStrip.scale);
  // Kept in the store because this component unmounts whenever the connection or the tracker goes
  // off, and the strip should come back where it was.
  const stored = useMapStore((state) => state.flightStripPosition);
  const savePosition = useMapStore((state) => state.setFlightStripPosition);
  // Supplies the position and the drag handlers. The handlers and stripRef belong on the inner
  // card, while the position styles the outer element around it.
  const card = useFloatingPosition(stored, savePosition);
  // Docked, the outer element spans the free width of the map, so it lets the pointer through and
  // only the card inside takes it. Once dragged, it is fixed at x and y and only as wide as the
  // card. The messages' anchor follows too: in a window 800 high, a card at y 500 carries it and
  // one at y 300 doesn't.
  const isDocked = card.position === null;
  const place = useStripRoom(isDocked);
  return (
    <div
      ref={place}
      data-map-float=""
      className={cn(
        'z-20 data-raised:z-35',
        isDocked
          ? 'pointer-events-none @container absolute flex justify-center-safe after:w-(--map-strip-x)'
          : 'fixed w-max',
      )}
      style={card.position ? { left: card.position.x, top: card.position.y } : DOCKED_PLACE}
      onPointerDownCapture={raiseFloatingPanel}
    >
      {/* biome-ignore lint/a11y/noStaticElementInteractions: only the pointer drags a card */}
      <div
        ref={card.stripRef}
        data-testid="flight-strip"
        {...(isDocked && { 'data-map-dock': 'bottom' })}
        className={cn(
          'pointer-events-auto w-max max-w-full shrink-0 cursor-grab select-none active:cursor-grabbing',
          // Messages come up from the bottom, and stand above it.
          (!card.position || card.position.y > innerHeight / 2) && '[anchor-name:--under-messages]',
        )}
        onMouseDown={card.handleMouseDown}
        onDoubleClick={card.handleDoubleClick}
      >
        <motion.div
          style={{ zoom: scale }}
          initial={{ opacity: 0, y: 16 }}
          animate={{ opacity: 1, y: 0, transition: { duration: 0.18 } }}
          exit={{ opacity: 0, y: 8, transition: { duration: 0.12 } }}
        >
          {hasWindow ? (
            // What its own window can't do for this map.
            <div className="rounded-md border bg-popover p-1 shadow-md">
              <FollowButton />
            </div>
          ) : (
            <FlightStrip actions={<MapActions />} />
          )}
        </motion.div>
      </div>
    </div>
  );
}

/** Above the scale and the credits, in the middle of what the docks leave of the map. */
const DOCKED_PLACE: CSSProperties = {
  left: 'calc(var(--map-profile-left, 4.5rem) + var(--map-strip-x, 0px))',
  right: 'var(--map-profile-right, 1rem)',
  bottom: 'calc(var(--map-replay-bottom, 1rem) + 1.75rem)',
};

/**
 * Passed to the strip as its last child, so these buttons keep their full strength while the
 * readouts are dimmed. Opening the separate window makes the panel drop this group and show the
 * follow button alone.
 */
function MapActions() {
  const { t } = useTranslation();
  return (
    <div className="flex items-center gap-0.5">
      <FollowButton />
      <DesktopOnly>
        <IconButton
          size="icon-xs"
          label={t('flightStrip.detach')}
          onClick={() => void appAPI.openFlightStripWindow()}
        >
          <PictureInPicture2 />
        </IconButton>
      </DesktopOnly>
    </div>
  );
}

/**
 * Used both within the strip and alone when the strip has its own window, so it fetches the map
 * and the follow state itself rather than taking props.
 */
function FollowButton() {
  const { t } = useTranslation();
  const map = useMap();
  // Drives the label, the tooltip, the pressed state and the pulse. The label is also set as
  // aria-label, because the visible text is hidden altogether in a narrow container and only the
  // icon is left.
  const isFollowing = useMapStore((state) => state.followPlane);
  return (
    <Button
      variant="ghost"
      size="xs"
      tooltip={t(isFollowing ? 'flightStrip.followingTooltip' : 'flightStrip.centerTooltip')}
      aria-label={t(isFollowing ? 'flightStrip.following' : 'flightStrip.center')}
      aria-pressed={isFollowing}
      onClick={() => toggleFollowPlane(map)}
    >
      <Crosshair className={cn(isFollowing && 'animate-pulse motion-reduce:animate-none')} />
      {/* As wide as the longer text, so that a press never wraps the strip. */}
      <span className="grid text-left *:[grid-area:1/1] @max-[50rem]:hidden">
        <span className={cn(isFollowing && 'invisible')}>{t('flightStrip.center')}</span>
        <span className={cn(!isFollowing && 'invisible')}>{t('flightStrip.following')}</span>
      </span>
    </Button>
  );
}
