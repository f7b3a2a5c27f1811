import { rmSync } from 'node:fs';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { createConfigStore } from '@core/config/configStore';
import { createTestLogger } from '@core/logging/testLogger';
import { validateXPlanePath } from '@core/navdata/installations/validateXPlanePath';
import { Client, StreamableHTTPClientTransport } from '@modelcontextprotocol/client';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { findFreePort } from '../dev/simulator/findFreePort';
import { chooseSampleInstallation } from './support/sampleInstallation';
import { createUserDataFolder, type RunningApp, startApp } from './support/startApp';

const userDataFolder = createUserDataFolder();
const client = new Client({ name: 'a test', version: '1' });
let app: RunningApp;

beforeAll(async () => {
  chooseSampleInstallation(userDataFolder);
  const config = createConfigStore({
    folder: userDataFolder,
    logger: createTestLogger(),
    validateXPlanePath,
  });
  const port = await findFreePort();
  const { token } = config.writeAssistantAccessConfig({ enabled: true, port });
  app = await startApp({ userDataFolder });
  const requestInit = { headers: { Authorization: `Bearer ${token}` } };
  const address = new URL(`http://127.0.0.1:${port}/mcp`);
  await client.connect(new StreamableHTTPClientTransport(address, { requestInit }));
});
afterAll(async () => {
  await client.close();
  await app?.stop();
  rmSync(userDataFolder, { recursive: true });
});

test('an assistant program finds the tools, and sees what the pilot sees', async () => {
  const { tools } = await client.listTools();
  expect(tools).toHaveLength(ASSISTANT_TOOLS.length);
  const { content } = await client.callTool({ name: 'screenshot' });
  expect(content).toMatchObject([{ type: 'image', mimeType: 'image/jpeg' }]);
  const [picture] = content;
  const data = picture?.type === 'image' ? picture.data : '';
  const size = await app.page.evaluate(async (base64) => {
    const image = new Image();
    image.src = `data:image/jpeg;base64,${base64}`;
    await image.decode();
    return [image.width / image.height, innerWidth / innerHeight];
  }, data);
  expect(size[0]).toBeCloseTo(size[1] ?? 0, 1);
});
