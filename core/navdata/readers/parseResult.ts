/** One problem met while reading a file; `line` counts from 1 and is absent for whole blocks. */
export interface NavParseIssue {
  line?: number;
  message: string;
}

export interface NavParseStats {
  /** Lines considered. */
  total: number;
  /** Records produced. */
  parsed: number;
  /** Rows or blocks rejected; all count, though only the first few are described. */
  skipped: number;
  /** How much text that was. A damaged place can be one line that stands for thousands. */
  skippedLength: number;
  timeMs: number;
}

/**
 * What every reader of a navigation data file answers. Readers are pure functions of the file's
 * text that never throw on bad content. The largest file takes one about 0.1 s: run them in a
 * worker thread.
 */
export interface NavParseResult<Data> {
  data: Data;
  errors: NavParseIssue[];
  stats: NavParseStats;
}

const MAX_DESCRIBED_ISSUES = 5;

/** Keeps the count of one read, from its start to its result. */
export function startRead() {
  const startedAt = performance.now();
  const errors: NavParseIssue[] = [];
  let skipped = 0;
  let skippedLength = 0;
  return {
    skip(issue: NavParseIssue, text = ''): void {
      skipped += 1;
      skippedLength += text.length;
      if (errors.length < MAX_DESCRIBED_ISSUES) errors.push(issue);
    },
    finish<Data>(data: Data, counts: { parsed: number; total: number }): NavParseResult<Data> {
      return {
        data,
        errors,
        stats: { ...counts, skipped, skippedLength, timeMs: performance.now() - startedAt },
      };
    },
  };
}
