import { EventEmitter } from 'node:events';
import { setGlobalProxyFromEnv } from 'node:http';
import { Readable } from 'node:stream';
import type * as Electron from 'electron';

const OWN_COMPUTER = 'localhost,127.0.0.1,[::1]';

/** Whoever asks a simulator or server on the pilot's own computer means that one, and no proxy. */
export function followSystemProxy(): void {
  const { env } = process;
  const exceptions = [env.no_proxy ?? env.NO_PROXY, OWN_COMPUTER].filter(Boolean).join();
  try {
    setGlobalProxyFromEnv({ ...env, no_proxy: exceptions, NO_PROXY: exceptions });
  } catch (error) {
    console.error('The proxy in the environment can not be used:', error);
  }
}

/** A request that tells where it is sent on to, and goes there no more than Electron's would. */
class ClientRequest extends EventEmitter {
  readonly #options: Electron.ClientRequestConstructorOptions;
  readonly #aborted = new AbortController();

  constructor(options: Electron.ClientRequestConstructorOptions) {
    super();
    this.#options = options;
  }

  abort = () => this.#aborted.abort();

  end(): void {
    this.#send().catch((error: unknown) => this.emit('error', error));
  }

  async #send(): Promise<void> {
    const { url = '', headers } = this.#options;
    const response = await fetch(url, {
      headers: headers as Record<string, string>,
      redirect: 'manual',
      signal: this.#aborted.signal,
    });
    const { status: statusCode, body } = response;
    const location = response.headers.get('location');
    if (statusCode >= 300 && statusCode < 400 && location) {
      this.emit('redirect', statusCode, 'GET', new URL(location, url).href, {});
      throw new Error('Redirect was cancelled');
    }
    this.emit('response', Object.assign(Readable.from(body ?? []), { statusCode }));
  }
}

/** Node asks as the system does where it was started with `--use-system-ca`. */
export const net = {
  fetch: (address: string, init?: RequestInit) => fetch(address, init),
  request: (options: Electron.ClientRequestConstructorOptions) => new ClientRequest(options),
};
