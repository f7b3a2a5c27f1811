/*
 * Turns what DevTools reports about a page's console calls and uncaught exceptions into the
 * parameters of Electron's console message event.
 */
import type { WebContentsConsoleMessageEventParams } from 'electron';
import type { ConsoleCall, ThrownException } from './chromium/devtools';
import { toProgramUrl } from './pages/pageAddress';

type ConsoleMessage = Omit<WebContentsConsoleMessageEventParams, 'frame'>;
type RemoteObject = ConsoleCall['args'][number];

const LEVELS: Record<string, ConsoleMessage['level']> = {
  warning: 'warning',
  error: 'error',
  assert: 'error',
  debug: 'debug',
};

/** What a page wrote to its console. */
export function consoleMessage({ type, args, stackTrace }: ConsoleCall): ConsoleMessage {
  const [caller] = stackTrace?.callFrames ?? [];
  return {
    level: LEVELS[type] ?? 'info',
    message: args.map(textOf).join(' '),
    sourceId: toProgramUrl(caller?.url ?? ''),
    lineNumber: (caller?.lineNumber ?? -1) + 1,
  };
}

/** What a page's code threw and nobody caught. */
export function exceptionMessage({
  exceptionDetails: { text, exception, url, lineNumber },
}: ThrownException): ConsoleMessage {
  return {
    level: 'error',
    message: exception ? `${text} ${textOf(exception)}` : text,
    sourceId: toProgramUrl(url ?? ''),
    lineNumber: lineNumber + 1,
  };
}

function textOf({ type, value, unserializableValue, description }: RemoteObject): string {
  // The order matters: a plain value, then the text for those that JSON cannot carry, such as
  // `NaN`, then an object's description, and the bare type for `undefined`.
  return String(value ?? unserializableValue ?? description ?? type);
}
