/**
 * Keeps a component's licence text with its origin; version and repository may be missing.
 */
export interface ThirdPartyNotice {
  name: string;
  version?: string;
  /** The licence's short name. */
  license: string;
  repository?: string;
  text: string;
}

export interface ThirdPartyNotices {
  entries: ThirdPartyNotice[];
}
