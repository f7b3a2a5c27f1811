/** Who a stand is for. */
export const STAND_OPERATION_TYPES = [
  'airline',
  'cargo',
  'general_aviation',
  'military',
  'none',
] as const;
/**
 * Derived from the list, so a new word there also requires a colour below.
 */
export type StandOperation = (typeof STAND_OPERATION_TYPES)[number];

export const STAND_OPERATION_COLORS: Record<StandOperation, string> = {
  airline: '#3b6ea8',
  cargo: '#a8773b',
  general_aviation: '#3f8f6b',
  military: '#6b7f4a',
  none: '#64748b',
};

/**
 * Only letter case is forgiven: "Cargo" gives "cargo", while a missing or unknown text gives
 * "none".
 */
export function normalizeStandOperation(text: string | undefined): StandOperation {
  const operation = text?.toLowerCase();
  return STAND_OPERATION_TYPES.find((type) => type === operation) ?? 'none';
}
