/** Carries out the assistant's commands once the program is ready for them. */
export function useAssistantBridge(_isReady: boolean): void {
  // No assistant can connect yet.
}
