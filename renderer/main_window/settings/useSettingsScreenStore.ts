import type { SettingsTabId } from '@common/settings/settingsTabs';
import { create } from 'zustand';
import type { MapStyleRefusal } from './graphics/mapStyleRefusal';

/** What the pilot left half done in the settings. It is there again when they open next. */
interface SettingsScreenState {
  tab: SettingsTabId;
  /** An X-Plane folder that still wants its name. */
  newInstallation: { path: string; name: string } | null;
  renamedInstallation: { id: string; name: string } | null;
  /** Null while the field shows the port in use. */
  portText: string | null;
  launchArgument: string;
  launchVariable: { name: string; value: string };
  mapStyle: { address: string; refusal: MapStyleRefusal | null };
  problemReport: { message: string; email: string };
}

export const useSettingsScreenStore = create<SettingsScreenState>()(() => ({
  tab: 'xplane',
  newInstallation: null,
  renamedInstallation: null,
  portText: null,
  launchArgument: '',
  launchVariable: { name: '', value: '' },
  mapStyle: { address: '', refusal: null },
  problemReport: { message: '', email: '' },
}));

export const keepForLater = useSettingsScreenStore.setState;
