/*
 * Sums up the flight above the tabs and holds the button that imports it. Values are read from the
 * briefing and formatted by shared helpers, with weights and distance going through a formatter
 * made for the briefing's unit. The store supplies the way to close the dialog and the id of the
 * briefing already on the map. Comparing that id with the one shown decides how the import button
 * looks.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { AirportCodeButton } from '@app/ui/AirportCodeButton';
import { Badge } from '@app/ui/Badge';
import { Button } from '@app/ui/Button';
import { Spinner } from '@app/ui/Spinner';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { ArrowRight, Check, MapPinned } from 'lucide-react';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { formatOfpAirportName } from './formatOfpAirportName';
import { loadFromSimbrief } from './loadFromSimbrief';
import {
  firstAlternate,
  formatDurationHM,
  formatOfpLevel,
  formatOfpNumber,
  formatOfpWind,
  ofpCallsign,
  ofpInteger,
  writeOfpValue,
} from './ofpValues';
import { useOfpWeightFormatter } from './useOfpWeightFormatter';

/**
 * Builds on the import button's props, since the briefing and the fetching flag are passed
 * straight on to it.
 */
interface SimbriefSummaryProps extends ImportButtonProps {
  ofpUnit: string;
}

/** The flight at a glance, and the way onto the map. */
export function SimbriefSummary({ ofp, ofpUnit, isFetching }: SimbriefSummaryProps) {
  const { t } = useTranslation();
  const units = useOfpWeightFormatter(ofpUnit);
  // Given to the airport buttons as onOpen, so that opening an airport leaves the dialog.
  const close = useFlightPlanStore((state) => state.closeSimbriefDialog);
  const { origin, destination, general, weights, aircraft, times, fuel } = ofp;
  // When there is none, the whole alternate part is left out, its label included.
  const alternate = firstAlternate(ofp);
  // A whole percentage: 60000 of 80000 is 0.75 and gives 75. A maximum of 0 gives Infinity or NaN,
  // and NaN also passes through Math.round; the Number.isFinite test below then drops the
  // percentage and leaves the weight.
  const takeoffShare = Math.round(
    (ofpInteger(weights.est_tow) / ofpInteger(weights.max_tow)) * 100,
  );

  // Aircraft name and registration are filtered before they are joined, so a missing one leaves no
  // stray space. If both are missing, writeOfpValue gets an empty string.
  return (
    <section className="shrink-0 border-b bg-card px-4 py-3">
      <div className="flex items-start gap-6">
        <div className="min-w-0 flex-1">
          <div className="flex items-center gap-2 text-2xl font-bold">
            <AirportCodeButton icao={origin.icao_code} onOpen={close} />
            <ArrowRight aria-hidden className="size-5 text-muted-foreground" />
            <AirportCodeButton icao={destination.icao_code} onOpen={close} />
            {alternate && (
              <p className="flex min-w-0 items-baseline gap-1.5 pl-4 text-sm font-normal text-muted-foreground">
                {t('simbriefDialog.header.alternate')}
                <AirportCodeButton
                  icao={alternate.icao_code}
                  onOpen={close}
                  className="font-semibold text-foreground"
                />
                <span className="truncate">
                  {formatOfpAirportName(alternate.name, alternate.plan_rwy)}
                </span>
              </p>
            )}
          </div>
          <p className="flex flex-wrap items-center gap-x-2 text-muted-foreground">
            {formatOfpAirportName(origin.name, origin.plan_rwy)}
            <ArrowRight aria-hidden className="size-3.5" />
            {formatOfpAirportName(destination.name, destination.plan_rwy)}
            <Divider />
            <span className="text-foreground">
              {formatOfpNumber(general.route_distance, units.distance)}
            </span>
            <Divider />
            <span className="text-foreground">{formatDurationHM(times.est_time_enroute)}</span>
          </p>
        </div>
        <div className="text-right">
          <p className="identifier text-lg font-semibold">{ofpCallsign(ofp)}</p>
          <p className="text-muted-foreground">
            {writeOfpValue([aircraft.name, aircraft.reg].filter(Boolean).join(' '))}
          </p>
        </div>
        <ImportButton ofp={ofp} isFetching={isFetching} />
      </div>
      <dl className="mt-2 flex flex-wrap gap-x-6">
        <Stat label={t('simbriefDialog.stats.cruise')}>
          {formatOfpLevel(general.initial_altitude, t)}
        </Stat>
        <Stat label={t('simbriefDialog.stats.blockFuel')}>{units.ofpWeight(fuel.plan_ramp)}</Stat>
        <Stat label={t('simbriefDialog.stats.takeoffWeight')}>
          {units.ofpWeight(weights.est_tow)}
          {Number.isFinite(takeoffShare) && (
            <span className="font-normal text-muted-foreground">
              {' '}
              ({t('simbriefDialog.stats.percentOfMax', { value: takeoffShare })})
            </span>
          )}
        </Stat>
        <Stat label={t('simbriefDialog.stats.avgWind')}>
          {formatOfpWind(general.avg_wind_dir, general.avg_wind_spd, t)}
        </Stat>
      </dl>
    </section>
  );
}

/**
 * Purely visual, so it is hidden from screen readers, like the arrows between the airports.
 */
const Divider = () => <span aria-hidden>|</span>;

/**
 * Has to stand inside a dl, where HTML allows a div around each dt and dd pair.
 */
const Stat = ({ label, children }: { label: string; children: ReactNode }) => (
  <div className="flex items-baseline gap-1.5">
    <dt className="text-xs text-muted-foreground">{label}</dt>
    <dd className="font-semibold">{children}</dd>
  </div>
);

/**
 * Also the base of the summary's own props, so a field added here becomes one that the summary's
 * caller has to pass.
 */
interface ImportButtonProps {
  ofp: SimbriefOfp;
  /** Whoever asked for a newer briefing doesn't want this one on the map. */
  isFetching: boolean;
}

/**
 * An imported briefing can be imported again: the button then only turns secondary and changes its
 * label. Fetching alone disables it.
 */
function ImportButton({ ofp, isFetching }: ImportButtonProps) {
  const { t } = useTranslation();
  const close = useFlightPlanStore((state) => state.closeSimbriefDialog);
  // Selects the id rather than the briefing, so replacing the stored briefing by one with the same
  // id causes no new render from here.
  const importedId = useFlightPlanStore((state) => state.simbriefData?.params.request_id);
  // The first test keeps two missing ids from counting as a match, as they would with nothing on
  // the map and a briefing without an id. With '7' on the map, a shown '7' is imported and a shown
  // '8' is not.
  const isImported = importedId !== undefined && importedId === ofp.params.request_id;
  return (
    <div className="flex flex-col items-end gap-1.5">
      <Button
        variant={isImported ? 'secondary' : 'default'}
        disabled={isFetching}
        onClick={() => {
          // Loads exactly the briefing on show, then closes the dialog at once. No result of the
          // load is looked at here.
          loadFromSimbrief(ofp);
          close();
        }}
      >
        {isFetching ? <Spinner /> : <MapPinned />}
        {t(isImported ? 'simbriefDialog.actions.importAgain' : 'simbriefDialog.actions.import')}
      </Button>
      {isImported && (
        <Badge variant="success">
          <Check />
          {t('simbriefDialog.actions.onMap')}
        </Badge>
      )}
    </div>
  );
}
