/*
 * Answers the simulator's web API over HTTP without touching the network itself: a method, a URL
 * and a body go in, a status and a text come out. The version of the run decides which API
 * versions exist, then the first route that matches reads or changes the world. Names get their
 * numbers through the context's two numberings, which the requests of one run share, so a client
 * lists names first and then uses the numbers it got.
 */
import { validateFlightInit } from '@common/sim/flightInit';
import { z } from 'zod';
import { COMMANDS } from '../world/commands';
import type { Installation } from '../world/installation';
import { planFlight } from '../world/plannedFlight';
import type { SimulatorWorld } from '../world/world';
import type { Numbering } from './numbering';

/**
 * The body is finished text, ready to be sent as it is.
 */
export interface ApiAnswer {
  status: number;
  body: string;
}

/** What one run of the simulator answers with. */
export interface ApiContext {
  world: SimulatorWorld;
  datarefs: Numbering;
  commands: Numbering;
  installation: Installation;
  version: SimulatorVersion;
}

/** Which web APIs X-Plane has had since when. */
const API_VERSIONS = { '12.1.4': ['v1', 'v2'], '12.4.0': ['v1', 'v2', 'v3'] };
export type SimulatorVersion = keyof typeof API_VERSIONS;
export const NEWEST_VERSION: SimulatorVersion = '12.4.0';

/**
 * The id is the number in the path. For routes without one it is NaN, and their handlers leave it
 * alone.
 */
type Handler = (context: ApiContext, id: number, body: { data?: unknown }, url: URL) => ApiAnswer;

const datarefValue = z.union([z.number(), z.string(), z.array(z.number())]);
/** The radios take whole kHz of the air band. */
const COM_FREQUENCY = /\/com[12]_(standby_)?frequency_hz_833$/;
/**
 * 118505 passes, while 118.505 is refused, since it is neither whole nor in range.
 */
const comFrequency = z.int().min(118_000).max(137_000);

const ok = (content: object): ApiAnswer => ({ status: 200, body: JSON.stringify(content) });
/** What is written, pressed or begun is answered with nothing. */
const done: ApiAnswer = { status: 200, body: '' };
const refusal = (status: number, code: string, message: string): ApiAnswer => ({
  status,
  body: JSON.stringify({ error_code: code, error_message: message }),
});
/**
 * Also used from outside to refuse flights on purpose. The code goes out as it is and, with a
 * space, in the message: "missing_airport" becomes "missing airport".
 */
export const refuseFlight = (code: string) =>
  refusal(400, code, `The flight can not start: ${code.replace('_', ' ')}.`);

/**
 * Each path captures at most one group, the id, because only the first group is handed on.
 */
const ROUTES: [method: string, path: RegExp, answer: Handler][] = [
  [
    'GET',
    /^\/api\/capabilities$/,
    ({ version }) => ok({ api: { versions: API_VERSIONS[version] }, 'x-plane': { version } }),
  ],
  [
    'GET',
    /^\/api\/v3\/datarefs$/,
    ({ world, datarefs }, _id, _body, url) => list('dataref', world.read().keys(), datarefs, url),
  ],
  [
    'GET',
    /^\/api\/v3\/commands$/,
    ({ commands }, _id, _body, url) => list('command', Object.keys(COMMANDS), commands, url),
  ],
  [
    'GET',
    /^\/api\/v3\/datarefs\/(\d+)\/value$/,
    ({ world, datarefs }, id) => {
      // A number that was never handed out and a name that has no value now get the same answer,
      // an unknown id.
      const data = world.read().get(datarefs.nameOf(id) ?? '');
      return data === undefined ? unknownId('dataref') : ok({ data });
    },
  ],
  [
    'PATCH',
    /^\/api\/v3\/datarefs\/(\d+)\/value$/,
    ({ world, datarefs }, id, { data }) => {
      const name = datarefs.nameOf(id);
      if (!name) return unknownId('dataref');
      // The radios are checked more strictly than the other datarefs. Nothing is written to the
      // world unless the check passes.
      const value = (COM_FREQUENCY.test(name) ? comFrequency : datarefValue).safeParse(data);
      if (!value.success) return refusal(400, 'invalid_value', 'The value does not fit.');
      world.set(name, value.data);
      return done;
    },
  ],
  [
    'POST',
    /^\/api\/v3\/command\/(\d+)\/activate$/,
    ({ world, commands }, id) => {
      const name = commands.nameOf(id);
      if (!name) return unknownId('command');
      world.runCommand(name);
      return done;
    },
  ],
  [
    'POST',
    /^\/api\/v3\/flight$/,
    ({ world, installation }, _id, { data }) => {
      const planned = planFlight(validateFlightInit(data), installation);
      // A plan that comes back as a string is the code of a problem, and the world's flight is
      // then left as it was.
      if (typeof planned === 'string') return refuseFlight(planned);
      world.startFlight(planned);
      return done;
    },
  ],
];

export function answerRequest(
  context: ApiContext,
  { method, url, body }: { method: string; url: URL; body: string },
): ApiAnswer {
  const [, api] = /^\/api\/(v\d)\//.exec(url.pathname) ?? [];
  // A path without a version, such as /api/capabilities, is open to each simulator version, so
  // that a client can find out what there is. On 12.1.4 a path under /api/v3 finds no routes and
  // ends in the 404 below.
  const routes = !api || API_VERSIONS[context.version].includes(api) ? ROUTES : [];
  for (const [routeMethod, path, answer] of routes) {
    const match = method === routeMethod && path.exec(url.pathname);
    // A body that is not JSON throws here, which the HTTP server turns into a 400.
    if (match) return answer(context, Number(match[1]), body ? JSON.parse(body) : {}, url);
  }
  return refusal(404, 'not_found', `There is no ${method} ${url.pathname}.`);
}

const unknownId = (kind: string) => refusal(404, `invalid_${kind}_id`, `There is no such ${kind}.`);

/**
 * The names that are asked for, or all of them, each with the fields that are asked for. One unknown
 * name spoils the whole question.
 */
function list(
  kind: string,
  names: Iterable<string>,
  numbering: Numbering,
  { searchParams }: URL,
): ApiAnswer {
  const known = new Set(names);
  const wanted = new Set(searchParams.getAll('filter[name]'));
  const fields = searchParams.get('fields')?.split(',') ?? ['id', 'name'];
  // Checked before any number is handed out, so a refused question leaves the numbering unchanged.
  if ([...wanted].some((name) => !known.has(name))) {
    return refusal(404, `invalid_${kind}_name`, `There is no such ${kind}.`);
  }
  // Names come in the order asked for, without repeats. The limit is applied before numbering, so
  // names cut off get no number yet.
  const data = [...(wanted.size > 0 ? wanted : known)]
    .slice(0, Number(searchParams.get('limit') ?? Number.POSITIVE_INFINITY))
    .map((name) => {
      const entry = { id: numbering.idOf(name), name };
      // With fields=id each entry is only { id }, but the name has been given its number all the
      // same.
      return Object.fromEntries(Object.entries(entry).filter(([field]) => fields.includes(field)));
    });
  return ok({ data });
}
