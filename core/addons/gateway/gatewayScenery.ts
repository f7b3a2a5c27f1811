/*
 * Installs and removes airport sceneries of the Gateway and reports the outcome as a result with a
 * code. An install checks the request, looks for a pack in the way, fetches the record, decodes
 * the zip in it, writes that to a work folder and hands it to the common installer. The marker
 * comes last, and it is what later tells a pack of ours from a folder that merely has the same
 * name. Removal therefore asks for the marker before it touches anything.
 */
import { randomUUID } from 'node:crypto';
import { mkdir, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import type { AddonResult } from '@common/addons/addonResult';
import { packForAirport } from '@common/addons/packForAirport';
import type { Fetched } from '@common/feeds/fetched';
import { errorText } from '@common/text/errors';
import { removeFolder } from '@core/addons/addonFiles';
import type { AddonInstaller } from '@core/addons/installer/addonInstaller';
import { resultErr, resultOk } from '@core/addons/results';
import type { SceneryManager } from '@core/addons/scenery/sceneryManager';
import type { TakeAway } from '@core/addons/takeAway';
import { isThere } from '@core/files/pathChecks';
import type { Logger } from '@core/logging/logger';
import { z } from 'zod';
import {
  gatewayFolder,
  gatewayFolderName,
  gatewayIcao,
  readGatewayMarker,
  writeGatewayMarker,
} from './gatewayPacks';

interface GatewaySceneryDeps {
  xplanePath: string;
  sceneryManager: Pick<SceneryManager, 'analyze' | 'deletePack'>;
  installer: AddonInstaller;
  takeAway: TakeAway;
  fetchScenery: (sceneryId: number) => Promise<Fetched>;
  logger: Pick<Logger, 'addon'>;
}

interface GatewayInstallRequest {
  icao: string;
  sceneryId: number;
  /** Installs although another pack provides the airport. */
  force: boolean;
}

/**
 * Only this one field of the record matters here; an empty string is refused along with a missing
 * one.
 */
const sceneryRecord = z.object({ scenery: z.object({ masterZipBlob: z.string().min(1) }) });

export type GatewayScenery = ReturnType<typeof createGatewayScenery>;

/** Airports from the X-Plane Scenery Gateway, each in a pack of its own. */
export function createGatewayScenery(deps: GatewaySceneryDeps) {
  const { xplanePath, sceneryManager, installer, takeAway, fetchScenery, logger } = deps;

  /** The pack that X-Plane would show in place of the Gateway's. */
  async function findConflict(icao: string): Promise<string | null> {
    const packs = await sceneryManager.analyze();
    // Without a list, which X-Plane makes at its first start, no pack can be in the way.
    if (!packs.ok) return null;
    // The airport's own Gateway pack is left out, so a newer scenery can replace an older one
    // without `force`.
    const others = packs.value.filter(({ folderName }) => folderName !== gatewayFolderName(icao));
    return packForAirport(others, icao)?.winner ?? null;
  }

  async function download(icao: string, sceneryId: number): Promise<AddonResult<Buffer>> {
    const startedAt = performance.now();
    const { data, error } = await fetchScenery(sceneryId);
    // An answer without text counts as a failed download too, and then the reason is 'empty
    // answer'.
    if (error || !data) {
      return resultErr({ code: 'DOWNLOAD_FAILED', reason: error ?? 'empty answer' });
    }
    const archive = decodeGatewayPackage(data);
    if (archive.ok) {
      const elapsedMs = Math.round(performance.now() - startedAt);
      logger.addon.info(
        `Gateway ${icao} scenery ${sceneryId}: ${archive.value.length} bytes in ${elapsedMs} ms`,
      );
    }
    return archive;
  }

  /** Installs it as any scenery, but always into the airport's own folder. */
  async function installArchive(archivePath: string, icao: string): Promise<AddonResult> {
    const found = await installer.analyze([archivePath]);
    if (!found.ok) return badPackage(found.error.code);
    const scenery = found.value.find(({ addonType }) => addonType === 'Scenery');
    if (!scenery) return badPackage('no scenery in the Gateway zip');
    const [task] = await installer.prepareInstallTasks([scenery]);
    if (!task) return badPackage('no install task');

    const targetPath = gatewayFolder(xplanePath, icao);
    // Both this and the marker have to be read before the install, which changes the very folder
    // they describe.
    const conflictExists = await isThere(targetPath);
    // What somebody else put there is not ours to remove.
    const isOurs = (await readGatewayMarker(xplanePath, icao)) !== null;
    // With our marker the old pack is cleared, so files that the new scenery no longer has do not
    // linger. Without it the new files go over what is there.
    const replaceMode = isOurs ? 'clean' : 'overwrite';
    const results = await installer.install([
      {
        ...task,
        targetPath,
        displayName: gatewayFolderName(icao),
        conflictExists,
        installMode: conflictExists ? replaceMode : 'fresh',
      },
    ]);
    // A failure can come at two levels: the whole call, or the single task within a call that went
    // through.
    if (!results.ok) return installFailed(results.error.code);
    const [result] = results.value;
    if (result?.success) return resultOk();
    // `||` rather than `??`, so that an empty code gives way to the error text.
    return installFailed(result?.errorCode || result?.error || 'unknown');
  }

  return {
    async install({
      icao,
      sceneryId,
      force,
    }: GatewayInstallRequest): Promise<AddonResult<{ folderName: string }>> {
      // From here on only the code in capitals is used: 'ksea' and 'KSEA' both lead to the folder
      // Gateway_KSEA.
      const code = gatewayIcao(icao);
      if (!code) return resultErr({ code: 'INVALID_INPUT', field: 'icao' });
      // The schema at the bridge takes any number, so 0, -3 and 1.5 are turned away here.
      if (!Number.isInteger(sceneryId) || sceneryId <= 0) {
        return resultErr({ code: 'INVALID_INPUT', field: 'sceneryId' });
      }
      // Comes before the download, so that a conflict costs no transfer.
      const conflict = force ? null : await findConflict(code);
      if (conflict !== null) return resultErr({ code: 'CONFLICT', pack: conflict });
      const archive = await download(code, sceneryId);
      if (!archive.ok) return archive;

      const folderName = gatewayFolderName(code);
      // The random part keeps two installs at the same time apart; `mkdir` without `recursive`
      // would fail on a folder that exists.
      const workFolder = join(tmpdir(), `corvane_gateway_${randomUUID()}`);
      try {
        const archivePath = join(workFolder, `${folderName}.zip`);
        await mkdir(workFolder);
        await writeFile(archivePath, archive.value);
        const installed = await installArchive(archivePath, code);
        if (!installed.ok) return installed;
        const installedAt = new Date().toISOString();
        // Written only after the installer has succeeded. Without the marker `remove` would answer
        // NOT_INSTALLED, and the next install would overwrite instead of clean.
        await writeGatewayMarker(gatewayFolder(xplanePath, code), {
          sceneryId,
          icao: code,
          installedAt,
        });
        return resultOk({ folderName });
      } catch (error) {
        logger.addon.warn(`Gateway install of ${code} failed`, error);
        return installFailed(errorText(error));
      } finally {
        // It lies in the system's folder for such things, which is emptied sooner or later.
        await removeFolder(workFolder).catch(() => undefined);
      }
    },

    async remove(icao: string): Promise<AddonResult> {
      const code = gatewayIcao(icao);
      if (!code) return resultErr({ code: 'INVALID_INPUT', field: 'icao' });
      // A folder with the right name but no valid marker for this airport is left alone.
      if (!(await readGatewayMarker(xplanePath, code))) {
        return resultErr({ code: 'NOT_INSTALLED', icao: code });
      }
      const deleted = await sceneryManager.deletePack(gatewayFolderName(code));
      if (deleted.ok) return resultOk();
      // Only a pack that the manager cannot find leads on to the folder itself; any other failure
      // ends the removal.
      if (deleted.error.code !== 'FOLDER_NOT_FOUND') return installFailed(deleted.error.code);
      // The list knows another pack by that name.
      try {
        await takeAway(gatewayFolder(xplanePath, code));
        return resultOk();
      } catch (error) {
        return installFailed(errorText(error));
      }
    },
  };
}

/** The archive within the Gateway's record of a scenery. */
export function decodeGatewayPackage(record: string): AddonResult<Buffer> {
  let content: unknown;
  try {
    content = JSON.parse(record);
  } catch (error) {
    return badPackage(`not JSON: ${errorText(error)}`);
  }
  const { data } = sceneryRecord.safeParse(content);
  if (!data) return badPackage('no masterZipBlob in the scenery record');
  // Node skips characters that are not base64 instead of throwing, so damaged text shows only in
  // the check of the bytes below.
  const archive = Buffer.from(data.scenery.masterZipBlob, 'base64');
  const isZip = archive.length >= 4 && archive.toString('latin1', 0, 2) === 'PK';
  return isZip ? resultOk(archive) : badPackage('masterZipBlob is not a zip');
}

/**
 * These two constants get their values after the functions above are defined, which works because
 * those use them only when called.
 */
const badPackage = (reason: string) => resultErr({ code: 'BAD_PACKAGE', reason });
const installFailed = (reason: string) => resultErr({ code: 'INSTALL_FAILED', reason });
