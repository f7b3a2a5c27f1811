/*
 * Converts IVAO's pilots and stations into the records that both networks share. Entries without a
 * position report or a controller session become null, so callers must drop those. Plans go
 * through the common plan reader, and ATIS lines lose the network's links before a letter is
 * looked for.
 */
import type { OnlinePilot, OnlineStation } from '@app/stores/onlineRecords';
import type { IvaoPilot, IvaoStation } from '@common/feeds/ivaoFeed';
import { stationRoleFromCallsign } from './atcRoles';
import { atisLetterFromText } from './atis/atisLetter';
import { readFiledPlan } from './filedPlan';

export function normalizeIvaoPilot(pilot: IvaoPilot): OnlinePilot | null {
  const { lastTrack: track, flightPlan: plan } = pilot;
  if (!track) return null;
  // A transponder of 7 becomes 0007, while 0 or a missing one becomes null. An empty level falls
  // back to cruiseLevel.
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
          alternate: plan.alternativeId,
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
  // Filtering comes first, so an ATIS made up of nothing but links ends as null and not as an
  // empty text.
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
  // A line goes when it starts with the host and a slash, in upper or lower case; one that
  // mentions the host further on stays.
  return lines.filter((line) => !/^(?:[a-z\d-]+\.)*ivao\.aero\//i.test(line.trim()));
}

/**
 * Stands in when the text names no letter. Anything but a single letter, such as a number, gives
 * null.
 */
function revisionLetter(revision: string | null | undefined): string | null {
  const letter = revision?.trim().toUpperCase() ?? '';
  return /^[A-Z]$/.test(letter) ? letter : null;
}
