import { useWeatherRadarStore } from '@app/map/weather/useWeatherRadarStore';
import { useMapStore } from '@app/stores/useMapStore';
import { IconButton } from '@app/ui/IconButton';
import { Pause, Play, StepBack, StepForward } from 'lucide-react';
import { ToolbarDivider } from './ToolbarDivider';

/** Plays the weather radar's frames, or steps through them. */
export function RadarFramePlayer() {
  const isShown = useMapStore((state) => state.weatherRadarEnabled);
  const { frameTimes, frameIndex, isPlaying, setPlaying, step } = useWeatherRadarStore();
  const frameTime = frameTimes[frameIndex];
  if (!isShown || frameTime === undefined) return null;
  return (
    <>
      <ToolbarDivider />
      <div className="flex items-center">
        <IconButton label="Previous frame" tooltipSide="bottom" onClick={() => step(-1)}>
          <StepBack />
        </IconButton>
        <IconButton
          label={isPlaying ? 'Pause' : 'Play'}
          tooltipSide="bottom"
          onClick={() => setPlaying(!isPlaying)}
        >
          {isPlaying ? <Pause /> : <Play />}
        </IconButton>
        <IconButton label="Next frame" tooltipSide="bottom" onClick={() => step(1)}>
          <StepForward />
        </IconButton>
        <span className="hidden gap-2 px-2 @min-[96rem]:flex">
          {new Date(frameTime * 1000).toLocaleTimeString(undefined, {
            hour: '2-digit',
            minute: '2-digit',
          })}
          <span className="text-muted-foreground">
            {frameIndex + 1}/{frameTimes.length}
          </span>
        </span>
      </div>
    </>
  );
}
