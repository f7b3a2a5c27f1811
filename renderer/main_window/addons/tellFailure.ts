import { type ErrorContext, showErrorToast } from '@app/ui/showErrorToast';
import { describeError } from '@common/text/errors';

/** Waits for a change, and tells the pilot when it fails. Answers whether it succeeded. */
export async function tellFailure(
  action: ErrorContext['action'],
  change: Promise<unknown>,
): Promise<boolean> {
  try {
    await change;
    return true;
  } catch (error) {
    showErrorToast('addon_manager', { action, cause: error }, describeError(error));
    return false;
  }
}
