/*
 * Checks the track messages that the cache file brings back at a start. The schemas nest from
 * point to track to message, and satisfies ties each to its shared type.
 */
import type { ShapeOf } from '@common/collections/shapeOf';
import type { NatTrack, NatTrackMessage, NatTrackPoint } from '@common/plan/natTracks';
import { z } from 'zod';

/**
 * Named points are kept with null coordinates, as they are placed only when the feed is resolved.
 */
const point = z.object({
  id: z.string(),
  latitude: z.number().nullable(),
  longitude: z.number().nullable(),
} satisfies ShapeOf<NatTrackPoint>);

const track = z.object({
  id: z.string(),
  name: z.string(),
  eastbound: z.boolean(),
  levels: z.array(z.number()),
  validFrom: z.string(),
  validTo: z.string(),
  points: z.array(point),
  nars: z.array(z.string()),
  feederFixes: z.array(z.string()),
  pbcs: z.boolean(),
} satisfies ShapeOf<NatTrack>);

/**
 * The stored status dates from the fetch; resolvedFeed works it out anew.
 */
const message = z.object({
  origin: z.string(),
  eastbound: z.boolean(),
  tmi: z.number().nullable(),
  validFrom: z.string(),
  validTo: z.string(),
  status: z.enum(['current', 'upcoming', 'expired']),
  remarks: z.string(),
  tracks: z.array(track),
} satisfies ShapeOf<NatTrackMessage>);

/** The track messages as they are kept for the next start. */
export const trackCacheSchema = z.object({ messages: z.array(message) });
