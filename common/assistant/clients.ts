/** Where an assistant program keeps the file that names the tools it may use. */
interface ConfigLocation {
  base: 'home' | 'appData';
  folders: string[];
  file: string;
  /** Where newer versions on Windows keep it, the newest first, in its local application data. */
  windowsFolders?: string[][];
}

interface Access {
  url: string;
  token: string;
}

interface AssistantClient {
  id: string;
  label: string;
  /** Null for one that is told by a command. */
  config: ConfigLocation | null;
  /** What the pilot puts there, or runs, to connect it. */
  snippet(access: Access): string;
}

const bearer = ({ token }: Access) => `Bearer ${token}`;
const json = (value: object) => JSON.stringify(value, null, 2);
const urlWithHeaders = (access: Access) => ({
  url: access.url,
  headers: { Authorization: bearer(access) },
});
const mcpServers = (access: Access) => json({ mcpServers: { corvane: urlWithHeaders(access) } });

/** The assistant programs that the pilot is shown how to connect. */
export const ASSISTANT_CLIENTS = [
  {
    id: 'claude-code',
    label: 'Claude Code',
    config: null,
    snippet: (access) =>
      `claude mcp add --transport http --scope user corvane ${access.url} --header "Authorization: ${bearer(access)}"`,
  },
  {
    id: 'claude-desktop',
    label: 'Claude Desktop',
    config: {
      base: 'appData',
      folders: ['Claude'],
      file: 'claude_desktop_config.json',
      windowsFolders: [
        ['Claude-Data', 'claude_pzs8sxrjxfjjc'],
        ['Packages', 'Claude_pzs8sxrjxfjjc', 'LocalCache', 'Roaming', 'Claude'],
      ],
    },
    // It starts programs only, so one that passes everything on stands between.
    snippet: (access) =>
      json({
        mcpServers: {
          corvane: {
            command: 'npx',
            args: [
              '-y',
              'mcp-remote',
              access.url,
              '--transport',
              'http-only',
              '--header',
              // biome-ignore lint/suspicious/noTemplateCurlyInString: filled in by that program
              'Authorization:${AUTH_HEADER}',
            ],
            env: { AUTH_HEADER: bearer(access) },
          },
        },
      }),
  },
  {
    id: 'cursor',
    label: 'Cursor',
    config: { base: 'home', folders: ['.cursor'], file: 'mcp.json' },
    snippet: mcpServers,
  },
  {
    id: 'vscode',
    label: 'VS Code',
    config: { base: 'appData', folders: ['Code', 'User'], file: 'mcp.json' },
    snippet: (access) =>
      json({ servers: { corvane: { type: 'http', ...urlWithHeaders(access) } } }),
  },
  {
    id: 'lm-studio',
    label: 'LM Studio',
    config: { base: 'home', folders: ['.lmstudio'], file: 'mcp.json' },
    snippet: mcpServers,
  },
] as const satisfies readonly AssistantClient[];

export const findConfigLocation = (clientId: string): ConfigLocation | null =>
  ASSISTANT_CLIENTS.find(({ id }) => id === clientId)?.config ?? null;
