/*
 * Shows the landing part of a briefing's runway report: the reference speed, flaps, wind and the
 * distances for a dry and a wet runway. LandingCard settles the runway in the badge and whether
 * there are figures to show, then spreads the report into LandingFigures, which formats them.
 * Parts of a report can be absent, so the values are read with optional chaining and the
 * formatters are left to deal with what is undefined.
 */
import { useUnits } from '@app/units/useUnits';
import type { SimbriefLandingReport, SimbriefOfp } from '@common/plan/simbriefOfp';
import { useTranslation } from 'react-i18next';
import { BriefingCard, FigureRow, FigureTile } from '../BriefingCard';
import { formatOfpNumber } from '../ofpValues';
import { plannedRunway, reportLength, runwayWind } from './runwayReport';
import { NoRunwayReport, RunwayBadge } from './TakeoffCard';

export function LandingCard({ ofp: { tlr, destination } }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  // Without a report the card keeps its title and still names the runway from the destination's
  // plan_rwy; just the figures give way to NoRunwayReport.
  const landing = tlr?.landing;
  return (
    <BriefingCard
      title={t('simbriefDialog.header.landingWithIcao', { icao: destination.icao_code })}
      badge={<RunwayBadge runway={landing?.conditions?.planned_runway || destination.plan_rwy} />}
    >
      {landing ? <LandingFigures {...landing} /> : <NoRunwayReport />}
    </BriefingCard>
  );
}

/**
 * The speed is read from the dry figures alone. The flap setting prefers the conditions and falls
 * back to the dry figures where that text is empty or missing.
 */
function LandingFigures({
  conditions,
  runway: runways,
  distance_dry,
  distance_wet,
}: SimbriefLandingReport) {
  const { t } = useTranslation();
  const units = useUnits();
  // When this finds no runway the length row is left out altogether, while the rows for the two
  // distances stay.
  const runway = plannedRunway(runways, conditions);
  return (
    <>
      <FigureTile
        className="bg-primary/15"
        label={t('simbriefDialog.performance.vspeeds.vref')}
        value={formatOfpNumber(distance_dry?.speeds_vref, units.speed)}
      />
      <div className="mt-2 grid grid-cols-2 gap-2">
        <FigureTile
          label={t('simbriefDialog.performance.flaps')}
          value={conditions?.flap_setting || distance_dry?.flap_setting}
        />
        <FigureTile
          label={t('simbriefDialog.performance.wind')}
          value={runwayWind(conditions, t)}
        />
      </div>
      <dl className="mt-2">
        <FigureRow
          label={t('simbriefDialog.performance.ldaDry')}
          value={reportLength(distance_dry?.factored_distance, units)}
        />
        <FigureRow
          label={t('simbriefDialog.performance.ldaWet')}
          value={reportLength(distance_wet?.factored_distance, units)}
        />
        {runway && (
          <FigureRow
            label={t('simbriefDialog.performance.rwyLength')}
            value={reportLength(runway.length, units)}
          />
        )}
      </dl>
    </>
  );
}
