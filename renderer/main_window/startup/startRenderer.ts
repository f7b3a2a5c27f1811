import { showStartupFailure } from './startupPage';
import { clearStartupRetryFlag, shouldRetryStartup } from './startupRetry';

/** The first step of every page, be it a window of the program or a tablet's browser. */
export async function startRenderer(): Promise<void> {
  try {
    if (!('appAPI' in window)) {
      const { installRemoteBridge } = await import('@app/remote/installRemoteBridge');
      installRemoteBridge();
    }
    const { bootstrap } = await import('./bootstrap');
    await bootstrap();
    clearStartupRetryFlag(sessionStorage);
  } catch (error) {
    if (shouldRetryStartup(error, sessionStorage)) {
      location.reload();
      return;
    }
    showStartupFailure(error, 'load');
    throw error;
  }
}
