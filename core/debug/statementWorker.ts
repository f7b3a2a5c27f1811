import { openForReading } from '@core/navdata/cache/sqlite';
import { runStatement } from './databaseBrowser';
import type { StatementInput } from './runInProcess';

/** The process of one statement, which can be ended where the driver can't end it. */

process.on('message', ({ databasePath, sql }: StatementInput) => {
  const connection = openForReading(databasePath);
  process.send?.(runStatement(connection, sql));
  connection.close();
});
