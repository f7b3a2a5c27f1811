import type { NavDataType } from '../cache/navFileMeta';
import type { NavTable } from '../cache/navTables';
import {
  airspaceFilePath,
  earthAwyFilePath,
  earthFixFilePath,
  earthNavFilePath,
  userFixFilePath,
  userNavFilePath,
} from '../sources/dataPaths';

type FilePath = (folder: string) => string;

/** Which files fill a navigation table, and how the log speaks of them. */
interface NavSource {
  label: string;
  recordName: string;
  filePath: FilePath;
  /** The pilot's own records, which stand beside those of the main file. */
  userFile?: { type: NavDataType; filePath: FilePath };
}

export const NAV_SOURCES: Record<NavTable, NavSource> = {
  navaids: {
    label: 'Navaids',
    recordName: 'navaids',
    filePath: earthNavFilePath,
    userFile: { type: 'user-navaids', filePath: userNavFilePath },
  },
  waypoints: {
    label: 'Waypoints',
    recordName: 'waypoints',
    filePath: earthFixFilePath,
    userFile: { type: 'user-waypoints', filePath: userFixFilePath },
  },
  airspaces: { label: 'Airspaces', recordName: 'airspaces', filePath: airspaceFilePath },
  airways: { label: 'Airways', recordName: 'airway segments', filePath: earthAwyFilePath },
};
