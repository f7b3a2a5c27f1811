import type { WeatherRadarControls } from '@app/map/weather/useWeatherRadar';
import { IconButton } from '@app/ui/IconButton';
import { Pause, Play, StepBack, StepForward } from 'lucide-react';
import { ToolbarDivider } from './ToolbarDivider';

interface RadarFramePlayerProps {
  controls: WeatherRadarControls;
}

/** Plays the weather radar's frames, or steps through them. */
export function RadarFramePlayer({ controls }: RadarFramePlayerProps) {
  const { isPlaying, currentTimestamp, frameIndex, frameCount } = controls;
  if (frameCount === 0) return null;
  const time =
    currentTimestamp === null
      ? '--:--'
      : new Date(currentTimestamp * 1000).toLocaleTimeString(undefined, {
          hour: '2-digit',
          minute: '2-digit',
        });
  return (
    <>
      <ToolbarDivider />
      <div className="flex items-center">
        <IconButton label="Previous frame" tooltipSide="bottom" onClick={controls.stepBack}>
          <StepBack />
        </IconButton>
        <IconButton
          label={isPlaying ? 'Pause' : 'Play'}
          tooltipSide="bottom"
          onClick={isPlaying ? controls.pause : controls.play}
        >
          {isPlaying ? <Pause /> : <Play />}
        </IconButton>
        <IconButton label="Next frame" tooltipSide="bottom" onClick={controls.stepForward}>
          <StepForward />
        </IconButton>
        <span className="hidden gap-2 px-2 @min-[96rem]:flex">
          {time}
          <span className="text-muted-foreground">
            {frameIndex + 1}/{frameCount}
          </span>
        </span>
      </div>
    </>
  );
}
