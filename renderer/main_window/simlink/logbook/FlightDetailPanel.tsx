/*
 * Shows one flight of the logbook in full: its ends and aircraft, the actions, the figures and the
 * landing. The panel gets the flight by its id from useFlightDetail and decides between failure,
 * spinner, empty state and content. The parts below it are given the loaded flight and fetch
 * nothing themselves.
 */
import { FlightLandingSection } from '@app/simlink/landing/FlightLandingSection';
import { TrackSparkline } from '@app/simlink/landing/TrackSparkline';
import { DEFAULT_LIVERY } from '@app/stores/launch/useLaunchStore';
import { formatDateTime } from '@app/time/formatDateTime';
import { cn } from '@app/ui/cn';
import { EmptyState } from '@app/ui/EmptyState';
import { LabelValue } from '@app/ui/LabelValue';
import { ScrollArea } from '@app/ui/ScrollArea';
import { Spinner } from '@app/ui/Spinner';
import { kgToLbs } from '@app/units/convert';
import { formatGrouped } from '@app/units/formatNumber';
import { formatDurationShort } from '@app/units/formatTime';
import { useUnits } from '@app/units/useUnits';
import type { FlightDetail, FlightRecord } from '@common/sim/flights';
import { useTranslation } from 'react-i18next';
import { FlightActions } from './FlightActions';
import { FlightEnds } from './FlightEnds';
import { LoadFailure } from './LoadFailure';
import { useFlightDetail } from './useFlights';

interface FlightDetailPanelProps {
  flightId: string | null;
  onEdit: (flight: FlightRecord) => void;
}

/**
 * A null flightId means that nothing is selected. The whole loaded flight is handed to onEdit, so
 * the caller need not look it up again.
 */
export function FlightDetailPanel({ flightId, onEdit }: FlightDetailPanelProps) {
  const { t } = useTranslation();
  const {
    data: flight,
    isPending,
    isError,
    isPlaceholderData,
    refetch,
  } = useFlightDetail(flightId);

  if (isError) return <LoadFailure onRetry={() => void refetch()} />;
  // A query without an id can stay pending for good, so the spinner is tied to an id; otherwise an
  // empty selection would spin without end.
  if (flightId !== null && isPending) return <Spinner className="m-auto" />;
  // The id is tested as well as the data, so a flight still held from an earlier selection is not
  // shown once nothing is selected.
  if (flightId === null || !flight) {
    return <EmptyState className="m-auto" title={t('logbook.selectFlight')} />;
  }
  return (
    <ScrollArea
      // While the next flight is read, the last one can be seen but not used.
      inert={isPlaceholderData}
      className={cn(
        'flex flex-1 flex-col gap-4 p-4 transition-opacity',
        isPlaceholderData && 'opacity-50 delay-150',
      )}
    >
      <FlightHeading flight={flight} />
      <FlightActions flight={flight} onEdit={() => onEdit(flight)} />
      <FlightFigures flight={flight} />
      <FlightLandingSection flight={flight} />
    </ScrollArea>
  );
}

function FlightHeading({ flight }: { flight: FlightDetail }) {
  const { t, i18n } = useTranslation();
  const { departure, arrival, aircraft, preview, startedAt } = flight;
  // Missing names drop out together with the arrow: with only the arrival known, its name stands
  // alone, and with neither the text is empty and gives way to the fallback below.
  const airports = [departure?.name, arrival?.name].filter(Boolean).join(' → ');
  // The default livery says nothing about the aircraft, so it becomes null and is filtered out of
  // the line below.
  const livery = aircraft.livery === DEFAULT_LIVERY ? null : aircraft.livery;
  // Uses || so that an empty name also falls through to the ICAO code and then to the translated
  // text.
  const aircraftName = aircraft.name || aircraft.icao || t('logbook.unknownAircraft');
  return (
    <header className="flex items-center gap-4">
      <TrackSparkline
        preview={preview}
        width={140}
        height={84}
        className="shrink-0 rounded-md bg-card text-primary"
      />
      <div className="min-w-0">
        <h3 className="text-xl">
          <FlightEnds flight={flight} />
        </h3>
        <p className="truncate text-sm">{airports || t('logbook.unknownAirport')}</p>
        <p className="truncate text-sm text-muted-foreground">
          {[aircraftName, livery].filter(Boolean).join(', ')}
        </p>
        <p className="text-sm text-muted-foreground">{formatDateTime(startedAt, i18n.language)}</p>
      </div>
    </header>
  );
}

function FlightFigures({ flight }: { flight: FlightDetail }) {
  const { t } = useTranslation();
  const units = useUnits();
  const { fuelStartKg, fuelEndKg } = flight;
  // Fuel is stored in kilograms while weightExact is given pounds, hence the conversion. From 5000
  // kg to 3800 kg gives 1200 kg, about 2646 lbs. A flight that ends with more than it began, as
  // after refuelling, shows 0 instead of a negative amount, and one unknown end gives a dash.
  const fuelBurned =
    fuelStartKg === null || fuelEndKg === null
      ? '—'
      : units.weightExact(kgToLbs(Math.max(0, fuelStartKg - fuelEndKg)));
  return (
    <section className="grid grid-cols-[repeat(auto-fit,minmax(max(5.5rem,20%),1fr))] gap-x-3 gap-y-2 border-y py-3">
      <LabelValue label={t('logbook.blockTime')} value={formatDurationShort(flight.blockTimeSec)} />
      <LabelValue label={t('logbook.airTime')} value={formatDurationShort(flight.airTimeSec)} />
      <LabelValue label={t('logbook.distance')} value={units.distance(flight.distanceNm)} />
      <LabelValue label={t('logbook.maxAltitude')} value={units.altitude(flight.maxAltFt)} />
      <LabelValue label={t('logbook.maxSpeed')} value={units.speed(flight.maxGroundspeedKt)} />
      <LabelValue label={t('logbook.fuelBurned')} value={fuelBurned} />
      <LabelValue label={t('logbook.landings')} value={formatGrouped(flight.landingCount)} />
      <LabelValue label={t('logbook.points')} value={formatGrouped(flight.pointCount)} />
    </section>
  );
}
