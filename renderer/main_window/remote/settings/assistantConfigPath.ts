import { ASSISTANT_CLIENTS, type AssistantClientId } from '@common/assistant/clients';

type BaseFolder = 'home' | 'appData';

const BASE_FOLDERS: Partial<Record<string, Record<BaseFolder, string>>> = {
  win32: { home: '%USERPROFILE%', appData: '%APPDATA%' },
  darwin: { home: '~', appData: '~/Library/Application Support' },
};
const OTHER_BASE_FOLDERS = { home: '~', appData: '~/.config' };

/** Where the pilot finds the file; null for a program without one. */
export function assistantConfigPath(id: AssistantClientId, platform: string): string | null {
  const config = ASSISTANT_CLIENTS.find((client) => client.id === id)?.config;
  if (!config) return null;
  const base = (BASE_FOLDERS[platform] ?? OTHER_BASE_FOLDERS)[config.base];
  return [base, ...config.folders, config.file].join(platform === 'win32' ? '\\' : '/');
}
