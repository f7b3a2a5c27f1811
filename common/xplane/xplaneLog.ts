/** The log that X-Plane wrote in its last run. */
export type XPlaneLogReadResult =
  | {
      kind: 'ok';
      data: string;
      fullByteSize: number;
      /** Only the end of a very large log is read. */
      truncated: boolean;
    }
  | { kind: 'no-path' | 'no-log' }
  | { kind: 'error'; message: string };

export type XPlaneLogOpenResult =
  | { ok: true }
  | { ok: false; reason: 'no-path' | 'no-log' }
  | { ok: false; reason: 'error'; message: string };
