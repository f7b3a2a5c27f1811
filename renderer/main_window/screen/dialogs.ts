import { AddonManagerDialog } from '@app/addons/AddonManagerDialog';
import { SimbriefDialog } from '@app/planner/simbrief/SimbriefDialog';
import { SettingsDialog } from '@app/settings/SettingsDialog';
import { LaunchDialog } from '@app/simlink/launch/LaunchDialog';
import { LogbookDialog } from '@app/simlink/logbook/LogbookDialog';
import type { ComponentType } from 'react';

/**
 * The dialogs of the main screen. Each knows by itself whether it is open; the code of a large one is
 * loaded as it opens, by `useLoadedScreen`.
 */
export const DIALOGS = {
  AddonManagerDialog,
  LaunchDialog,
  LogbookDialog,
  SettingsDialog,
  SimbriefDialog,
} satisfies Record<string, ComponentType>;
