import { mkdirSync, mkdtempSync, rmdirSync } from 'node:fs';
import { join } from 'node:path';
import { errorText } from '@common/text/errors';
import type { Dialog } from 'electron';

/** Without its folder the program would forget everything, or end somewhere without a word. */
export function endUnlessWritable(folder: string, dialog: Pick<Dialog, 'showErrorBox'>): void {
  try {
    mkdirSync(folder, { recursive: true });
    // Only an attempt tells: Windows has rights that no flag of the folder shows.
    rmdirSync(mkdtempSync(join(folder, '.start-')));
  } catch (error) {
    dialog.showErrorBox(
      'Corvane can not start',
      `It keeps your settings in ${folder}, and can not write there: ${errorText(error)}`,
    );
    process.exit(1);
  }
}
