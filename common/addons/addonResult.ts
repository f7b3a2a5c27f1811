/** Why an operation on add-ons failed: a code, and the details that belong to it. */
export interface AddonError {
  code: string;
  [detail: string]: unknown;
}

export type AddonResult<Value = undefined> =
  { ok: true; value: Value } | { ok: false; error: AddonError };
