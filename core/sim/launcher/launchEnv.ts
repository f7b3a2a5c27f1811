import { z } from 'zod';

const variable = z.object({
  name: z
    .string()
    .trim()
    .regex(/^[A-Za-z_][A-Za-z0-9_]*$/),
  value: z.string(),
});

/** The variables that the pilot gives X-Plane, by their names. What can not be one is left out. */
export function sanitizeLaunchEnv(variables: unknown): Record<string, string> {
  const entries = (Array.isArray(variables) ? variables : []).flatMap((entry: unknown) => {
    const { data } = variable.safeParse(entry);
    return data ? [[data.name, data.value]] : [];
  });
  return Object.fromEntries(entries);
}
