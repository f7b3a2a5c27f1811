/*
 * Builds the path of a program's settings file as text to show, with placeholders such as ~ or
 * %APPDATA% left unexpanded.
 */
import { findConfigLocation } from '@common/assistant/clients';

type BaseFolder = 'home' | 'appData';

const BASE_FOLDERS: Partial<Record<string, Record<BaseFolder, string>>> = {
  win32: { home: '%USERPROFILE%', appData: '%APPDATA%' },
  darwin: { home: '~', appData: '~/Library/Application Support' },
};
const OTHER_BASE_FOLDERS = { home: '~', appData: '~/.config' };

/** Where the pilot finds the file; null for a program without one. */
export function assistantConfigPath(clientId: string, platform: string): string | null {
  const config = findConfigLocation(clientId);
  if (!config) return null;
  const isWindows = platform === 'win32';
  // Only on Windows; elsewhere, or without such folders, newest is undefined and the usual base
  // applies. For base home and folder .cursor, Windows gives %USERPROFILE%\.cursor\mcp.json.
  const [newest] = (isWindows && config.windowsFolders) || [];
  const base = (BASE_FOLDERS[platform] ?? OTHER_BASE_FOLDERS)[config.base];
  const folders = newest ? ['%LOCALAPPDATA%', ...newest] : [base, ...config.folders];
  return [...folders, config.file].join(isWindows ? '\\' : '/');
}
