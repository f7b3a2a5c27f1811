/*
 * Replaces the page with a plain account of why the program could not start or go on. The first
 * failure is turned into text and drawn at once, without waiting for the back end. Only then is it
 * reported over the bridge, while a second request asks for the log file's path and draws the page
 * again with it. Either request may fail without disturbing what is already on the screen.
 */
import type { StartupFailure } from '@common/app/startupFailure';
import { escapeHtml } from '@common/text/html';
import styles from './startupPage.css?inline';
import { clearStartupRetryFlag } from './startupRetry';

interface FailedStart {
  host: 'desktop' | 'browser';
  /** Loading the program's code, or drawing it. */
  stage: 'load' | 'render';
  error: string;
  /** Null until the back end has named its log file. */
  logPath: string | null;
}

/** The application's own windows name their shell to every page. */
const DESKTOP_SHELL = /\bElectron\//;

const DESKTOP_ADVICE = [
  'Reload the window, or quit and open Corvane again.',
  'If it keeps happening, share the log file on the Corvane Discord server.',
];
const BROWSER_ADVICE = [
  'A browser extension such as an ad or content blocker may have blocked part of the app. Turn it off for this address and reload.',
  'Make sure Corvane is still running on the computer and that this device is on the same network.',
];

/**
 * Nothing here sets it back, so it holds until the page is loaded again. The first failure stays
 * on show, and later ones are neither drawn nor reported.
 */
let isShown = false;

/** Takes the place of an application that can't be drawn. Stands on nothing that may have failed. */
export function showStartupFailure(error: unknown, stage: FailedStart['stage']): void {
  if (isShown) return;
  isShown = true;
  // Told from the user agent and not from the bridge, which may be missing on the desktop too if
  // that is what failed.
  const host = DESKTOP_SHELL.test(navigator.userAgent) ? 'desktop' : 'browser';
  const failure: FailedStart = { host, stage, error: failureText(error), logPath: null };
  draw(failure);
  void report(failure);
  void drawLogPath(failure);
}

/** The page may have no bridge: a tablet that never got through to the computer has none. */
function bridge(): typeof appAPI | null {
  return 'appAPI' in window ? appAPI : null;
}

async function report({ host, stage, error }: FailedStart): Promise<void> {
  const failure: StartupFailure = { host, stage, error, userAgent: navigator.userAgent };
  try {
    // Without a bridge this does nothing. The await inside the `try` also catches a rejected
    // answer, which nobody else would handle, as the caller doesn't wait.
    await bridge()?.reportStartupFailure(failure);
  } catch (reason) {
    console.warn('Could not report the failed start', reason);
  }
}

async function drawLogPath(failure: FailedStart): Promise<void> {
  try {
    const logPath = await bridge()?.getLogPath();
    if (logPath) draw({ ...failure, logPath });
  } catch (reason) {
    console.warn('Could not find out where the log file is', reason);
  }
}

function failureText(error: unknown): string {
  if (typeof error === 'string') return error;
  if (error instanceof Error) {
    const { name, message, stack } = error;
    // Some browsers begin the stack with the name and message, others list only the calls. In the
    // second case the message would be lost, so it is shown in place of the stack.
    return stack?.includes(message) ? stack : `${name}: ${message}`;
  }
  try {
    // `JSON.stringify` gives undefined for undefined or a function, and throws on circular
    // objects; `String` steps in for both.
    return JSON.stringify(error) ?? String(error);
  } catch {
    return String(error);
  }
}

function draw(failure: FailedStart): void {
  const page = document.getElementById('root') ?? document.body;
  // Throws away the old buttons along with their listeners, so each drawing has to attach them
  // anew.
  page.innerHTML = `<style>${styles}</style>${markup(failure)}`;
  onClick(page, 'reload', () => {
    // Gives the next start its one automatic reload back, which may have been used up before this
    // page appeared.
    clearStartupRetryFlag(sessionStorage);
    location.reload();
  });
  onClick(page, 'open-log', () => void bridge()?.openLogFile());
}

function onClick(page: HTMLElement, action: string, run: () => void): void {
  // A browser's page has no log button, and then nothing is attached.
  page.querySelector(`[data-action="${action}"]`)?.addEventListener('click', run);
}

function markup({ host, stage, error, logPath }: FailedStart): string {
  const isDesktop = host === 'desktop';
  const advice = isDesktop ? DESKTOP_ADVICE : BROWSER_ADVICE;
  return `
    <main class="startup-failure">
      <div>
        <h1>${escapeHtml(isDesktop ? desktopTitle(stage) : 'Corvane could not load')}</h1>
        ${advice.map((line) => `<p>${escapeHtml(line)}</p>`).join('')}
        <nav>
          <button type="button" data-action="reload">Reload</button>
          ${isDesktop ? '<button type="button" data-action="open-log">Open log file</button>' : ''}
        </nav>
        <pre>${escapeHtml(error)}</pre>
        ${logPath ? `<p class="log">Log file: <code>${escapeHtml(logPath)}</code></p>` : ''}
      </div>
    </main>`;
}

function desktopTitle(stage: FailedStart['stage']): string {
  return stage === 'render' ? 'Corvane stopped working' : 'Corvane could not start';
}
