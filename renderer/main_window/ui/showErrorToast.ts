import { analyticsErrorCode } from '@app/analytics/errorCode';
import { trackEvent } from '@app/analytics/trackEvent';
import { rendererLogger } from '@app/logging/rendererLogger';
import type { AnalyticsEventProperties } from '@common/analytics/events';
import type { ReactNode } from 'react';
import { type ExternalToast, toast } from 'sonner';

type ErrorShown = AnalyticsEventProperties<'error_shown'>;

export interface ErrorContext {
  /** What the user was doing. */
  action: ErrorShown['action'];
  /** Whatever explains the failure: a code, a result's error record or an exception. */
  cause?: unknown;
}

/** Shows the user that something failed, and leaves a trace of it in the log and the usage events. */
export function showErrorToast(
  area: ErrorShown['area'],
  { action, cause }: ErrorContext,
  message: ReactNode,
  options?: ExternalToast,
): string | number {
  const code = analyticsErrorCode(cause);
  trackEvent('error_shown', { area, action, code });

  const text = typeof message === 'string' ? `: ${message}` : '';
  const line = `Error shown (${area}/${action}, ${code ?? 'no cause'})${text}`;
  if (code === 'other' && cause instanceof Error) rendererLogger.renderer.error(line, cause);
  else rendererLogger.renderer.warn(line);

  // biome-ignore lint/plugin: the one place that may.
  return toast.error(message, options);
}
