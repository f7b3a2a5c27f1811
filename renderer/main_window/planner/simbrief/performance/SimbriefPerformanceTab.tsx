/*
 * Lays out the performance figures of one briefing as a grid: the take-off and landing cards side
 * by side from the md width on, a cruise card across both columns, and two tiles for the
 * transition altitude and level. The briefing goes whole to the two runway cards, which pick out
 * their own parts, while the cruise figures are read here from its general part. Nothing is stored
 * or fetched, so a new briefing simply draws the tab anew.
 */
import { Badge } from '@app/ui/Badge';
import { Separator } from '@app/ui/Separator';
import { useUnits } from '@app/units/useUnits';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { useTranslation } from 'react-i18next';
import { formatFlightLevel } from '../../profile/verticalProfile';
import { BriefingCard, FigureTile } from '../BriefingCard';
import {
  formatOfpLevel,
  formatOfpNumber,
  formatTransitionLevel,
  writeOfpValue,
} from '../ofpValues';
import { parseStepClimbs } from '../stepClimbs';
import { LandingCard } from './LandingCard';
import { TakeoffCard } from './TakeoffCard';

/** What the aircraft is to do at both runways, and between. */
export function SimbriefPerformanceTab({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  // The members speed and altitude are handed on uncalled, as callbacks for formatOfpNumber, which
  // takes the raw figure of the briefing beside them.
  const units = useUnits();
  // The transition altitude comes from the origin and the transition level from the destination,
  // because a climb changes to standard pressure at the altitude and a descent leaves it at the
  // level.
  const { general, origin, destination } = ofp;
  // The briefing has its steps in one string, as "EDDB/350/D/370". With no steps left after
  // parsing, the separator, heading and list are left out together. The list key joins fix and
  // altitude, so a fix may come twice as long as its altitudes differ.
  const steps = parseStepClimbs(general.stepclimb_string);
  return (
    <div className="grid gap-3 p-4 md:grid-cols-2">
      <TakeoffCard ofp={ofp} />
      <LandingCard ofp={ofp} />
      <BriefingCard title={t('simbriefDialog.performance.cruise')} className="md:col-span-2">
        <div className="grid grid-cols-4 gap-2">
          <FigureTile
            label={t('simbriefDialog.performance.initialFl')}
            value={formatOfpLevel(general.initial_altitude, t)}
          />
          <FigureTile label={t('simbriefDialog.performance.costIndex')} value={general.costindex} />
          <FigureTile
            label={t('simbriefDialog.performance.cruiseMach')}
            value={writeOfpValue(general.cruise_mach, (mach) =>
              t('simbriefDialog.performance.machValue', { mach }),
            )}
          />
          <FigureTile
            label={t('simbriefDialog.performance.cruiseTas')}
            value={t('simbriefDialog.performance.tasKt', {
              tas: formatOfpNumber(general.cruise_tas, units.speed),
            })}
          />
        </div>
        {steps.length > 0 && (
          <>
            <Separator className="my-3" />
            <p className="mb-1.5 text-xs text-muted-foreground">
              {t('simbriefDialog.performance.stepClimbs')}
            </p>
            <ul className="flex flex-wrap gap-1.5">
              {steps.map(({ fix, altitudeFt }) => (
                <li key={`${fix} ${altitudeFt}`}>
                  <Badge variant="info">
                    {t('simbriefDialog.performance.stepLabel', {
                      altitude: formatFlightLevel(altitudeFt),
                      waypoint: fix,
                    })}
                  </Badge>
                </li>
              ))}
            </ul>
          </>
        )}
      </BriefingCard>
      <FigureTile
        className="border bg-card px-3 py-2"
        label={t('simbriefDialog.performance.transAltOrigin', { icao: origin.icao_code })}
        value={t('simbriefDialog.performance.feet', {
          value: formatOfpNumber(origin.trans_alt, units.altitude),
        })}
      />
      <FigureTile
        className="border bg-card px-3 py-2"
        label={t('simbriefDialog.performance.transLevelDest', { icao: destination.icao_code })}
        value={formatTransitionLevel(destination, t)}
      />
    </div>
  );
}
