import { randomBytes } from 'node:crypto';
import type { AssistantAccessConfig, RemoteAccessConfig } from '@common/remote/access';
import { assistantAccess, remoteAccess } from './appConfig';
import type { ConfigFile } from './configFile';

const newRemoteAccessToken = (): string => randomBytes(16).toString('hex');
const newAssistantAccessToken = (): string => randomBytes(32).toString('hex');

/**
 * Settings of the two servers. Writing an empty token makes a new one. What can't be saved fails:
 * nobody may believe that access is off, or an old token gone, while it is not.
 */
export function createAccessSettings({ readAppConfig, updateAppConfig }: ConfigFile) {
  const readRemoteAccessConfig = (): RemoteAccessConfig =>
    remoteAccess.parse(readAppConfig()?.remoteAccess ?? {});
  const readAssistantAccessConfig = (): AssistantAccessConfig =>
    assistantAccess.parse(readAppConfig()?.assistantAccess ?? {});

  function save(change: Parameters<typeof updateAppConfig>[0]): void {
    if (!updateAppConfig(change)) throw new Error('The access settings were not saved');
  }

  return {
    newRemoteAccessToken,
    readRemoteAccessConfig,
    readAssistantAccessConfig,

    writeRemoteAccessConfig(change: Partial<RemoteAccessConfig>): RemoteAccessConfig {
      const config = { ...readRemoteAccessConfig(), ...change };
      config.token ||= newRemoteAccessToken();
      save({ remoteAccess: config });
      return config;
    },

    writeAssistantAccessConfig(change: Partial<AssistantAccessConfig>): AssistantAccessConfig {
      const config = { ...readAssistantAccessConfig(), ...change };
      config.token ||= newAssistantAccessToken();
      save({ assistantAccess: config });
      return config;
    },
  };
}
