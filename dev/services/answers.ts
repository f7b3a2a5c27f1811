/** What a stand-in service answers to one address. */
export interface ServiceAnswer {
  status?: number;
  type: string;
  content: string | Uint8Array;
  /** Where the answer is to be found instead. */
  location?: string;
  /** How long the service thinks about it. */
  delayMs?: number;
}

/** Answers the addresses that match, by the parts of the pattern. */
export type ServiceRoute = [address: RegExp, answer: (...parts: string[]) => ServiceAnswer | null];

export const textAnswer = (content: string): ServiceAnswer => ({ type: 'text/plain', content });
export const jsonAnswer = (value: unknown, status = 200): ServiceAnswer => ({
  status,
  type: 'application/json',
  content: JSON.stringify(value),
});
