/*
 * Draws a flight's track as a small SVG. sketchTrack turns the places into pixels, a polyline
 * joins them and a fainter circle marks the first. With fewer than two points a single dot in the
 * middle stands in.
 */
import type { FlightRecord } from '@common/sim/flights';
import { sketchTrack } from './sketchTrack';

interface TrackSparklineProps {
  preview: FlightRecord['preview'];
  width?: number;
  height?: number;
  className?: string;
}

/** A small sketch of where a flight went, north up. */
export function TrackSparkline({
  preview,
  width = 96,
  height = 56,
  className,
}: TrackSparklineProps) {
  // Without a point start is undefined, and with just one others is empty; both end in the dot, as
  // a line needs two. Each pair joins as "x,y", which is how a polyline wants its points.
  const [start, ...others] = sketchTrack(preview, width, height);
  return (
    <svg aria-hidden width={width} height={height} className={className}>
      {start && others.length > 0 ? (
        <>
          <polyline
            points={[start, ...others].join(' ')}
            fill="none"
            stroke="currentColor"
            strokeWidth={2}
            strokeLinecap="round"
            strokeLinejoin="round"
            opacity={0.9}
          />
          <circle cx={start[0]} cy={start[1]} r={2.5} fill="currentColor" opacity={0.6} />
        </>
      ) : (
        <circle cx={width / 2} cy={height / 2} r={3} fill="currentColor" opacity={0.4} />
      )}
    </svg>
  );
}
