// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import type { AddonError } from '@common/addons/addonResult';
import { beforeAll, expect, test } from 'vitest';
import { browserActionError, installerRequestError, sceneryActionError } from './addonErrors';

// Must run before the cases below, since the expected messages are translated texts that t can
// give once i18next is set up.
beforeAll(() => void initI18n());

/**
 * The file name is the last part of the path: '/XP/Aircraft/Tern/Tern.acf' gives 'Tern.acf', which
 * the third case expects in its message.
 */
const inUse = (path: string): AddonError => ({
  code: 'FILE_IN_USE',
  path,
  fileName: path.split('/').at(-1) ?? '',
  reason: 'EBUSY',
});
const notDeleted = (reason: string): AddonError => ({ code: 'DELETE_FAILED', path: '/x', reason });

// The first two cases reach the plugin text by different ways: one by its folder, despite the
// capital in Plugins, the other by its ending, despite the capitals in XPL. The third meets
// neither test.
test.each<[AddonError, string]>([
  [inUse('/XP/resources/Plugins/FlyWithLua/data.txt'), 'X-Plane is using this plugin.'],
  [inUse('/XP/Aircraft/Tern/plugins/gauge.XPL'), 'X-Plane is using this plugin.'],
  [inUse('/XP/Aircraft/Tern/Tern.acf'), 'Tern.acf is open in another program.'],
  [notDeleted('EPERM: operation not permitted'), 'Permission denied.'],
  [notDeleted('EROFS: read-only file system'), "Corvane can't write to the X-Plane folder."],
  [{ code: 'XPLANE_AWAY', path: '/XP' }, "X-Plane isn't where it was."],
  [notDeleted('Item is locked'), "Couldn't delete it: Item is locked"],
])('%j is told as "%s…"', (error, text) => {
  expect(browserActionError(error).message).toContain(text);
});

test('a scenery error names what it is about, and an installer error the archive', () => {
  // ENOSPC in the reason wins over the text that BACKUP_FAILED has of its own.
  const full: AddonError = { code: 'BACKUP_FAILED', reason: 'ENOSPC: no space left on device' };
  expect(sceneryActionError(full).message).toBe('The drive is full.');
  expect(sceneryActionError({ code: 'FOLDER_NOT_FOUND', folderName: 'Alps' }).message).toBe(
    'Scenery folder not found: Alps',
  );
  // Backslashes check that the name is also cut out of a Windows path.
  const missing = { code: 'MISSING_VOLUME', path: 'C:\\new\\jet.7z.001', missing: 'jet.7z.002' };
  expect(installerRequestError(missing as AddonError).details).toEqual({
    path: missing.path,
    name: 'jet.7z.001',
    missing: missing.missing,
  });
});
