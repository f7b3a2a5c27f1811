import { msSince } from '@common/async/msSince';
import type { AssistantStatus } from '@common/remote/access';
import { CLIENT_INFO_META_KEY } from '@modelcontextprotocol/server';
import { z } from 'zod';

/** What one request tells of the assistant program behind it. */
export interface McpRequestInfo {
  /** Programs that call themselves the same are one. */
  key: string;
  name: string | null;
  toolCall: boolean;
}

const ACTIVE_MS = 5 * 60_000;
const MAX_NAME_LENGTH = 40;

const named = z.object({ name: z.string() }).optional().catch(undefined);
const mcpRequest = z.object({
  method: z.string().catch(''),
  params: z
    .object({
      clientInfo: named,
      _meta: z
        .object({ [CLIENT_INFO_META_KEY]: named })
        .optional()
        .catch(undefined),
    })
    .optional()
    .catch(undefined),
});

/** Old clients give their name once, with `initialize`; today's give it with every request. */
export function describeMcpRequest(body: unknown, userAgent = ''): McpRequestInfo {
  const { method, params } = mcpRequest.safeParse(body).data ?? { method: '' };
  const info = method === 'initialize' ? params?.clientInfo : params?._meta?.[CLIENT_INFO_META_KEY];
  return {
    key: cleaned(userAgent) || 'unknown',
    name: info ? cleaned(info.name) : null,
    toolCall: method === 'tools/call',
  };
}

function cleaned(text: string): string {
  const printable = [...text].filter((character) => character >= ' ').join('');
  return printable.trim().slice(0, MAX_NAME_LENGTH);
}

/** Which assistant programs are active, and how much they were used since the program started. */
export function createClientTracker() {
  const entries = new Map<string, { name: string; lastSeenAt: number; toolCalls: number }>();
  const seenNames = new Set<string>();
  let toolCallTotal = 0;

  return {
    /** Answers the program's name when it is new. */
    record({ key, name, toolCall }: McpRequestInfo, now: number): string | null {
      const entry = entries.get(key);
      const calls = toolCall ? 1 : 0;
      toolCallTotal += calls;
      entries.set(key, {
        name: name ?? entry?.name ?? (key.split(/[\s/]/)[0] || 'unknown'),
        lastSeenAt: now,
        toolCalls: (entry?.toolCalls ?? 0) + calls,
      });
      if (name === null || seenNames.has(name)) return null;
      seenNames.add(name);
      return name;
    },

    /** The one seen last comes first. */
    active: (now: number): AssistantStatus['clients'] =>
      [...entries.values()]
        .filter(({ lastSeenAt }) => msSince(lastSeenAt, now) < ACTIVE_MS)
        .sort((one, other) => other.lastSeenAt - one.lastSeenAt)
        .map((entry) => ({ ...entry, lastSeenAt: new Date(entry.lastSeenAt).toISOString() })),

    totals: () => ({ toolCalls: toolCallTotal, clients: seenNames.size }),
    clear: () => entries.clear(),
  };
}

/** The kinds that usage figures tell apart. The first that fits counts. */
const CLIENT_KINDS: [kind: string, name: RegExp][] = [
  ['claude_code', /claude[- ]code/i],
  ['claude_desktop', /mcp-remote|claude/i],
  ['cursor', /cursor/i],
  ['vscode', /visual studio code|vscode/i],
  ['lm_studio', /lm[- ]?studio/i],
];

export function assistantClientId(name: string): string {
  return CLIENT_KINDS.find(([, fits]) => fits.test(name))?.[0] ?? 'other';
}
