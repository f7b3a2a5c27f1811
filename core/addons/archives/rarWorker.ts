/*
 * Runs the one request that it is started with and posts the outcome to the parent thread. A
 * listing is answered with a single message, an unpacking with one for each file and a closing
 * "done". Whatever `answer` throws becomes an error reply.
 */
import { pathToFileURL } from 'node:url';
import { parentPort, workerData } from 'node:worker_threads';
import { errorText } from '@common/text/errors';
import type { RarReply, RarWorkerInput } from './rarThread';

/** Lists or unpacks one RAR archive. The decoder keeps its thread busy until it is done. */

const input: RarWorkerInput = workerData;
const reply = (message: RarReply) => parentPort?.postMessage(message);

try {
  await answer();
} catch (error) {
  // Kept only if it is a string; `explain` in rarArchive.ts tells wrong passwords from damage by
  // it.
  const reason: unknown = error instanceof Error && Reflect.get(error, 'reason');
  const message = errorText(error);
  reply({ type: 'error', message, ...(typeof reason === 'string' && { reason }) });
}

async function answer(): Promise<void> {
  // As a file URL, because import would take the drive letter of a Windows path for a URL scheme.
  const decoder: typeof import('node-unrar-js') = await import(
    pathToFileURL(input.modulePath).href
  );
  const archive = { filepath: input.archivePath, password: input.password ?? '' };

  if (input.mode === 'list') {
    const extractor = await decoder.createExtractorFromFile(archive);
    const { arcHeader, fileHeaders } = extractor.getFileList();
    const headers = Array.from(fileHeaders, ({ name, flags, unpSize, packSize }) => ({
      name,
      directory: flags.directory,
      encrypted: flags.encrypted,
      unpSize,
      packSize,
    }));
    reply({ type: 'list', headerEncrypted: arcHeader.flags.headerEncrypted, headers });
    return;
  }

  const { targetDir, targets } = input;
  const extractor = await decoder.createExtractorFromFile({
    ...archive,
    targetPath: targetDir,
    filenameTransform: (name) => targets.get(name.replaceAll('\\', '/')) ?? name,
  });
  const wanted = new Set(input.wanted);
  const { files } = extractor.extract({ files: ({ name }) => wanted.has(name) });
  // The decoder unpacks lazily, one file for each step of this loop, so "done" may only follow
  // after it: the first reply other than "file" settles the caller's promise.
  for (const { fileHeader } of files) reply({ type: 'file', name: fileHeader.name });
  reply({ type: 'done' });
}
