import { randomBytes } from 'node:crypto';
import type { AssistantAccessConfig, RemoteAccessConfig } from '@common/remote/access';
import type { ConfigFile } from './configFile';

const REMOTE_DEFAULTS: RemoteAccessConfig = { enabled: false, port: 8480, token: '' };
const ASSISTANT_DEFAULTS: AssistantAccessConfig = { enabled: false, port: 8481, token: '' };

const newRemoteAccessToken = (): string => randomBytes(16).toString('hex');
const newAssistantAccessToken = (): string => randomBytes(32).toString('hex');

/** Settings of the two servers. Writing an empty token makes a new one. */
export function createAccessSettings({ readAppConfig, updateAppConfig }: ConfigFile) {
  const readRemoteAccessConfig = (): RemoteAccessConfig => ({
    ...REMOTE_DEFAULTS,
    ...readAppConfig()?.remoteAccess,
  });
  const readAssistantAccessConfig = (): AssistantAccessConfig => ({
    ...ASSISTANT_DEFAULTS,
    ...readAppConfig()?.assistantAccess,
  });

  return {
    newRemoteAccessToken,
    readRemoteAccessConfig,
    readAssistantAccessConfig,

    writeRemoteAccessConfig(change: Partial<RemoteAccessConfig>): RemoteAccessConfig {
      const remoteAccess = { ...readRemoteAccessConfig(), ...change };
      remoteAccess.token ||= newRemoteAccessToken();
      updateAppConfig({ remoteAccess });
      return remoteAccess;
    },

    writeAssistantAccessConfig(change: Partial<AssistantAccessConfig>): AssistantAccessConfig {
      const assistantAccess = { ...readAssistantAccessConfig(), ...change };
      assistantAccess.token ||= newAssistantAccessToken();
      updateAppConfig({ assistantAccess });
      return assistantAccess;
    },
  };
}
