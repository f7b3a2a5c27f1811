import { describeError } from '@common/text/errors';

const RETRY_FLAG = 'corvane-startup-retried';

/** How browsers word it when a part of the front end could not be fetched. */
const FAILED_LOAD = /dynamically imported module|importing a module script failed|failed to fetch/i;

/** True once after a failed load: a page that was replaced meanwhile is whole after a reload. */
export function shouldRetryStartup(error: unknown, session: Storage): boolean {
  if (!FAILED_LOAD.test(describeError(error)) || session.getItem(RETRY_FLAG)) return false;
  session.setItem(RETRY_FLAG, '1');
  return true;
}

export function clearStartupRetryFlag(session: Storage): void {
  session.removeItem(RETRY_FLAG);
}
