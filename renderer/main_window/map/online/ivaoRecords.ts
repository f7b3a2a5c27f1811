import { stationRoleFromCallsign } from './atcRoles';
import { atisLetterFromText } from './atis/atisLetter';
import { readFiledPlan } from './filedPlan';
import type { OnlinePilot, OnlineStation } from './onlineRecords';

/** The parts of IVAO's feed that the program reads. */
export interface IvaoFeed {
  clients?: { pilots?: IvaoPilot[]; atcs?: IvaoStation[] };
}

export interface IvaoPilot {
  id: number;
  callsign: string;
  /** Missing until the pilot's first position report. */
  lastTrack?: IvaoTrack | null;
  flightPlan?: IvaoFlightPlan | null;
}

interface IvaoTrack {
  latitude: number;
  longitude: number;
  /** Feet. */
  altitude: number;
  /** Knots. */
  groundSpeed: number;
  heading: number;
  transponder?: number | null;
  onGround: boolean;
}

interface IvaoFlightPlan {
  flightRules?: string | null;
  aircraftId?: string | null;
  departureId?: string | null;
  arrivalId?: string | null;
  alternateId?: string | null;
  level?: string | null;
  cruiseLevel?: string | null;
  route?: string | null;
}

export interface IvaoStation {
  callsign: string;
  atcSession?: { frequency?: number | null } | null;
  atis?: { lines?: string[] | null; revision?: string | null } | null;
}

export function normalizeIvaoPilot(pilot: IvaoPilot): OnlinePilot | null {
  const { lastTrack: track, flightPlan: plan } = pilot;
  if (!track) return null;
  return {
    network: 'ivao',
    id: pilot.id,
    callsign: pilot.callsign,
    name: '',
    latitude: track.latitude,
    longitude: track.longitude,
    altitudeFt: track.altitude,
    groundspeedKts: track.groundSpeed,
    headingDeg: track.heading,
    transponder: track.transponder ? String(track.transponder).padStart(4, '0') : null,
    onGround: track.onGround,
    flightPlan: plan
      ? readFiledPlan({
          flightRules: plan.flightRules,
          aircraft: plan.aircraftId,
          departure: plan.departureId,
          arrival: plan.arrivalId,
          alternate: plan.alternateId,
          altitude: plan.level || plan.cruiseLevel,
          route: plan.route,
        })
      : null,
  };
}

export function normalizeIvaoStation({
  callsign,
  atcSession,
  atis,
}: IvaoStation): OnlineStation | null {
  if (!atcSession) return null;
  const { frequency } = atcSession;
  const lines = dropIvaoLinkLines(atis?.lines ?? []);
  return {
    network: 'ivao',
    callsign,
    name: '',
    frequency: Number.isFinite(frequency) ? Number(frequency).toFixed(3) : '',
    role: stationRoleFromCallsign(callsign),
    atis:
      lines.length > 0
        ? { code: atisLetterFromText(lines) ?? revisionLetter(atis?.revision), lines }
        : null,
  };
}

/** The network puts addresses of its own pages into ATIS texts. */
export function dropIvaoLinkLines(lines: readonly string[]): string[] {
  return lines.filter((line) => !/^(?:[a-z\d-]+\.)*ivao\.aero\//i.test(line.trim()));
}

function revisionLetter(revision: string | null | undefined): string | null {
  const letter = revision?.trim().toUpperCase() ?? '';
  return /^[A-Z]$/.test(letter) ? letter : null;
}
