import { z } from 'zod';

/** Without one, nobody can be shown or spoken to. */
export const callsign = z.string().trim().min(1);

/** One that isn't there is an empty one. */
export const text = z.string().catch('');

/** What a pilot or controller has written, or left out. */
export const filed = z.string().nullish().catch(null);
