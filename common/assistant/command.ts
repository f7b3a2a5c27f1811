import type { AssistantToolArgs, AssistantToolName } from './toolSchemas';

/** A tool by its name, with arguments that its rules have passed. */
export type AssistantToolCall = {
  [Name in AssistantToolName]: { name: Name; args: AssistantToolArgs<Name> };
}[AssistantToolName];

/** What the assistant wants the main window to do. The window answers with the same `id`. */
export interface AssistantCommand {
  id: number;
  command: AssistantToolCall;
}

export type AssistantResult =
  | { ok: true; data: unknown }
  | { ok: true; image: { base64: string; mimeType: string } }
  /** A sentence for the assistant that helps it to do better. */
  | { ok: false; error: string };
