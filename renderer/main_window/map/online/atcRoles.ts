import type { AirportAtcRole, AtcRole, OnlineStation } from '@app/stores/onlineRecords';
import type { BadgeVariant } from '@app/ui/Badge';

/** In the order in which an airport's stations are listed. */
export const ATC_ROLES: readonly AtcRole[] = [
  'ATIS',
  'DEL',
  'GND',
  'TWR',
  'APP',
  'CTR',
  'FSS',
  'OTHER',
];

/** The controller positions of an airport, from the ground up, and their letters on the map. */
export const AIRPORT_ATC_ROLES: Record<AirportAtcRole, string> = {
  DEL: 'D',
  GND: 'G',
  TWR: 'T',
  APP: 'A',
};

export const ATC_ROLE_COLORS: Record<AtcRole, string> = {
  ATIS: '#daa932',
  DEL: '#1bc3f3',
  GND: '#68ca80',
  TWR: '#fe8b83',
  APP: '#f49752',
  CTR: '#00cdc5',
  FSS: '#00cdc5',
  OTHER: '#717880',
};

export const ATC_ROLE_BADGES: Record<AtcRole, BadgeVariant> = {
  ATIS: 'amber',
  DEL: 'sky',
  GND: 'emerald',
  TWR: 'red',
  APP: 'orange',
  CTR: 'teal',
  FSS: 'teal',
  OTHER: 'secondary',
};

const ROLES_BY_SUFFIX: Readonly<Record<string, AtcRole>> = {
  ATIS: 'ATIS',
  DEL: 'DEL',
  GND: 'GND',
  RMP: 'GND',
  TWR: 'TWR',
  APP: 'APP',
  DEP: 'APP',
  CTR: 'CTR',
  FSS: 'FSS',
};

export function stationRoleFromCallsign(callsign: string): AtcRole {
  return ROLES_BY_SUFFIX[callsignParts(callsign).at(-1) ?? ''] ?? 'OTHER';
}

/** EGLL_N_APP as EGLL, N and APP. */
export const callsignParts = (callsign: string): string[] =>
  callsign.toUpperCase().split('_').filter(Boolean);

/** What a controller is called in short, such as TWR or "ATIS K". */
export function stationLabel({ role, atis }: OnlineStation): string {
  if (role === 'ATIS') return atis?.code ? `ATIS ${atis.code}` : 'ATIS';
  return role === 'OTHER' ? 'ATC' : role;
}
