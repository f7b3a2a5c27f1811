import type { AssistantResult } from '@common/assistant/command';
import type { AssistantToolArgs, AssistantToolName } from '@common/assistant/toolSchemas';

/** What the main window does for each tool. The arguments have passed the tool's rules. */
export type AssistantCommands = {
  [Name in AssistantToolName]: (
    args: AssistantToolArgs<Name>,
  ) => AssistantResult | Promise<AssistantResult>;
};

export interface Refusal {
  ok: false;
  /** A sentence that helps the assistant to do better. */
  error: string;
}

export const answer = (data: object): AssistantResult => ({ ok: true, data });
export const refuse = (error: string): Refusal => ({ ok: false, error });

/** Tells what was looked for from the reason why there is none. */
export const isRefusal = <Found extends object>(found: Found | Refusal): found is Refusal =>
  'error' in found;
