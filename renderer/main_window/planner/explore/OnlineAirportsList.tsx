/*
 * Lists airports with a controller online, along with their roles, traffic and distance from the
 * departure. The airports come in from the caller, already filtered; staffing comes from the map
 * store and the departure from the plan builder store. These are joined, sorted and cut to a fixed
 * number of rows, and a click hands the airport back to the caller. Without a network or without
 * rows, a message gives the reason instead.
 */
import { ATC_ROLE_BADGES } from '@app/map/online/atcRoles';
import { trafficOfAirport } from '@app/map/online/onlineTraffic';
import { TrafficCountsBadge } from '@app/map/online/TrafficCountsBadge';
import { useAirportTrafficCounts } from '@app/map/online/useAirportTrafficCounts';
import { useOnlineNetwork } from '@app/map/online/useOnlineNetwork';
import type { AtcStaffing } from '@app/stores/onlineRecords';
import { useMapStore } from '@app/stores/useMapStore';
import { Badge } from '@app/ui/Badge';
import { EmptyState } from '@app/ui/EmptyState';
import { useUnits } from '@app/units/useUnits';
import type { AirportSummary } from '@common/airports/airport';
import { greatCircleNm } from '@common/geo/greatCircle';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { Headset } from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { ExploreList, ExploreRowButton, ExploreRowLine } from './ExploreList';
import { StandCodeBadge } from './StandCodeBadge';

interface OnlineAirportsListProps {
  airports: readonly AirportSummary[];
  onPick: (airport: AirportSummary) => void;
}

const MOST_ROWS = 60;

/** The other airports that have a controller, the nearest to the departure first. */
export function OnlineAirportsList({ airports, onPick }: OnlineAirportsListProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const { network, isSilent } = useOnlineNetwork();
  const counts = useAirportTrafficCounts();
  const staffing = useMapStore((state) => state.atcStaffing);
  const departure = usePlanBuilderStore((state) => state.departure);
  // The cut comes after the sort, so with a departure set the nearest 60 remain and not just the
  // first 60 of the list. The memo keeps the work from being repeated when only the traffic counts
  // change.
  const rows = useMemo(
    () => controlledAirports(airports, staffing, departure).slice(0, MOST_ROWS),
    [airports, staffing, departure],
  );
  // With no network selected, the message says so even if staffing still holds entries. With one,
  // a silent network is named as the reason before the plain "none" is used. Silence matters only
  // when there are no rows; rows that exist are still shown.
  if (!network || rows.length === 0) {
    const title =
      network && isSilent
        ? t('toolbar.networkSilent', { network: network.toUpperCase() })
        : t(network ? 'explore.online.none' : 'explore.online.networkOff');
    return <EmptyState icon={Headset} title={title} />;
  }
  return (
    <ExploreList>
      {rows.map(({ airport, roles, distanceNm }) => (
        <li key={airport.icao}>
          <ExploreRowButton onPick={() => onPick(airport)}>
            <ExploreRowLine
              end={roles.map((role) => (
                <Badge key={role} variant={ATC_ROLE_BADGES[role]} className="h-4 px-1 text-2xs">
                  {role}
                </Badge>
              ))}
            >
              <span className="identifier font-semibold">{airport.icao}</span>
              <StandCodeBadge code={airport.maxStandCode} />
            </ExploreRowLine>
            <ExploreRowLine
              end={
                <>
                  {distanceNm !== null && (
                    <span className="text-xs tabular-nums">{units.distance(distanceNm)}</span>
                  )}
                  <TrafficCountsBadge counts={trafficOfAirport(counts, airport)} />
                </>
              }
            >
              <span className="truncate text-xs text-muted-foreground">{airport.name}</span>
            </ExploreRowLine>
          </ExploreRowButton>
        </li>
      ))}
    </ExploreList>
  );
}

/**
 * Joins airports with staffing and leaves out the departure itself, since it can't be a
 * destination in this list.
 */
function controlledAirports(
  airports: readonly AirportSummary[],
  staffing: AtcStaffing,
  departure: RouteEndpoint | null,
) {
  const controlled = airports.flatMap((airport) => {
    // Staffing is looked up by the upper-case code. An airport without an entry gets an empty list
    // of roles and drops out below.
    const { roles = [] } = staffing[airport.icao.toUpperCase()] ?? {};
    // An ATIS alone answers nobody.
    if (roles.length === 0 || airport.icao === departure?.icao) return [];
    // Null without a departure, and the row then shows no distance.
    return [{ airport, roles, distanceNm: departure && greatCircleNm(departure, airport) }];
  });
  // Without a departure every distance is null and counts as 0, so the codes alone decide and the
  // list is alphabetical. With one, airports at 40, 12 and 40 NM come as 12 first, then the two at
  // 40 by code. Sorting in place is harmless to the caller, because flatMap has made a new array.
  return controlled.sort(
    (a, b) =>
      (a.distanceNm ?? 0) - (b.distanceNm ?? 0) || a.airport.icao.localeCompare(b.airport.icao),
  );
}
