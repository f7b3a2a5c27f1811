/*
 * Lists what a briefing says besides the weather reports: SIGMETs, the regions flown through,
 * notices of the airports and transition altitudes. The top component hands each section its part
 * of the briefing, and the sections share no state. SIGMETs and airport notices say so when there
 * are none, while the regions are left out altogether.
 */
import { Badge } from '@app/ui/Badge';
import { Separator } from '@app/ui/Separator';
import { useUnits } from '@app/units/useUnits';
import type { SimbriefAirport, SimbriefOfp } from '@common/plan/simbriefOfp';
import { ArrowRight, MapPin, PlaneLanding, PlaneTakeoff, TriangleAlert } from 'lucide-react';
import { Fragment, type ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { firstAlternate, formatOfpNumber, formatTransitionLevel } from '../ofpValues';
import { NotamGroup } from './NotamGroup';
import { SigmetCard } from './SigmetCard';

/** What pilots are told of the way and the airports, apart from the weather there. */
export function SimbriefNotices({ ofp }: { ofp: SimbriefOfp }) {
  // The check for regions stands here because FirRoute has no text for an empty list and would
  // show a bare title.
  return (
    <>
      <Separator />
      <Sigmets sigmets={ofp.sigmets} />
      {ofp.atc.fir_enroute.length > 0 && <FirRoute firs={ofp.atc.fir_enroute} />}
      <Separator />
      <Notams ofp={ofp} />
      <Separator />
      <TransitionAltitudes ofp={ofp} />
    </>
  );
}

/**
 * The title may be a node, as the SIGMET section puts an icon before its words.
 */
function SectionTitle({ title, description }: { title: ReactNode; description: string }) {
  return (
    <div className="mb-2">
      <h3 className="flex items-center gap-2 text-sm font-semibold">{title}</h3>
      <p className="text-xs text-muted-foreground">{description}</p>
    </div>
  );
}

/**
 * Takes the place of a section's content, so that a pilot can tell an empty list from one that
 * failed to appear.
 */
const NothingToTell = ({ children }: { children: string }) => (
  <p className="rounded-md border bg-card px-3 py-4 text-center text-muted-foreground">
    {children}
  </p>
);

function Sigmets({ sigmets }: Pick<SimbriefOfp, 'sigmets'>) {
  const { t } = useTranslation();
  // Returns before the coloured frame is drawn, as its warning colours would mislead where there
  // is nothing to warn of.
  if (sigmets.length === 0)
    return <NothingToTell>{t('simbrief.briefing.noSigmets')}</NothingToTell>;
  return (
    <section className="rounded-md border border-warning/40 bg-warning/8 p-3">
      <SectionTitle
        title={
          <>
            <TriangleAlert aria-hidden className="size-4 text-warning" />
            {t('simbrief.briefing.sigmetsTitle', { count: sigmets.length })}
          </>
        }
        description={t('simbrief.briefing.sigmetsDesc')}
      />
      <div className="flex flex-col gap-2">
        {sigmets.map((sigmet, index) => (
          <SigmetCard key={sigmet.id ?? index} sigmet={sigmet} />
        ))}
      </div>
    </section>
  );
}

/**
 * Draws the regions in the order of flight with an arrow before each but the first: three regions
 * give two arrows.
 */
function FirRoute({ firs }: { firs: string[] }) {
  const { t } = useTranslation();
  return (
    <section>
      <SectionTitle
        title={t('simbrief.briefing.firTitle')}
        description={t('simbrief.briefing.firDesc')}
      />
      <div className="flex flex-wrap items-center gap-1.5">
        {firs.map((fir, index) => (
          // A flight can come back to a region.
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
          <Fragment key={index}>
            {index > 0 && <ArrowRight aria-hidden className="size-3 text-muted-foreground" />}
            <Badge variant="secondary" className="identifier">
              {fir}
            </Badge>
          </Fragment>
        ))}
      </div>
    </section>
  );
}

function Notams({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  // Departure, arrival and alternate, in the order in which they are shown. The alternate may be
  // undefined, since a briefing can come without one.
  const airports: [airport: SimbriefAirport | undefined, typeof MapPin, label: string][] = [
    [ofp.origin, PlaneTakeoff, t('simbriefDialog.briefing.notamLabelDeparture')],
    [ofp.destination, PlaneLanding, t('simbriefDialog.briefing.notamLabelArrival')],
    [firstAlternate(ofp), MapPin, t('simbriefDialog.briefing.notamLabelAlternate')],
  ];
  // An airport that is missing or has no notices yields an empty array, which flatMap drops. The
  // groups that remain can thus be counted to choose between the list and the message. The key is
  // the role rather than the airport code, so a flight that returns to its departure can show that
  // airport twice.
  const groups = airports.flatMap(([airport, icon, label]) =>
    airport && airport.notam.length > 0
      ? [<NotamGroup key={label} airport={airport} icon={icon} label={label} />]
      : [],
  );
  return (
    <section>
      <SectionTitle
        title={t('simbrief.briefing.notamsTitle')}
        description={t('simbrief.briefing.notamsDesc')}
      />
      {groups.length > 0 ? (
        <div className="flex flex-col gap-2">{groups}</div>
      ) : (
        <NothingToTell>{t('simbrief.briefing.noNotams')}</NothingToTell>
      )}
    </section>
  );
}

/**
 * The departure is given by its transition altitude, which counts in the climb, and the other
 * airports by their transition level, which counts in the descent.
 */
function TransitionAltitudes({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  const units = useUnits();
  const { origin, destination } = ofp;
  const alternate = firstAlternate(ofp);
  // The translator is handed on because formatTransitionLevel takes it as an argument and is no
  // hook that could fetch it.
  const level = (airport: SimbriefAirport) =>
    t('simbriefDialog.briefing.transLevelAbbr', { value: formatTransitionLevel(airport, t) });
  // Without an alternate the spread adds nothing, which leaves two columns instead of three.
  const columns = [
    {
      icao: origin.icao_code,
      value: t('simbriefDialog.briefing.transAltAbbr', {
        value: formatOfpNumber(origin.trans_alt, units.altitude),
      }),
    },
    { icao: destination.icao_code, value: level(destination) },
    ...(alternate ? [{ icao: alternate.icao_code, value: level(alternate) }] : []),
  ];
  return (
    <section className="rounded-md border bg-card p-3">
      <SectionTitle
        title={t('simbrief.briefing.transAltTitle')}
        description={t('simbrief.briefing.transAltDesc')}
      />
      <div className="flex gap-10">
        {columns.map(({ icao, value }) => (
          <div key={icao}>
            <div className="identifier font-semibold">{icao}</div>
            <div className="text-muted-foreground">{value}</div>
          </div>
        ))}
      </div>
    </section>
  );
}
