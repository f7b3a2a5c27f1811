import { z } from 'zod';
import { readJson, requestWebApi, webApiPath } from '../webApi/requestWebApi';

const TIMEOUT_MS = 5000;

const answer = z.object({ data: z.array(z.unknown()) });
const entry = z.object({ id: z.number().positive(), name: z.string().min(1) });

/** The names of datarefs by the numbers that this run of the simulator gave them. */
export type DatarefNames = Map<number, string>;

/**
 * Those of the datarefs that the simulator knows; null when it does not answer. It refuses a question
 * with a name that it lacks, so that each half is asked for alone then.
 */
export async function resolveDatarefs(
  port: number,
  names: readonly string[],
): Promise<DatarefNames | null> {
  const filters = names.map((name) => `filter[name]=${encodeURIComponent(name)}`);
  const path = `${webApiPath}/datarefs?${filters.join('&')}&fields=id,name`;
  try {
    const response = await requestWebApi(port, path, { timeoutMs: TIMEOUT_MS });
    const entries = answer.safeParse(await readJson(response)).data?.data;
    if (entries) {
      const found = entries.flatMap((one) => entry.safeParse(one).data ?? []);
      return new Map(found.map(({ id, name }) => [id, name]));
    }
    if (response.status !== 404) return null;
  } catch {
    return null;
  }
  if (names.length < 2) return new Map();
  const middle = Math.floor(names.length / 2);
  const first = await resolveDatarefs(port, names.slice(0, middle));
  const second = first && (await resolveDatarefs(port, names.slice(middle)));
  return second && new Map([...first, ...second]);
}
