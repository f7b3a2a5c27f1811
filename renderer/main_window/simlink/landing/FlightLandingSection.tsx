/*
 * Shows the landing of a recorded flight in one of three forms: full figures if it was measured, a
 * notice with the runway if it was not, and a single line if there was none. isMeasured picks
 * between the first two and narrows the type, so the details can count on a rating and rates being
 * there. Both kinds of landing are followed by the rates of earlier touchdowns, if the flight had
 * more than one.
 */
import { Badge } from '@app/ui/Badge';
import { cn } from '@app/ui/cn';
import { LANDING_RATING_COLORS } from '@app/ui/landingRatings';
import { formatGrouped } from '@app/units/formatNumber';
import type { FlightDetail } from '@common/sim/flights';
import { isMeasured, type MeasuredLanding } from '@common/sim/landing';
import { useTranslation } from 'react-i18next';
import { LandingRatingBar } from './LandingRatingBar';
import { LandingStatsGrid } from './LandingStatsGrid';
import { joinRates, landingRunwayText, touchdownPositionText } from './landingTexts';
import { UnmeasuredLanding } from './UnmeasuredLanding';

/** How a recorded flight came down. */
export function FlightLandingSection({ flight }: { flight: FlightDetail }) {
  const { t } = useTranslation();
  const { landing, landings } = flight;
  // The last entry is left out, as it is the landing shown above. Rates of -310, -180 and -140
  // leave -310 and -180 for the line below. A list of one or none leaves an empty array, and the
  // line isn't drawn.
  const earlierRates = landings.slice(0, -1).map(({ touchdownRateFpm }) => touchdownRateFpm);
  return (
    <section>
      <h3 className="text-sm font-semibold">{t('landing.title')}</h3>
      {landing && isMeasured(landing) && <LandingDetails report={landing} />}
      {landing && !isMeasured(landing) && (
        <div className="mt-2">
          <UnmeasuredLanding />
          <p className="mt-2 text-sm text-muted-foreground">{landingRunwayText(t, landing)}</p>
        </div>
      )}
      {!landing && <p className="mt-2 text-sm text-muted-foreground">{t('logbook.noLanding')}</p>}
      {landing && earlierRates.length > 0 && (
        <p className="mt-1 text-xs text-muted-foreground">
          {t('logbook.earlierLandings', { rates: joinRates(earlierRates) })}
        </p>
      )}
    </section>
  );
}

/**
 * Takes a measured report only, since it looks up the rating's colour and formats the rates
 * without checking that they exist.
 */
function LandingDetails({ report }: { report: MeasuredLanding }) {
  const { t } = useTranslation();
  // Figure and badge share this class. The badge's border is drawn in the current text colour, so
  // it follows along.
  const { text: color } = LANDING_RATING_COLORS[report.rating];
  // An empty text is filtered out before joining, so a landing without a touchdown position shows
  // the runway alone, with no dot left hanging.
  const place = [landingRunwayText(t, report), touchdownPositionText(t, report)];
  return (
    <>
      <div className="mt-2 flex items-end justify-between gap-4">
        <div className="flex items-baseline gap-1.5">
          <span className={cn('text-3xl leading-none font-bold', color)}>
            {formatGrouped(report.touchdownRateFpm)}
          </span>
          <span className="text-sm text-muted-foreground">{t('units.fpm')}</span>
          <Badge variant="outline" className={cn('ml-1 border-current/40', color)}>
            {t(`landing.rating.${report.rating}`)}
          </Badge>
        </div>
        <div className="text-right">
          <div className="text-xs text-muted-foreground">{t('landing.indicatedRate')}</div>
          <div className="text-sm font-semibold">
            {formatGrouped(report.indicatedRateFpm)} {t('units.fpm')}
          </div>
        </div>
      </div>
      <p className="mt-2 mb-4 text-sm text-muted-foreground">{place.filter(Boolean).join(' · ')}</p>
      <LandingRatingBar report={report} />
      <div className="mt-3">
        <LandingStatsGrid report={report} columns={4} />
      </div>
      {report.bounceRatesFpm.length > 0 && (
        <p className="mt-3 text-xs text-muted-foreground">
          {t('landing.bounceContacts', { rates: joinRates(report.bounceRatesFpm) })}
        </p>
      )}
    </>
  );
}
