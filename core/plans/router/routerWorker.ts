/*
 * Opens the database and builds the search once, when the thread starts, then turns each message
 * into a reply with the same id.
 */
import { parentPort, workerData } from 'node:worker_threads';
import { createNavQueries } from '@core/navdata/cache/navQueries';
import { openForReading } from '@core/navdata/cache/sqlite';
import type {
  AutoRouteWorkerReply,
  AutoRouteWorkerRequest,
  RouterWorkerInput,
} from './routerThread';
import { createRouteSearch } from './runAutoRoute';

/** The thread of the automatic router: it answers one request after the other. */

const { databasePath }: RouterWorkerInput = workerData;
/**
 * An error here is outside the `try` of `answer`, so it ends the thread before any reply, and
 * createRouterThread starts no other.
 */
const runAutoRoute = createRouteSearch(createNavQueries(openForReading(databasePath)));

parentPort?.on('message', ({ id, ...search }: AutoRouteWorkerRequest) => {
  parentPort?.postMessage(answer(id, search));
});

function answer(id: number, search: Omit<AutoRouteWorkerRequest, 'id'>): AutoRouteWorkerReply {
  try {
    return { id, ok: true, ...runAutoRoute(search) };
  } catch (error) {
    // Errors travel as text, with the stack where there is one.
    const message = error instanceof Error ? (error.stack ?? error.message) : String(error);
    return { id, ok: false, message };
  }
}
