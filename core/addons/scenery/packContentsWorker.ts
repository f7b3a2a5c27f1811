import { parentPort } from 'node:worker_threads';
import { type PackContents, readPackContents } from './packContents';

/** The thread that looks into scenery packs: it is sent their folders, and answers what they hold. */
parentPort?.on('message', async (folders: string[]) => {
  const contents: PackContents[] = [];
  for (const folder of folders) contents.push(await readPackContents(folder));
  parentPort?.postMessage(contents);
});
