import { readFileSync } from 'node:fs';
import type { DevtoolsSession } from '../chromium/devtools';
import type { HostMessage, PageMessage } from './messages';
import { pageScript } from './pageScript';

/** The functions by which a page reaches the program, and the program reaches the page. */
const BINDING = 'callProgram';
const RECEIVER = 'receiveFromProgram';

export type PageLink = Awaited<ReturnType<typeof linkPage>>;

/** Has every document of a page begin with the preload script, and carries messages both ways. */
export async function linkPage(
  session: DevtoolsSession,
  preloadFile: string | undefined,
  onMessage: (message: PageMessage, documentId: number) => void,
) {
  const { platform, arch, versions } = process;
  const source = pageScript(
    { binding: BINDING, receiver: RECEIVER, process: { platform, arch, versions } },
    preloadFile ? readFileSync(preloadFile, 'utf8') : '',
  );
  session.on('Runtime.bindingCalled', ({ payload, executionContextId }) =>
    onMessage(JSON.parse(payload), executionContextId),
  );
  await session.send('Runtime.enable');
  await session.send('Runtime.addBinding', { name: BINDING });
  await session.send('Page.addScriptToEvaluateOnNewDocument', { source });

  /** Without a document's id, the message goes to the one that is shown. */
  async function post(message: HostMessage, documentId?: number): Promise<void> {
    const text = JSON.stringify(JSON.stringify(message));
    await session
      .send('Runtime.evaluate', {
        expression: `${RECEIVER}(JSON.parse(${text}))`,
        ...(documentId && { contextId: documentId }),
      })
      .catch(() => undefined); // The document has gone, and nobody waits for the message.
  }

  async function pathOfDroppedFile(index: number): Promise<string> {
    const { result } = await session.send('Runtime.evaluate', {
      expression: `${RECEIVER}({ type: 'droppedFile', index: ${index} })`,
    });
    const { path } = await session.send('DOM.getFileInfo', { objectId: result.objectId ?? '' });
    return path;
  }

  return {
    post,
    async resumeDrop(fileCount: number): Promise<void> {
      const indexes = Array.from({ length: fileCount }, (_, index) => index);
      void post({ type: 'paths', paths: await Promise.all(indexes.map(pathOfDroppedFile)) });
    },
  };
}
