/** The log that X-Plane wrote in its last run. */
export type XPlaneLogReadResult =
  | {
      kind: 'ok';
      data: string;
      fullByteSize: number;
      /** Of a very large log only the beginning, with X-Plane's version, and the end are read. */
      truncated: boolean;
    }
  | { kind: 'no-path' | 'no-log' }
  | { kind: 'error'; message: string };

export type XPlaneLogOpenResult =
  | { ok: true }
  | { ok: false; reason: 'no-path' | 'no-log' }
  | { ok: false; reason: 'error'; message: string };
