import { parentPort, workerData } from 'node:worker_threads';
import { openForReading } from '@core/navdata/cache/sqlite';
import { runStatement } from './databaseBrowser';
import type { StatementInput } from './runInThread';

/** The thread of one statement, which can be ended where the driver can't end it. */

const { databasePath, sql }: StatementInput = workerData;
const connection = openForReading(databasePath);
parentPort?.postMessage(runStatement(connection, sql));
connection.close();
