/*
 * Shows the controls for the weather radar's frames: back, play or pause, forward, and the current
 * frame's time and number. All playback state is in the radar store; the buttons call its step and
 * setPlaying, and the new state comes back through the hook. Nothing is drawn while the radar
 * layer is off or there is no current frame.
 */
import { useWeatherRadarStore } from '@app/map/weather/useWeatherRadarStore';
import { useMapStore } from '@app/stores/useMapStore';
import { Button, type ButtonProps } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { Spinner } from '@app/ui/Spinner';
import { formatTimeOfDay } from '@app/units/formatTime';
import { Pause, Play, StepBack, StepForward } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ToolbarDivider } from './ToolbarDivider';

const PLAY_ICONS = { play: Play, pause: Pause, loading: Spinner };

/** Plays the weather radar's frames, or steps through them. */
export function RadarFramePlayer() {
  const isShown = useMapStore((state) => state.weatherRadarEnabled);
  // Called without a selector, so each change in this store renders the player again.
  const { frameTimes, frameIndex, isPlaying, isLoading, isWaiting, setPlaying, step } =
    useWeatherRadarStore();
  // Undefined when the list is empty or the index lies outside it; the check below then hides the
  // player.
  const frameTime = frameTimes[frameIndex];
  // Waiting goes before playing: a player that is playing but waits for a frame shows the spinner.
  // A click on it still flips isPlaying, so it can be stopped during the wait.
  const playState = isWaiting ? 'loading' : isPlaying ? 'pause' : 'play';
  const PlayIcon = PLAY_ICONS[playState];
  if (!isShown || frameTime === undefined) return null;
  // Frame times are in seconds and Date takes milliseconds, hence the factor of 1000.
  const time = formatTimeOfDay(new Date(frameTime * 1000));
  // The index starts at zero, so the first of 12 frames is shown as 1/12.
  return (
    <>
      <ToolbarDivider />
      <div className="flex items-center">
        <FrameButton name="previous" time={time} onClick={() => step(-1)}>
          <StepBack />
        </FrameButton>
        <FrameButton name={playState} time={time} onClick={() => setPlaying(!isPlaying)}>
          <PlayIcon />
        </FrameButton>
        <FrameButton name="next" time={time} onClick={() => step(1)}>
          <StepForward />
        </FrameButton>
        <span
          className={cn(
            'hidden gap-2 px-2 tabular-nums @min-[96rem]:flex',
            // The map still shows another frame than this.
            isLoading && !isPlaying && 'opacity-50',
          )}
        >
          {time}
          <span className="text-muted-foreground">
            {frameIndex + 1}/{frameTimes.length}
          </span>
        </span>
      </div>
    </>
  );
}

interface FrameButtonProps extends ButtonProps {
  /**
   * The name also picks the text under toolbar.radarFrames, so a new state in PLAY_ICONS needs a
   * translation there too.
   */
  name: 'previous' | 'next' | keyof typeof PLAY_ICONS;
  time: string;
}

/** Its tooltip also tells the frame's time, which has no room of its own in small windows. */
function FrameButton({ name, time, ...props }: FrameButtonProps) {
  const { t } = useTranslation();
  const label = t(`toolbar.radarFrames.${name}`);
  // The click handler and the icon arrive through the spread props, which come last and so would
  // replace a default of the same name.
  return (
    <Button
      size="icon-sm"
      variant="ghost"
      aria-label={label}
      tooltip={`${label} · ${time}`}
      tooltipSide="bottom"
      {...props}
    />
  );
}
