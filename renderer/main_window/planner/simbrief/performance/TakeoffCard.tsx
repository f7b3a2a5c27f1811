/*
 * Shows the take-off half of the runway report: V-speeds, flex temperature, wind, flaps, thrust
 * and runway length. The card looks up the planned runway among those of the report and draws its
 * figures, or a short notice if there is no match. The badge and the notice are exported as
 * components of their own, and neither needs the report itself.
 */
import { Badge } from '@app/ui/Badge';
import { formatTemperature } from '@app/units/formatNumber';
import { useUnits } from '@app/units/useUnits';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useTranslation } from 'react-i18next';
import { BriefingCard, FigureRow, FigureTile } from '../BriefingCard';
import { formatOfpNumber } from '../ofpValues';
import { plannedRunway, reportLength, runwayWind } from './runwayReport';

export function TakeoffCard({ ofp: { tlr, origin } }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  const units = useUnits();
  // A briefing without a take-off report falls back to an empty object, so both names are
  // undefined here and plannedRunway uses its own defaults.
  const { conditions, runway: runways } = tlr?.takeoff ?? {};
  // Stays undefined if the report is absent or has no entry for the planned runway. The figures
  // below depend on this one check.
  const runway = plannedRunway(runways, conditions);
  // The badge falls back to the runway of the origin, so it can name a runway even when the report
  // has none. The V-speed fields are read by a built name: "v1" gives speeds_v1. An empty flex
  // temperature shows the TOGA text instead of a number.
  return (
    <BriefingCard
      title={t('simbriefDialog.header.takeoffWithIcao', { icao: origin.icao_code })}
      badge={<RunwayBadge runway={conditions?.planned_runway || origin.plan_rwy} />}
    >
      {runway ? (
        <>
          <div className="grid grid-cols-3 gap-2">
            {(['v1', 'vr', 'v2'] as const).map((speed) => (
              <FigureTile
                key={speed}
                className="bg-primary/15"
                label={t(`simbriefDialog.performance.vspeeds.${speed}`)}
                value={formatOfpNumber(runway[`speeds_${speed}`], units.speed)}
              />
            ))}
          </div>
          <div className="mt-2 grid grid-cols-2 gap-2">
            <FigureTile
              label={t('simbriefDialog.performance.flexTemp')}
              value={
                runway.flex_temperature
                  ? formatOfpNumber(runway.flex_temperature, formatTemperature)
                  : t('simbriefDialog.performance.togaThrust')
              }
            />
            <FigureTile
              label={t('simbriefDialog.performance.wind')}
              value={runwayWind(conditions, t)}
            />
          </div>
          <dl className="mt-2">
            <FigureRow label={t('simbriefDialog.performance.flaps')} value={runway.flap_setting} />
            <FigureRow
              label={t('simbriefDialog.performance.thrust')}
              value={runway.thrust_setting}
            />
            <FigureRow
              label={t('simbriefDialog.performance.rwyLength')}
              value={reportLength(runway.length, units)}
            />
          </dl>
        </>
      ) : (
        <NoRunwayReport />
      )}
    </BriefingCard>
  );
}

export function RunwayBadge({ runway }: { runway: string | undefined }) {
  const { t } = useTranslation();
  // An undefined or empty name is returned as it is, and React draws nothing for either.
  return (
    runway && <Badge variant="outline">{t('simbriefDialog.header.runway', { rwy: runway })}</Badge>
  );
}

export function NoRunwayReport() {
  const { t } = useTranslation();
  return (
    <p className="py-6 text-center text-muted-foreground">
      {t('simbriefDialog.performance.tlrNotAvailable')}
    </p>
  );
}
