/*
 * Shows the bar that steers a flight replay, and nothing while no replay with a track is held. The
 * replay lives in the live flight store: the outer component subscribes to it and hands it down,
 * the bar derives times and position from the track and cursor, and its buttons and slider write
 * back through the store's actions. That write brings the next render, so the bar keeps no state
 * of its own. Moving the cursor while playing is not done here.
 */
import { replayPositionAt } from '@app/map/aircraft/replay/replayPosition';
import {
  type FlightReplay,
  REPLAY_SPEEDS,
  type ReplaySpeed,
  useLiveFlightStore,
} from '@app/stores/useLiveFlightStore';
import { Button } from '@app/ui/Button';
import { IconButton } from '@app/ui/IconButton';
import { Panel } from '@app/ui/Panel';
import { Slider } from '@app/ui/Slider';
import { formatGrouped } from '@app/units/formatNumber';
import { clamp } from '@common/math/clamp';
import { Crosshair, Pause, Play, X } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { formatClockDuration } from './formatClockDuration';

/**
 * One press of an arrow key on the slider moves the replay by this much.
 */
const STEP_MS = 1000;

/** The controls of a flight replay, above the profile and the flight strip, and beside the compass. */
export function ReplayControls() {
  // Subscribes to the replay alone, so other changes in the store don't draw the bar again.
  const replay = useLiveFlightStore((state) => state.replay);
  // With an empty track there is neither a start nor an end to lay the slider between.
  if (!replay || replay.track.length === 0) return null;
  return (
    <div
      className="pointer-events-none absolute z-20 flex before:min-w-[calc(5.875rem+var(--map-corner-x,0px))] before:flex-1 after:flex-1"
      style={{
        left: 'var(--map-profile-left, 4.5rem)',
        right: 'var(--map-profile-right, 1rem)',
        bottom: 'calc(var(--map-replay-bottom, 1rem) + var(--map-strip-reach, 5rem))',
      }}
    >
      <ReplayBar replay={replay} />
    </div>
  );
}

/**
 * Expects a track with at least one point, which the caller has checked. The slider counts from 0
 * at the first point, while the store's cursor is in the time of the track, so the start is
 * subtracted for display and added again on a change. With a track from 5000 to 65000 and the
 * cursor at 6000, the slider stands at 1000 of 60000.
 */
function ReplayBar({ replay }: { replay: FlightReplay }) {
  const { t } = useTranslation();
  const { track, cursorMs, playing, speed, follow } = replay;
  // Taken without a subscription, as these are actions and not values to be drawn.
  const { setReplayPlaying, setReplaySpeed, setReplayFollow, setReplayCursor, stopReplay } =
    useLiveFlightStore.getState();
  // The first item of a track point is its time in milliseconds.
  const startMs = track[0]?.[0] ?? cursorMs;
  const endMs = track.at(-1)?.[0] ?? cursorMs;
  // A track of a single point lasts 0 ms; the floor of 1 still gives the slider a maximum above
  // its minimum.
  const totalMs = Math.max(1, endMs - startMs);
  // A cursor before the first point or after the last is shown at that end of the slider.
  const elapsedMs = clamp(cursorMs - startMs, 0, totalMs);
  // Where this yields nothing, altitude and speed are left out of the bar.
  const position = replayPositionAt(track, cursorMs);
  return (
    <Panel
      data-map-dock="bottom"
      className="@container pointer-events-auto w-120 min-w-0 animate-appear gap-1 px-2 py-1.5 [--appear-from:0_8px] [anchor-name:--under-messages]"
    >
      <div className="flex items-center gap-1">
        <IconButton
          size="icon-xs"
          label={playing ? t('replay.pause') : t('replay.play')}
          onClick={() => setReplayPlaying(!playing)}
        >
          {playing ? <Pause /> : <Play />}
        </IconButton>
        <Button
          variant="ghost"
          size="xs"
          className="w-11"
          tooltip={t('replay.speedTooltip')}
          aria-label={t('common.labelled', {
            label: t('replay.speedTooltip'),
            value: t('replay.speed', { speed }),
          })}
          onClick={() => setReplaySpeed(nextSpeed(speed))}
        >
          {t('replay.speed', { speed })}
        </Button>
        <IconButton
          size="icon-xs"
          label={t('replay.follow')}
          aria-pressed={follow}
          onClick={() => setReplayFollow(!follow)}
        >
          <Crosshair />
        </IconButton>
        <span className="ml-2 hidden text-sm whitespace-nowrap text-muted-foreground @[17rem]:inline">
          <span className="text-foreground">{formatClockDuration(elapsedMs / 1000)}</span>
          {' / '}
          {formatClockDuration((endMs - startMs) / 1000)}
        </span>
        {position && (
          <span className="ml-auto hidden gap-3 text-sm whitespace-nowrap @[26rem]:flex">
            <span>
              {formatGrouped(position.altitudeFt)} {t('units.ft')}
            </span>
            <span className="min-w-12 text-right">
              {formatGrouped(position.groundspeedKt)} {t('units.kt')}
            </span>
          </span>
        )}
        <IconButton
          size="icon-xs"
          className="ml-auto @[26rem]:ml-1"
          label={t('replay.stop')}
          onClick={stopReplay}
        >
          <X />
        </IconButton>
      </div>
      <Slider
        aria-label={t('replay.title')}
        className="px-1"
        min={0}
        max={totalMs}
        step={STEP_MS}
        value={[elapsedMs]}
        onValueChange={([value = 0]) => setReplayCursor(startMs + value)}
      />
    </Panel>
  );
}

/** After the fastest the slowest comes again. */
const nextSpeed = (speed: ReplaySpeed): ReplaySpeed =>
  REPLAY_SPEEDS[REPLAY_SPEEDS.indexOf(speed) + 1] ?? REPLAY_SPEEDS[0];
