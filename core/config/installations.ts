/*
 * Keeps the list of X-Plane installations and the folder in use in the app configuration, through
 * the reader and writer that it is given. Nothing is held here: the configuration is read anew
 * when it is needed, and a change hands updateAppConfig just the keys that it concerns. The folder
 * in use can stand there twice, as xplanePath and as the path of the entry that
 * activeInstallationId names, so activate and chooseFolder put both into one update. They also
 * reset the stored X-Plane version, which would otherwise describe the previous folder.
 */
import { randomUUID } from 'node:crypto';
import { resolve } from 'node:path';
import type { Installation, PathValidation, XPlaneVersion } from '@common/xplane/installation';
import type { AppConfig } from './appConfig';
import { type ConfigFile, DEFAULT_INSTALLATION_NAME } from './configFile';

/** The version belongs to the installation that it was found in. */
const NO_VERSION = { xplaneVersion: undefined, xplaneIsSteam: undefined };

/** The X-Plane folders that the pilot has set up, and the one in use. */
export function createInstallationSettings(
  { readAppConfig, updateAppConfig }: ConfigFile,
  validateXPlanePath: (folder: string) => PathValidation,
) {
  const listInstallations = (): Installation[] => readAppConfig()?.installations ?? [];

  // The folder is validated at each read and not just when it is saved, so one that no longer
  // passes gives null although it is still in the configuration.
  function readConfiguredXPlanePath(): string | null {
    const folder = readAppConfig()?.xplanePath;
    return folder && validateXPlanePath(folder).valid ? folder : null;
  }

  function findActiveInstallation(): Installation | null {
    const config = readAppConfig();
    // An id that matches no entry gives null, just as a missing configuration does.
    return config?.installations?.find(({ id }) => id === config.activeInstallationId) ?? null;
  }

  return {
    readConfiguredXPlanePath,
    isXPlanePathConfigured: (): boolean => readConfiguredXPlanePath() !== null,

    writeXPlanePath(folder: string): { success: boolean; errors: string[] } {
      const { valid, errors } = validateXPlanePath(folder);
      if (!valid) return { success: false, errors };
      // Without a configuration an empty one stands in, so the first folder can be saved before
      // there is any list.
      const success = updateAppConfig(chooseFolder(readAppConfig() ?? {}, folder));
      return { success, errors: success ? [] : ['Failed to save configuration'] };
    },

    readXPlaneVersionCache(): { version: string; isSteam: boolean } | null {
      const { xplaneVersion, xplaneIsSteam = false } = readAppConfig() ?? {};
      return xplaneVersion ? { version: xplaneVersion, isSteam: xplaneIsSteam } : null;
    },

    writeXPlaneVersionCache: ({ raw, isSteam }: Pick<XPlaneVersion, 'raw' | 'isSteam'>): boolean =>
      updateAppConfig({ xplaneVersion: raw, xplaneIsSteam: isSteam }),

    listInstallations,
    findActiveInstallation,
    activeInstallationName: (): string =>
      findActiveInstallation()?.name ?? DEFAULT_INSTALLATION_NAME,

    /** Null when it could not be saved. The new installation does not become active. */
    addInstallationEntry(name: string, path: string): Installation | null {
      const installation = { id: randomUUID(), name, path };
      const installations = [...listInstallations(), installation];
      return updateAppConfig({ installations }) ? installation : null;
    },

    /** The active installation stays. */
    removeInstallationEntry(id: string): boolean {
      const installations = listInstallations();
      const rest = installations.filter((installation) => installation.id !== id);
      // Equal lengths mean that no entry had this id.
      if (rest.length === installations.length || findActiveInstallation()?.id === id) return false;
      return updateAppConfig({ installations: rest });
    },

    renameInstallationEntry(id: string, name: string): boolean {
      const installations = listInstallations();
      // Checked first because the mapping below would leave the list as it is for an unknown id,
      // and the save would then count as a rename.
      if (!installations.some((installation) => installation.id === id)) return false;
      return updateAppConfig({
        installations: installations.map((installation) =>
          installation.id === id ? { ...installation, name } : installation,
        ),
      });
    },

    activateInstallationEntry(id: string): boolean {
      const installation = listInstallations().find((entry) => entry.id === id);
      return installation !== undefined && updateAppConfig(activate(installation));
    },
  };
}

const activate = ({ id, path }: Installation): AppConfig => ({
  activeInstallationId: id,
  xplanePath: path,
  ...NO_VERSION,
});

/** A folder that is on the list becomes the active one; any other takes the active one's place. */
function chooseFolder(config: AppConfig, folder: string): AppConfig {
  const { installations, activeInstallationId } = config;
  // Both sides are resolved, so a trailing slash or a ".." in the path doesn't hide a match. The
  // entry's own spelling of the path is the one that gets saved.
  const known = installations?.find(({ path }) => resolve(path) === resolve(folder));
  if (known) return activate(known);
  // With A active at /a and B at /b, choosing /b activates B, while choosing /c moves A to /c and
  // leaves its id and name alone.
  return {
    xplanePath: folder,
    installations: installations?.map((installation) =>
      installation.id === activeInstallationId ? { ...installation, path: folder } : installation,
    ),
    ...NO_VERSION,
  };
}
