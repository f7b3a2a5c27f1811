/** The names under which the browser's storage keeps the stores: pilots' settings live there. */
export const STORAGE_KEYS = {
  settings: 'vallora-settings',
  map: 'vallora-map',
  planBuilder: 'vallora-plan-builder',
  aircraftPerformance: 'aircraft-performance-store',
  theme: 'theme-storage',
  companionApps: 'companion-apps-store',
  launch: 'launch-store',
  taxi: 'taxi-store',
  sceneryPrefs: 'scenery-prefs-store',
  chartOverlay: 'chart-overlay-store',
} as const;
