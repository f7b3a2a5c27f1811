/** The names under which the browser's storage keeps the stores: pilots' settings live there. */
export const STORAGE_KEYS = {
  settings: 'vallora-settings',
  map: 'vallora-map',
  planBuilder: 'vallora-plan-builder',
  theme: 'theme-storage',
  companionApps: 'companion-apps-store',
} as const;
