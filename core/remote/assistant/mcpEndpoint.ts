/*
 * Answers MCP requests whose body has already been read and parsed. Each is sorted by its
 * protocol: older ones get a transport and server of their own, which are closed after the answer,
 * and the others go to the library's handler. Both ways build their server with `createMcpServer`,
 * so they offer the same tools, and each tool call goes through `callTool` and comes back as MCP
 * content.
 */
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { ASSISTANT_INSTRUCTIONS, ASSISTANT_TOOLS } from '@common/assistant/tools';
import { toNodeHandler } from '@modelcontextprotocol/node';
import {
  type CallToolResult,
  createMcpHandler,
  isLegacyRequest,
  type McpHandlerRequestOptions,
  McpServer,
  WebStandardStreamableHTTPServerTransport,
} from '@modelcontextprotocol/server';

interface McpEndpointDeps {
  appVersion: string;
  callTool: (call: AssistantToolCall) => Promise<AssistantResult>;
  onError: (error: Error) => void;
}

/**
 * Speaks today's protocol, and that of the clients before it. Both are answered with one JSON text,
 * by a server that is made for the request.
 */
export function createMcpEndpoint(deps: McpEndpointDeps) {
  // Requests of the older protocol are taken out before they get here, so this handler need not
  // serve them.
  const current = createMcpHandler(() => createMcpServer(deps), {
    legacy: 'reject',
    onerror: deps.onError,
  });

  async function answerOldClient(
    request: Request,
    options?: McpHandlerRequestOptions,
  ): Promise<Response> {
    const server = createMcpServer(deps);
    const transport = new WebStandardStreamableHTTPServerTransport({ enableJsonResponse: true });
    await server.connect(transport);
    try {
      // The `await` matters: without it, `finally` would close the server before the answer is
      // there.
      return await transport.handleRequest(request, options);
    } finally {
      await server.close();
    }
  }

  // The body's stream is used up by now, so the parsed body has to be handed along for telling the
  // protocols apart.
  const answer = async (request: Request, options?: McpHandlerRequestOptions) =>
    (await isLegacyRequest(request, options?.parsedBody))
      ? answerOldClient(request, options)
      : current.fetch(request, options);
  return toNodeHandler({ fetch: answer }, { onerror: deps.onError });
}

function createMcpServer({ appVersion, callTool }: McpEndpointDeps): McpServer {
  const server = new McpServer(
    { name: 'corvane', title: 'Corvane', version: appVersion },
    { instructions: ASSISTANT_INSTRUCTIONS },
  );
  for (const { name, description, schema, readOnly } of ASSISTANT_TOOLS) {
    server.registerTool(
      name,
      {
        description,
        inputSchema: schema,
        annotations: { readOnlyHint: readOnly, destructiveHint: false, openWorldHint: false },
      },
      // The arguments have passed the rules of this very tool.
      async (args) => toMcpContent(await callTool({ name, args } as AssistantToolCall)),
    );
  }
  return server;
}

function toMcpContent(result: AssistantResult): CallToolResult {
  if (!result.ok) return { content: [{ type: 'text', text: result.error }], isError: true };
  // Goes by the key being there, so a result whose `data` is undefined still counts as data.
  // `JSON.stringify` then gives undefined, and the text becomes `null`.
  if ('data' in result) {
    return { content: [{ type: 'text', text: JSON.stringify(result.data) ?? 'null' }] };
  }
  const { base64, mimeType } = result.image;
  return { content: [{ type: 'image', data: base64, mimeType }] };
}
