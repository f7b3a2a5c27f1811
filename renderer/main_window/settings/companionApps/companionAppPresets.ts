interface CompanionAppPreset {
  id: string;
  name: string;
  description: string;
  args: string;
  delayBeforeXPlaneSec: number;
  /** Where it is usually installed, by the system's name. */
  pathHints: Partial<Record<string, string>>;
}

export const COMPANION_APP_PRESETS: readonly CompanionAppPreset[] = [
  {
    id: 'xpme',
    name: 'X-Plane Map Enhancement',
    description: 'Adds satellite imagery to X-Plane scenery (FUSE-based).',
    args: '--start-service',
    delayBeforeXPlaneSec: 10,
    pathHints: {
      win32: 'C:\\Program Files\\XPlaneMapEnhancement\\XplaneMapEnhancement.exe',
      darwin: '/Applications/X-Plane Map Enhancement.app',
      linux: '/opt/XPlaneMapEnhancement/xplane-map-enhancement',
    },
  },
];
