/*
 * Subscribes once to the commands an assistant sends over the bridge, runs each one and sends the
 * result back under the id it came with. A command that comes before the program is ready is
 * refused at once. Otherwise carryOut loads the runner on demand, and a command that throws turns
 * into a refusal, so the asker still gets a result.
 */
import type { LocaleTable } from '@app/locales/localeTable';
import { rendererLogger } from '@app/logging/rendererLogger';
import { finishBeforeClosing } from '@app/stores/closeWindow';
import type {
  AssistantCommand,
  AssistantResult,
  AssistantToolCall,
} from '@common/assistant/command';
import type { AssistantToolName } from '@common/assistant/toolSchemas';
import { ASSISTANT_TOOLS } from '@common/assistant/tools';
import { toError } from '@common/text/errors';
import { t } from 'i18next';
import { useEffect, useEffectEvent } from 'react';
import { toast } from 'sonner';
import { refuse } from './commandResult';

/** Carries out what an assistant asks for, once the program is ready for it. */
export function useAssistantBridge(isReady: boolean): void {
  // An effect event sees the latest isReady, although the subscription below is made only on
  // mount.
  const receive = useEffectEvent(async ({ id, command }: AssistantCommand) => {
    const result = isReady ? await carryOut(command) : STILL_LOADING;
    await assistantAPI.sendResult(id, result);
  });
  // What onCommand returns becomes the effect's cleanup.
  useEffect(
    () =>
      assistantAPI.onCommand((command) => {
        // This promise settles only once the result is sent or has failed, so finishBeforeClosing
        // is handed the whole exchange and not just the command.
        const answered = receive(command);
        finishBeforeClosing(answered);
        // A failed command is already a refusal by now, but sendResult can still reject, and
        // without this catch that would be an unhandled rejection.
        answered.catch((error: unknown) =>
          rendererLogger.warn('The assistant got no answer', toError(error)),
        );
      }),
    [],
  );
}

const STILL_LOADING = refuse('Corvane is still loading. Try again in a moment.');

async function carryOut(command: AssistantToolCall): Promise<AssistantResult> {
  const { name } = command;
  // The notice goes out before the command runs, so it appears even when the command then fails.
  if (isAction(name)) toast.info(t('assistant.notice', { action: t(`assistant.actions.${name}`) }));
  try {
    // It reaches into every feature, and most pilots never need it.
    const { runAssistantCommand } = await import('./runAssistantCommand');
    return await runAssistantCommand(command);
  } catch (error) {
    rendererLogger.error(`Assistant command ${name} failed`, toError(error));
    return refuse('Corvane could not do that.');
  }
}

type ActionName = keyof LocaleTable['assistant']['actions'];

/** The pilot hears of what changes something. */
const isAction = (name: AssistantToolName): name is ActionName =>
  ASSISTANT_TOOLS.some((tool) => tool.name === name && !tool.readOnly);
