/*
 * Draws the aircraft's attitude as a plate of sky and ground that moves inside a round window,
 * below a fixed aircraft symbol and ring. Pitch and roll are first limited, then turned into one
 * CSS transform on the plate; no state is kept.
 */
import { clamp } from '@common/math/clamp';

const SIZE_PX = 40;
/**
 * One pixel less than half the size, which leaves room for the ring's stroke.
 */
const RADIUS_PX = 19;
/**
 * Tied to the pitch marks: 10° × 0.8 = 8 px. Change both together.
 */
const PX_PER_PITCH_DEG = 0.8;
const MAX_ROLL_DEG = 75;
/**
 * At most 18 × 0.8 = 14.4 px of shift, less than the radius of 19, so a strip of sky or ground
 * stays in view and the horizon is not lost.
 */
const MAX_PITCH_DEG = 18;
/** Centred on the ball. */
const PLATE_PLACE = { left: -40, top: -80, width: 120, height: 200 };
/** 10° of pitch above and below the horizon. */
const PITCH_MARKS_PX = [-8, 8];

const SKY = '#39597e';
const GROUND = '#6b4a2b';
const HORIZON = '#e7e5e4';
const AIRCRAFT = '#f59e0b';

interface AttitudeIndicatorProps {
  /** Degrees, up. */
  pitch: number;
  /** Degrees, to the right. */
  roll: number;
}

/** A small artificial horizon: the earth moves behind the aircraft. */
export function AttitudeIndicator({ pitch, roll }: AttitudeIndicatorProps) {
  const rollDeg = clamp(roll, -MAX_ROLL_DEG, MAX_ROLL_DEG);
  // Positive pitch moves the horizon down and shows more sky: 10° gives 8 px. The shift stands
  // after the rotation in the transform, so it runs at right angles to the tilted horizon.
  const dropPx = clamp(pitch, -MAX_PITCH_DEG, MAX_PITCH_DEG) * PX_PER_PITCH_DEG;
  return (
    <div
      aria-hidden
      data-testid="attitude"
      className="relative shrink-0"
      style={{ width: SIZE_PX, height: SIZE_PX }}
    >
      <div
        className="absolute inset-0 overflow-hidden"
        style={{ clipPath: `circle(${RADIUS_PX}px)`, background: SKY }}
      >
        <svg
          role="presentation"
          viewBox="-60 -100 120 200"
          className="absolute max-w-none transition-transform duration-120 ease-linear"
          style={{
            ...PLATE_PLACE,
            transform: `rotate(${-rollDeg}deg) translateY(${dropPx}px)`,
          }}
        >
          <rect x="-60" y="-100" width="120" height="100" fill={SKY} />
          <rect x="-60" width="120" height="100" fill={GROUND} />
          <path d="M-60 0H60" stroke={HORIZON} />
          {PITCH_MARKS_PX.map((y) => (
            <path key={y} d={`M-7 ${y}H7`} stroke={HORIZON} opacity={0.55} />
          ))}
        </svg>
      </div>
      <svg role="presentation" viewBox="-20 -20 40 40" className="absolute inset-0" fill="none">
        <path
          d="M-9 0H-4L-2 3L0 0L2 3L4 0H9"
          stroke={AIRCRAFT}
          strokeWidth="1.75"
          strokeLinecap="round"
          strokeLinejoin="round"
        />
        <circle r={RADIUS_PX} stroke="var(--border)" />
      </svg>
    </div>
  );
}
