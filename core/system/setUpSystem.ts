import { join } from 'node:path';
import type { Foundation } from '@core/foundation';
import type { MainWindow } from '@core/windows/mainWindow';
import { registerAppOperations } from './appOperations';
import { registerSystemOperations } from './systemOperations';

/** What pages learn of the application as a whole, and what they have the pilot's system do. */
export function setUpSystem(
  foundation: Foundation,
  { mainWindow }: { mainWindow: Pick<MainWindow, 'current'> },
): void {
  registerAppOperations(foundation.registry, {
    ...foundation,
    noticesFile: join(import.meta.dirname, 'third-party-notices.json'),
  });
  registerSystemOperations(foundation.registry, { ...foundation, mainWindow });
}
