import { createRequire } from 'node:module';
import type { Worker, WorkerOptions } from 'node:worker_threads';
import { errorText } from '@common/text/errors';
import { outsideAppArchive } from '@core/files/outsideAppArchive';

/** Starts a script that is built beside the main one as a thread. */
export type StartThread = (script: string) => (options: WorkerOptions) => Worker;

interface RarArchive {
  archivePath: string;
  password: string | null;
}
type RarRequest = RarArchive &
  (
    | { mode: 'list' }
    | {
        mode: 'extract';
        targetDir: string;
        /** Names as the archive has them. */
        wanted: string[];
        /** Where each goes, relative to the folder, by its name with slashes. */
        targets: Map<string, string>;
      }
  );
/** `modulePath` is where the decoder lies. */
export type RarWorkerInput = RarRequest & { modulePath: string };

export interface RarHeader {
  name: string;
  directory: boolean;
  encrypted: boolean;
  /** Bytes, unpacked and packed. */
  unpSize: number;
  packSize: number;
}

export type RarReply =
  | { type: 'list'; headerEncrypted: boolean; headers: RarHeader[] }
  /** A file was written. */
  | { type: 'file'; name: string }
  | { type: 'done' }
  /** The reason is the decoder's code, such as ERAR_BAD_PASSWORD. */
  | RarFailure;
interface RarFailure {
  type: 'error';
  reason?: string;
  message: string;
}

const modulePath = outsideAppArchive(createRequire(import.meta.url).resolve('node-unrar-js'));

/** Hands on every reply as it comes. Settles with the last, or with what went wrong. */
export function runRarWorker(
  startThread: StartThread,
  request: RarRequest,
  onReply: (reply: RarReply) => void = () => undefined,
): Promise<RarReply> {
  const { promise, resolve } = Promise.withResolvers<RarReply>();
  const fail = (message: string) => resolve({ type: 'error', message });
  const workerData: RarWorkerInput = { ...request, modulePath };
  const worker = startThread('rarWorker.js')({ workerData });
  worker.on('message', (reply: RarReply) => {
    onReply(reply);
    if (reply.type !== 'file') resolve(reply);
  });
  worker.once('error', (error) => fail(errorText(error)));
  worker.once('exit', (code) =>
    fail(code === 0 ? 'RAR worker exited before answering' : `RAR worker exited with code ${code}`),
  );
  return promise;
}
