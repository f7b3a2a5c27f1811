import { cn } from '@app/ui/cn';
import { clamp } from '@common/math/clamp';
import type { KeyboardEvent, PointerEvent } from 'react';
import { useTranslation } from 'react-i18next';
import type { LightBand } from './lightPhase';

/** In the light theme the warning colour is brown, and the background brighter than any night. */
const BAND_COLORS: Record<LightBand, string> = {
  day: 'bg-warning light:bg-warning/45',
  twilight: 'bg-info/40',
  night: 'bg-background light:bg-overlay',
};
/** A press so near to the pin takes it away. */
const SAME_PLACE = 0.02;
const KEY_STEP = 0.025;

interface LightStripProps {
  bands: readonly LightBand[];
  /** From 0 to 1 along the way, as the next. */
  hovered: number | null;
  pinned: number | null;
  /** The time and the light at the place that is looked at. */
  label: string | null;
  onHover: (fraction: number | null) => void;
  onPin: (fraction: number | null) => void;
}

/** The light along the way, from takeoff to landing. */
export function LightStrip({ bands, hovered, pinned, label, onHover, onPin }: LightStripProps) {
  const { t } = useTranslation();
  const scrubbed = hovered ?? pinned;

  const fractionAt = ({ clientX, currentTarget }: PointerEvent<HTMLElement>): number | null => {
    const { left, width } = currentTarget.getBoundingClientRect();
    return width > 0 ? clamp((clientX - left) / width, 0, 1) : null;
  };
  const handlePointerDown = (event: PointerEvent<HTMLElement>) => {
    const fraction = fractionAt(event);
    if (event.button !== 0 || fraction === null) return;
    const isOnPin = pinned !== null && Math.abs(fraction - pinned) <= SAME_PLACE;
    onPin(isOnPin ? null : fraction);
  };
  const handleKeyDown = (event: KeyboardEvent) => {
    const step = { ArrowLeft: -KEY_STEP, ArrowRight: KEY_STEP }[event.key];
    if (step === undefined) return;
    event.preventDefault();
    onPin(clamp((pinned ?? 0) + step, 0, 1));
  };

  return (
    <div
      role="slider"
      tabIndex={0}
      aria-label={t('planBuilder.sections.light')}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round((pinned ?? 0) * 100)}
      aria-valuetext={label ?? undefined}
      className="relative flex h-4 min-w-0 flex-1 cursor-crosshair touch-none select-none rounded-sm border"
      onPointerMove={(event) => onHover(fractionAt(event))}
      onPointerLeave={() => onHover(null)}
      onPointerDown={handlePointerDown}
      onKeyDown={handleKeyDown}
    >
      {bands.map((band, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cells are places along the way.
        <span key={index} className={cn('flex-1', BAND_COLORS[band])} />
      ))}
      {scrubbed !== null && (
        <>
          <span
            className={cn(
              'pointer-events-none absolute -inset-y-0.5 w-0.5 -translate-x-1/2',
              hovered === null ? 'bg-primary' : 'bg-foreground',
            )}
            style={{ left: `${scrubbed * 100}%` }}
          />
          <span
            className="pointer-events-none absolute bottom-full mb-0.5 text-2xs whitespace-nowrap"
            style={{ left: `${scrubbed * 100}%`, translate: `${scrubbed * -100}%` }}
          >
            {label}
          </span>
        </>
      )}
    </div>
  );
}
