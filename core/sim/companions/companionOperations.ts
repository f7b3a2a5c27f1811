/*
 * Registers two operations on the bridge: one starts a companion program, the other lets the pilot
 * pick its file. The start is left to `launchCompanionApp`. Picking remembers the folder of the
 * last choice, which is the only state kept between calls.
 */
import { dirname } from 'node:path';
import type { ShapeOf } from '@common/collections/shapeOf';
import type { CompanionLaunchRequest } from '@common/sim/companionApps';
import { errorText } from '@common/text/errors';
import { optional } from '@core/bridge/checks';
import type { Registrar } from '@core/bridge/registry';
import type { Logger } from '@core/logging/logger';
import { createFileDialogs, type DialogDeps } from '@core/system/fileDialogs';
import type { MainWindow } from '@core/windows/mainWindow';
import { z } from 'zod';
import { launchCompanionApp } from './launchCompanionApp';

interface CompanionOperationDeps extends DialogDeps {
  mainWindow: Pick<MainWindow, 'current' | 'focus'>;
  logger: Pick<Logger, 'main'>;
  platform: NodeJS.Platform;
}

const program = z.object({
  exePath: z.string(),
  args: z.string().optional(),
  cwd: z.string().optional(),
} satisfies ShapeOf<CompanionLaunchRequest>);

/** The programs that the pilot uses beside X-Plane. */
export function registerCompanionOperations(
  { handle }: Registrar,
  { electron, mainWindow, logger: { main: log }, platform }: CompanionOperationDeps,
): void {
  const { pickFile } = createFileDialogs({ electron, mainWindow });
  // Kept in memory alone, so it starts out unset each time the operations are registered.
  let latestFolder: string | undefined;

  handle(
    'companion-apps:launch',
    z.tuple([program]),
    ([request]) => {
      log.info(`companion-apps:launch ${request.exePath}`);
      return launchCompanionApp(request, { log, platform });
    },
    { answer: { success: false, code: 'FILE_MISSING', error: 'No program is given' } },
  );

  // A start path that is not text is replaced instead of failing the call.
  const choice = z.tuple([optional(z.string().catch(''))]);
  handle('companion-apps:browseForExe', choice, async ([startPath]) => {
    try {
      // Compared with `false` because there may be no window: then the result is undefined and
      // nothing is focused.
      if (mainWindow.current()?.isFocused() === false) mainWindow.focus();
      const path = await pickFile({
        title: 'Select companion app executable',
        defaultPath: startPath || latestFolder,
        properties: ['openFile'],
      });
      // The next dialog opens there if it is given no start path, so after `C:\Maps\map.exe` it
      // begins in `C:\Maps`. A dialog without a choice leaves the folder as it was.
      if (path) latestFolder = dirname(path);
      return path;
    } catch (error) {
      // A failure is logged and answered with null, so the caller does not get an error.
      log.error(`companion-apps:browseForExe failed: ${errorText(error)}`);
      return null;
    }
  });
}
