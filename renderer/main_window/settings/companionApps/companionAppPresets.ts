/*
 * Holds the suggested programs, with the starting values that the dialog is filled with.
 */
import type { LabelKey } from '@app/locales/localeTable';

interface CompanionAppPreset {
  /**
   * Serves as the key in the list of suggestions and is not carried into the form.
   */
  id: string;
  /**
   * Compared with the saved names to tell whether the program was already added.
   */
  name: string;
  descriptionKey: LabelKey;
  args: string;
  delayBeforeXPlaneSec: number;
  /** Where it is usually installed, by the system's name. */
  pathHints: Partial<Record<string, string>>;
}

export const COMPANION_APP_PRESETS: readonly CompanionAppPreset[] = [
  {
    id: 'xpme',
    name: 'X-Plane Map Enhancement',
    descriptionKey: 'settings.companionApps.mapEnhancement',
    args: '--start-service',
    delayBeforeXPlaneSec: 10,
    pathHints: {
      win32: 'C:\\Program Files\\XPlaneMapEnhancement\\XplaneMapEnhancement.exe',
      darwin: '/Applications/X-Plane Map Enhancement.app',
      linux: '/opt/XPlaneMapEnhancement/xplane-map-enhancement',
    },
  },
];
