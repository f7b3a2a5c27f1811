/*
 * Pins the exact text that each client's snippet function gives for one fixed address and token.
 * The expected texts are literals and don't come from the helpers under test, so a changed key
 * order, indent or quote fails the comparison.
 */
import { expect, test } from 'vitest';
import { ASSISTANT_CLIENTS } from './clients';

const access = { url: 'http://127.0.0.1:8481/mcp', token: 'abc' };

/** What each program's own documentation asks for, to the letter. */
const SNIPPETS = {
  'claude-code':
    'claude mcp add --transport http --scope user corvane http://127.0.0.1:8481/mcp --header "Authorization: Bearer abc"',
  'claude-desktop': `{
  "mcpServers": {
    "corvane": {
      "command": "npx",
      "args": [
        "-y",
        "mcp-remote",
        "http://127.0.0.1:8481/mcp",
        "--transport",
        "http-only",
        "--header",
        "Authorization:\${AUTH_HEADER}"
      ],
      "env": {
        "AUTH_HEADER": "Bearer abc"
      }
    }
  }
}`,
  cursor: `{
  "mcpServers": {
    "corvane": {
      "url": "http://127.0.0.1:8481/mcp",
      "headers": {
        "Authorization": "Bearer abc"
      }
    }
  }
}`,
  vscode: `{
  "servers": {
    "corvane": {
      "type": "http",
      "url": "http://127.0.0.1:8481/mcp",
      "headers": {
        "Authorization": "Bearer abc"
      }
    }
  }
}`,
};

test('the pilot copies what each program reads', () => {
  // Keyed by id, so the whole list is compared at once and a client added without an expected text
  // fails.
  const snippets = ASSISTANT_CLIENTS.map(({ id, snippet }) => [id, snippet(access)]);
  // The fifth client shares the text of another because both use the same mcpServers helper.
  expect(Object.fromEntries(snippets)).toEqual({ ...SNIPPETS, 'lm-studio': SNIPPETS.cursor });
});
