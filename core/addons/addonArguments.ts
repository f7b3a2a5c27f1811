import { z } from 'zod';

/** For operations that ask for nothing: whatever comes along is not looked at. */
export const noArguments = z.unknown().transform((): [] => []);

/** A name or path that leads out of where it begins. Dots within a name are harmless. */
export const leadsOut = (path: string) => path.split(/[/\\]/).includes('..');

export const safePath = (maxLength: number) =>
  z
    .string()
    .min(1)
    .max(maxLength)
    .refine((path) => !leadsOut(path), 'Leads elsewhere');
