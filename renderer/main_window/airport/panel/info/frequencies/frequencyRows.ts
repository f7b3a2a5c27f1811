import { ATC_ROLE_BADGES, stationLabel } from '@app/map/online/atcRoles';
import type { AtcRole, OnlineStation } from '@app/stores/onlineRecords';
import type { BadgeVariant } from '@app/ui/Badge';
import type { AirportFrequency } from '@common/airports/airportData';
import type { FrequencyType } from '@common/airports/aptCodes';
import type { AtcController } from '@common/nav/atc';

/** The kinds of frequency in the order of a list, and the controllers who answer on them. */
const FREQUENCY_KINDS: Record<FrequencyType, { label: string; role?: AtcRole }> = {
  AWOS: { label: 'ATIS', role: 'ATIS' },
  DELIVERY: { label: 'DEL', role: 'DEL' },
  GROUND: { label: 'GND', role: 'GND' },
  TOWER: { label: 'TWR', role: 'TWR' },
  DEPARTURE: { label: 'DEP' },
  APPROACH: { label: 'APP', role: 'APP' },
  CTAF: { label: 'CTAF' },
};
const FREQUENCY_TYPE_ORDER = Object.keys(FREQUENCY_KINDS);
const STATION_LABEL_ORDER = ['ATIS', 'DEL', 'GND', 'TWR', 'DEP', 'APP', 'CTR'];

/** One line of the list: a frequency of the airport, the station that is online on it, or both. */
export interface FrequencyListRow {
  id: string;
  label: string;
  badge: BadgeVariant;
  frequency: AirportFrequency | null;
  station: OnlineStation | null;
}

export const formatMhz = (mhz: number): string => mhz.toFixed(3);

const khzOf = (mhz: number | string) => Math.round(Number(mhz) * 1000);
/** All that some files tell of a frequency. */
const tenKhzOf = (mhz: number) => Math.floor(khzOf(mhz) / 10);

/** From the ground up, each frequency of a kind once. */
export function sortFrequencies(frequencies: readonly AirportFrequency[]): AirportFrequency[] {
  const rank = ({ type }: AirportFrequency) => FREQUENCY_TYPE_ORDER.indexOf(type);
  return frequencies
    .filter(
      ({ type, frequency }, index) =>
        frequencies.findIndex((one) => one.type === type && one.frequency === frequency) === index,
    )
    .sort((one, other) => rank(one) - rank(other));
}

type Match = (frequency: AirportFrequency, station: OnlineStation) => boolean;
const isSameKind: Match = ({ type }, { role }) => FREQUENCY_KINDS[type].role === role;
const isSameFrequency: Match = ({ frequency }, station) =>
  khzOf(frequency) === khzOf(station.frequency);
/** A station takes its own frequency before any other of its kind. */
const MATCHES: Match[] = [
  (frequency, station) => isSameFrequency(frequency, station) && isSameKind(frequency, station),
  isSameFrequency,
  isSameKind,
];

export function mergeFrequencyRows(
  frequencies: readonly AirportFrequency[],
  stations: readonly OnlineStation[],
): FrequencyListRow[] {
  const taken = new Map<AirportFrequency, OnlineStation>();
  const waiting = new Set(stations);
  for (const matches of MATCHES) {
    for (const frequency of frequencies) {
      if (taken.has(frequency)) continue;
      const station = [...waiting].find((one) => matches(frequency, one));
      if (!station) continue;
      taken.set(frequency, station);
      waiting.delete(station);
    }
  }
  return [
    ...frequencies.map((frequency, index) => toRow(frequency, taken.get(frequency), index)),
    ...[...waiting].map((station) => toRow(null, station)),
  ];
}

function toRow(
  frequency: AirportFrequency | null,
  station: OnlineStation | undefined,
  index = 0,
): FrequencyListRow {
  return {
    id: station ? `${station.callsign}-${station.frequency}` : `static-${index}-${frequency?.type}`,
    label: station ? stationLabel(station) : frequency ? FREQUENCY_KINDS[frequency.type].label : '',
    badge: station ? ATC_ROLE_BADGES[station.role] : 'outline',
    frequency,
    station: station ?? null,
  };
}

/** Where somebody is online; the others follow as they were. */
export function liveRowsFirst(rows: readonly FrequencyListRow[]): FrequencyListRow[] {
  const rank = ({ station, label }: FrequencyListRow) => {
    if (!station) return Number.POSITIVE_INFINITY;
    const place = STATION_LABEL_ORDER.findIndex((beginning) => label.startsWith(beginning));
    return place === -1 ? STATION_LABEL_ORDER.length : place;
  };
  return rows.toSorted((one, other) => compare(rank(one), rank(other)));
}

const compare = (one: number, other: number) => (one === other ? 0 : one - other);

/** Null when nobody is online, or somebody everywhere. */
export function liveRowsSubset(rows: readonly FrequencyListRow[]): FrequencyListRow[] | null {
  const live = rows.filter(({ station }) => station);
  return live.length > 0 && live.length < rows.length ? live : null;
}

/** X-Plane's own controllers, but none who answers only where the list says so already. */
export function furtherFacilities(
  facilities: readonly AtcController[],
  rows: readonly FrequencyListRow[],
): AtcController[] {
  const hasApproach = rows.some(({ label }) => label === 'APP' || label === 'DEP');
  const listed: AtcController['role'][] = ['twr', 'gnd', ...(hasApproach ? APPROACH_ROLES : [])];
  const known = rows.map(({ frequency }) => tenKhzOf(frequency?.frequency ?? 0));
  return facilities.filter(
    ({ role, frequencies }) =>
      !listed.includes(role) && frequencies.some((mhz) => !known.includes(tenKhzOf(mhz))),
  );
}

const APPROACH_ROLES: AtcController['role'][] = ['app', 'tracon'];
