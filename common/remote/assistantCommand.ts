/** What the assistant wants the main window to do: a tool's name and its checked arguments. */
export interface AssistantCommand {
  id: number;
  command: { name: string; args: Record<string, unknown> };
}

export type AssistantResult =
  | { ok: true; data: unknown }
  | { ok: true; image: { base64: string; mimeType: string } }
  | { ok: false; error: string };
