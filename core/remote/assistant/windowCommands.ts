import type { AssistantResult, AssistantToolCall } from '@common/assistant/command';
import { sendToPage } from '@core/bridge/desktopBridge';
import type { CallContext, CallSender } from '@core/bridge/registry';

interface PendingCommand {
  page: CallSender['id'];
  settle: (result: AssistantResult) => void;
}

const ANSWER_TIMEOUT_MS = 150_000;

const failure = (error: string): AssistantResult => ({ ok: false, error });
export const NO_WINDOW = failure('Corvane has no open window.');

/** Has the main window carry out what an assistant asks for. */
export function createWindowCommands(getPage: () => CallSender | null) {
  const pending = new Map<number, PendingCommand>();
  let lastId = 0;

  return {
    async run(command: AssistantToolCall): Promise<AssistantResult> {
      const page = getPage();
      if (!page) return NO_WINDOW;
      const id = ++lastId;
      const { promise, resolve } = Promise.withResolvers<AssistantResult>();
      const timer = setTimeout(
        () => resolve(failure('Corvane did not answer in time.')),
        ANSWER_TIMEOUT_MS,
      );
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
      if (command && !remote && sender.id === command.page) command.settle(result);
    },

    refuseAll(): void {
      for (const { settle } of pending.values()) {
        settle(failure('AI assistant access was turned off.'));
      }
    },
  };
}
