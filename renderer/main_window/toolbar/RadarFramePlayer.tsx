import { useWeatherRadarStore } from '@app/map/weather/useWeatherRadarStore';
import { useMapStore } from '@app/stores/useMapStore';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { Spinner } from '@app/ui/Spinner';
import { formatTimeOfDay } from '@app/units/formatTime';
import { Pause, Play, StepBack, StepForward } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ToolbarDivider } from './ToolbarDivider';

const PLAY_ICONS = { play: Play, pause: Pause, loading: Spinner };

/** Plays the weather radar's frames, or steps through them. */
export function RadarFramePlayer() {
  const { t } = useTranslation();
  const isShown = useMapStore((state) => state.weatherRadarEnabled);
  const { frameTimes, frameIndex, isPlaying, isLoading, isWaiting, setPlaying, step } =
    useWeatherRadarStore();
  const frameTime = frameTimes[frameIndex];
  const playState = isWaiting ? 'loading' : isPlaying ? 'pause' : 'play';
  const PlayIcon = PLAY_ICONS[playState];
  if (!isShown || frameTime === undefined) return null;
  return (
    <>
      <ToolbarDivider />
      <div className="flex items-center">
        <IconButton
          label={t('toolbar.radarFrames.previous')}
          tooltipSide="bottom"
          onClick={() => step(-1)}
        >
          <StepBack />
        </IconButton>
        <IconButton
          label={t(`toolbar.radarFrames.${playState}`)}
          tooltipSide="bottom"
          onClick={() => setPlaying(!isPlaying)}
        >
          <PlayIcon />
        </IconButton>
        <IconButton
          label={t('toolbar.radarFrames.next')}
          tooltipSide="bottom"
          onClick={() => step(1)}
        >
          <StepForward />
        </IconButton>
        <span
          className={cn(
            'hidden gap-2 px-2 tabular-nums @min-[96rem]:flex',
            // The map still shows another frame than this.
            isLoading && !isPlaying && 'opacity-50',
          )}
        >
          {formatTimeOfDay(new Date(frameTime * 1000))}
          <span className="text-muted-foreground">
            {frameIndex + 1}/{frameTimes.length}
          </span>
        </span>
      </div>
    </>
  );
}
