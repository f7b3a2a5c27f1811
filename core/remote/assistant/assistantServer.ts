/*
 * Runs an HTTP server on the loopback address that takes MCP requests and passes their tool calls
 * to the program. A request goes through its checks in a fixed order: where it comes from, its
 * path and method, then the key, then the length and form of its body. Only what passes them all
 * is reported to `onRequest` and answered by the MCP endpoint; the rest gets a short text with a
 * status. Refusals, failures and connection errors share one limited log.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { errorText } from '@common/text/errors';
import { parseJson } from '@common/text/parseJson';
import type { LogLevels } from '@core/logging/logger';
import { createAccessGuard } from '../access/accessGuard';
import { answerText, createHttpServer } from '../access/httpServer';
import { createQuietLog } from '../access/quietLog';
import { checkAssistantRequest, readBearerToken, readRequestBody } from './assistantRequest';
import { createMcpEndpoint } from './mcpEndpoint';

interface AssistantServerDeps {
  appVersion: string;
  /**
   * Asked when a key is compared, so a new key counts from the next request on, without a restart.
   */
  getToken: () => string;
  callTool: (call: AssistantToolCall) => Promise<AssistantResult>;
  onRequest: (body: unknown, userAgent: string | undefined) => void;
  log: Pick<LogLevels, 'info' | 'warn'>;
}

export type AssistantServer = Awaited<ReturnType<typeof startAssistantServer>>;

const HOST = '127.0.0.1';

/** Offers the program's tools to assistant programs on this computer that have the key. */
export async function startAssistantServer(
  { port }: { port: number },
  { appVersion, getToken, callTool, onRequest, log }: AssistantServerDeps,
) {
  const warn = createQuietLog(log);
  const onError = (error: unknown) => warn(`Assistant server: request failed: ${errorText(error)}`);
  const guard = createAccessGuard({ getToken, readToken: readBearerToken });
  const answerMcp = createMcpEndpoint({ appVersion, callTool, onError });
  const http = createHttpServer((request, response) => {
    // The HTTP server does not wait for the promise, so a rejection has to be caught here.
    answer(request, response).catch((error: unknown) => {
      onError(error);
      // Once the headers are out, the status can no longer be changed, and writing them again
      // would throw.
      if (!response.headersSent) answerText(response, 500, 'Internal Server Error');
    });
  }, warn);

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    // The port is the one really bound, which matters when 0 was asked for: the `Host` header has
    // to name it.
    const refusal = checkAssistantRequest(request, boundPort);
    if (refusal) {
      warn(`Assistant server: refused ${request.method} ${refusal.status}`);
      answerText(response, refusal.status, refusal.text, refusal.headers);
      return;
    }
    // Comes after the first check, so a wrong path or a browser's request does not count as a
    // failed key.
    const access = guard.check(request);
    if (access !== 'ok') {
      warn(`Assistant server: ${access} request`);
      answerText(response, access === 'rate-limited' ? 429 : 401, 'Unauthorized');
      return;
    }
    const text = await readRequestBody(request);
    // The next request must not come in just as the connection is ended for having been idle.
    response.setHeader('Connection', 'close');
    if (text === null) {
      answerText(response, 413, 'Payload Too Large');
      return;
    }
    const body = parseJson(text);
    if (body === undefined) {
      answerText(response, 400, 'Bad Request');
      return;
    }
    onRequest(body, request.headers['user-agent']);
    await answerMcp(request, response, body);
  }

  const boundPort = await http.listen(port, HOST);
  log.info(`Assistant server listening on ${HOST}:${boundPort}`);
  return { port: boundPort, stop: http.close };
}
