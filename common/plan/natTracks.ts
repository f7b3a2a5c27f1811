/** "NAT" and the letter of the track. */
export const NAT_TRACK_NAME = /^NAT[A-Z]$/;
export const isTrackName = (name: string): boolean => NAT_TRACK_NAME.test(name.toUpperCase());

const TIME_ZONE = /(?:Z|[+-]\d\d:?\d\d)$/i;

/** A track's date and time in milliseconds since the epoch; not a number when it is none. */
export const trackTimeMs = (time: string): number =>
  Date.parse(TIME_ZONE.test(time) ? time : `${time}Z`);

/** A point of a track. A named fix has no position until it is looked up. */
export interface NatTrackPoint {
  id: string;
  latitude: number | null;
  longitude: number | null;
}

/** One organised track across the North Atlantic. */
export interface NatTrack<Point extends NatTrackPoint = NatTrackPoint> {
  /** The track's letter. */
  id: string;
  /** "NAT" and the letter, as routes name it. */
  name: string;
  eastbound: boolean;
  /** Flight levels. */
  levels: number[];
  /** Date and time as published: see `trackTimeMs`. */
  validFrom: string;
  validTo: string;
  points: Point[];
  /** The North American Routes that lead to the track. */
  nars: string[];
  /** The European fixes and airways at its eastern end. */
  feederFixes: string[];
  pbcs: boolean;
}

export interface NatTrackMessage<Point extends NatTrackPoint = NatTrackPoint> {
  origin: string;
  eastbound: boolean;
  /** Track message identification. */
  tmi: number | null;
  validFrom: string;
  validTo: string;
  status: 'current' | 'upcoming' | 'expired';
  remarks: string;
  tracks: NatTrack<Point>[];
}

export type PlacedTrackPoint = NatTrackPoint & { latitude: number; longitude: number };

/** The tracks as they are drawn and chosen: every point has its position. */
export interface NatTrackFeed {
  messages: NatTrackMessage<PlacedTrackPoint>[];
  /** Milliseconds since the epoch. */
  fetchedAt: number | null;
  error: string | null;
}
