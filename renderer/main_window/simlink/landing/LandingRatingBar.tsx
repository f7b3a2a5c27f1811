/*
 * Draws the rating bands as a strip of coloured segments, marks the touchdown rate on it and,
 * unless compact, prints the limits between bands below. Flexbox sets the widths of the segments,
 * while ratingBarPercent places marker and figures, so both must follow the same scale for the
 * marker to fall in the highlighted band. Band limits are positive and rates of descent negative,
 * so a limit of 240 is placed and printed as -240.
 */
import { cn } from '@app/ui/cn';
import {
  LANDING_RATING_BANDS,
  LANDING_RATING_COLORS,
  ratingBarPercent,
} from '@app/ui/landingRatings';
import { formatGrouped } from '@app/units/formatNumber';
import type { MeasuredLanding } from '@common/sim/landing';

interface LandingRatingBarProps {
  report: MeasuredLanding;
  /** Without the figures below. */
  compact?: boolean;
}

/** The scale of ratings, with the touchdown marked. What it shows also stands beside it in words. */
export function LandingRatingBar({ report, compact = false }: LandingRatingBarProps) {
  // Segments start from a basis of zero and grow by the span of their band: bands of 0 to 100 and
  // 100 to 300 come out one to two in width. Each band therefore needs a finite upper limit. That
  // of the last band is the end of the bar and gets no figure.
  return (
    <div aria-hidden>
      <div className="relative flex h-1.5 gap-px">
        {LANDING_RATING_BANDS.map(({ rating, fromFpm, toFpm }) => (
          <span
            key={rating}
            className={cn(
              'basis-0 first:rounded-l-full last:rounded-r-full',
              LANDING_RATING_COLORS[rating].background,
              rating === report.rating ? 'opacity-90' : 'opacity-25',
            )}
            style={{ flexGrow: toFpm - fromFpm }}
          />
        ))}
        <span
          className="absolute -inset-y-1 w-0.5 -translate-x-1/2 rounded-full bg-foreground ring-2 ring-popover"
          style={{ left: `${ratingBarPercent(report.touchdownRateFpm)}%` }}
        />
      </div>
      {!compact && (
        <div className="relative mt-2 h-4 text-xs text-muted-foreground">
          {LANDING_RATING_BANDS.slice(0, -1).map(({ rating, toFpm }) => (
            <span
              key={rating}
              className="absolute -translate-x-1/2"
              style={{ left: `${ratingBarPercent(-toFpm)}%` }}
            >
              {formatGrouped(-toFpm)}
            </span>
          ))}
        </div>
      )}
    </div>
  );
}
