import type { Logger } from '@core/logging/logger';
import type { SqliteConnection } from '../cache/sqlite';

/** What a job of the loading thread works with. */
export interface JobContext<Progress = never> {
  /** The thread's own connection, which may write. */
  connection: SqliteConnection;
  logger: Pick<Logger, 'data'>;
  report: (progress: Progress) => void;
}
