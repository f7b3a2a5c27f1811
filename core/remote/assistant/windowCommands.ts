/*
 * Turns a message to the window and its later answer into one promise. `run` files a pending entry
 * under a fresh id, sends the command and waits; the entry is settled by `answer`, by the timeout,
 * by the loss of the page or by `refuseAll`. Whichever comes first decides, since a promise
 * ignores later resolutions. Entries are removed in `run` alone.
 */
import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext } from '@core/bridge/registry';
import type { WebContents } from 'electron';

interface PendingCommand {
  page: WebContents['id'];
  settle: (result: AssistantResult) => void;
}

const ANSWER_TIMEOUT_MS = 150_000;

const failure = (error: string): AssistantResult => ({ ok: false, error });
export const NO_WINDOW = failure('Corvane has no open window.');
export const TURNED_OFF = failure('AI assistant access was turned off.');
const PAGE_LEFT = failure(
  "Corvane's window closed or started anew before it answered. Call get_state to see what stands.",
);

/** Has the main window carry out what an assistant asks for. */
export function createWindowCommands(getPage: () => WebContents | null) {
  const pending = new Map<number, PendingCommand>();
  // Keeps listeners from being added again with each command, and doesn't keep a closed page in
  // memory.
  const watchedPages = new WeakSet<WebContents>();
  let lastId = 0;

  /** A page that is loaded anew, crashes or goes has forgotten what it was asked for. */
  function watch(page: WebContents): void {
    if (watchedPages.has(page)) return;
    watchedPages.add(page);
    const forget = () => {
      for (const command of pending.values()) {
        // Settling leaves the map as it is during this loop; `run` deletes the entry once its
        // `await` resumes.
        if (command.page === page.id) command.settle(PAGE_LEFT);
      }
    };
    page.on('did-start-navigation', ({ isMainFrame, isSameDocument }) => {
      // A navigation within the same document keeps the page's scripts and what they were asked,
      // so its commands go on waiting.
      if (isMainFrame && !isSameDocument) forget();
    });
    page.on('render-process-gone', forget);
    page.on('destroyed', forget);
  }

  return {
    async run(command: AssistantToolCall): Promise<AssistantResult> {
      const page = getPage();
      if (!page) return NO_WINDOW;
      watch(page);
      const id = ++lastId;
      const { promise, resolve } = Promise.withResolvers<AssistantResult>();
      const timer = setTimeout(
        () => resolve(failure('Corvane did not answer in time.')),
        ANSWER_TIMEOUT_MS,
      );
      // Filed before the message is sent, so that even the quickest answer finds its entry.
      pending.set(id, { page: page.id, settle: resolve });
      sendToPage(page, 'assistant:command', { id, command });
      const result = await promise;
      clearTimeout(timer);
      pending.delete(id);
      return result;
    },

    /** Only the page that was asked may answer. */
    answer(id: number, result: AssistantResult, { sender, remote }: CallContext): void {
      const command = pending.get(id);
      // An answer after the timeout finds no entry and is dropped, as is one from another page or
      // a remote caller.
      if (command && !remote && sender.id === command.page) command.settle(result);
    },

    refuseAll(): void {
      for (const { settle } of pending.values()) settle(TURNED_OFF);
    },
  };
}
