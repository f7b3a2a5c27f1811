/*
 * Draws one row of the flight list: a sketch of the track, the ends, the state, the touchdown rate
 * and a line of facts. It holds no state of its own; the list tells it where to lie, whether it is
 * selected and what a click does.
 */
import { TrackSparkline } from '@app/simlink/landing/TrackSparkline';
import { formatDateTime } from '@app/time/formatDateTime';
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { LANDING_RATING_COLORS } from '@app/ui/landingRatings';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import type { FlightRow } from '@common/sim/flights';
import { useTranslation } from 'react-i18next';
import { FlightEnds } from './FlightEnds';

/**
 * Shared with the list, which computes the position of each row from it. Rows are placed
 * absolutely, so a height that differed between the two would leave gaps or overlaps.
 */
export const FLIGHT_ROW_HEIGHT = 68;

interface FlightListItemProps {
  flight: FlightRow;
  id: string;
  /**
   * Distance in pixels from the top of the list's inner element, as given by the virtualizer.
   */
  top: number;
  isSelected: boolean;
  onSelect: () => void;
}

export function FlightListItem({ flight, id, top, isSelected, onSelect }: FlightListItemProps) {
  const { t, i18n } = useTranslation();
  const units = useUnits();
  const { status, aircraft } = flight;
  // A flight without a landing yields null for both values, as the defaults fill in for the empty
  // object. The rate is later compared with null, so a rate of 0 is still shown.
  const { touchdownRateFpm = null, rating = null } = flight.landing ?? {};
  // Stays null without a rating; the touchdown rate then keeps the colour of the row.
  const landingColor = rating && LANDING_RATING_COLORS[rating].text;
  // The short ICAO code comes first here, where room is scarce, while the detail panel prefers the
  // full name.
  const facts = [
    aircraft.icao || aircraft.name || t('logbook.unknownAircraft'),
    formatDurationShort(flight.blockTimeSec),
    units.distance(flight.distanceNm),
  ];
  return (
    <button
      type="button"
      role="option"
      id={id}
      aria-selected={isSelected}
      // The list has the focus, and keeps it when this row is scrolled away.
      tabIndex={-1}
      className={cn(
        'absolute inset-x-0 flex items-center gap-3 border-b px-3 text-left text-xs',
        isSelected ? 'bg-primary/12' : 'hover:bg-accent/60',
      )}
      style={{ top, height: FLIGHT_ROW_HEIGHT }}
      onClick={onSelect}
    >
      <TrackSparkline
        preview={flight.preview}
        width={72}
        height={44}
        className={cn('shrink-0', isSelected ? 'text-primary' : 'text-muted-foreground')}
      />
      <span className="flex min-w-0 flex-1 flex-col gap-0.5">
        <span className="flex items-center gap-2">
          <span className="text-sm">
            <FlightEnds flight={flight} />
          </span>
          {status === 'active' && <Badge variant="info">{t('logbook.active')}</Badge>}
          {status === 'aborted' && <Badge variant="warning">{t('logbook.aborted')}</Badge>}
          {touchdownRateFpm !== null && (
            <span className={cn('ml-auto font-semibold whitespace-nowrap', landingColor)}>
              {units.verticalSpeed(touchdownRateFpm)}
            </span>
          )}
        </span>
        <span className="truncate">{facts.join(' · ')}</span>
        <span className="flex justify-between gap-2 text-muted-foreground">
          <span className="truncate">{formatDateTime(flight.startedAt, i18n.language)}</span>
          {rating && (
            <span className={cn('truncate', landingColor)}>{t(`landing.rating.${rating}`)}</span>
          )}
        </span>
      </span>
    </button>
  );
}
