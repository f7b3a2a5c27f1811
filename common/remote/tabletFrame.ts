/** What a browser on another device and the program send each other: one JSON text a message. */
export type TabletFrame =
  | { t: 'req'; id: number; ch: string; args?: unknown[] }
  | { t: 'send'; ch: string; args?: unknown[] }
  | ({ t: 'res'; id: number } & RemoteCallResult)
  /** A long result is fetched from its address. */
  | { t: 'res'; id: number; address: string }
  | { t: 'ev'; ch: string; args: unknown[] };

export type RemoteCallResult =
  { ok: true; value: unknown } | { ok: false; error: { code: RemoteErrorCode; message: string } };
export type RemoteErrorCode = 'desktop-only' | 'unknown-channel' | 'handler-error';

/** Why the program ends a connection. */
export interface LinkClosing {
  code: number;
  reason: string;
}

/** The browser has to pair again, and stops trying to come back. */
export const PAIRING_RESET: LinkClosing = { code: 4401, reason: 'pairing reset' };
/** The browser waits for the program to run again. */
export const PROGRAM_ENDED: LinkClosing = { code: 1001, reason: 'program ended' };
