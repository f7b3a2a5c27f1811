import { execFile } from 'node:child_process';
import { promisify } from 'node:util';
import { errorText } from '@common/text/errors';
import type { Logger } from '@core/logging/logger';

interface AssociationDeps {
  /** The program that is to open the files. */
  execPath: string;
  logger: Logger;
  run?: (program: string, args: string[]) => Promise<unknown>;
}

const PROGRAM_ID = 'Corvane.FlightPlan';
const CLASSES = 'HKCU\\Software\\Classes';

/** Offers the program for flight plans in the menus of Windows, without making it their default. */
export async function registerFmsFileAssociation({
  execPath,
  logger,
  run = runHidden,
}: AssociationDeps): Promise<void> {
  const entries = [
    { key: PROGRAM_ID, data: 'X-Plane Flight Plan' },
    { key: `${PROGRAM_ID}\\DefaultIcon`, data: `"${execPath}",0` },
    { key: `${PROGRAM_ID}\\shell\\open\\command`, data: `"${execPath}" "%1"` },
    { key: '.fms\\OpenWithProgids', name: PROGRAM_ID, data: '' },
  ];
  for (const { key, name, data } of entries) {
    const fullKey = `${CLASSES}\\${key}`;
    const value = name ? ['/v', name] : ['/ve'];
    try {
      await run('reg', ['add', fullKey, ...value, '/t', 'REG_SZ', '/d', data, '/f']);
    } catch (error) {
      logger.warn(`reg add ${fullKey} failed: ${errorText(error)}`);
    }
  }
}

const runHidden = (program: string, args: string[]) =>
  promisify(execFile)(program, args, { windowsHide: true });
