/*
 * Picks the way to show recent airports once, by platform, and returns it as a function that
 * replaces the whole menu on each call. In the Dock an item calls back into the running program; a
 * jump list item can merely start a program, so it carries a link instead. On other platforms the
 * function does nothing.
 */
import { APP_URL_SCHEME } from '@core/links/parseAppUrl';
import type { Logger } from '@core/logging/logger';
import type { JumpListItem } from 'electron';
import type { RecentAirport } from './recentAirports';

interface RecentAirportsMenuDeps {
  electron: Pick<typeof import('electron'), 'app' | 'Menu'>;
  platform: NodeJS.Platform;
  logger: Logger;
  title: () => string;
  openAirport: (icao: string) => void;
}

type FillMenu = (airports: RecentAirport[]) => void;

/** The system's menu of airports: in the Dock of macOS, or in the jump list of Windows. */
export function createRecentAirportsMenu(deps: RecentAirportsMenuDeps): FillMenu {
  const { electron, platform, logger, title, openAirport } = deps;
  const { app, Menu } = electron;

  const fillDockMenu: FillMenu = (airports) => {
    const items = airports.map((airport) => ({
      label: labelOf(airport),
      click: () => openAirport(airport.icao),
    }));
    // A disabled item serves as the heading.
    const header = { label: title(), enabled: false };
    app.dock?.setMenu(Menu.buildFromTemplate(items.length > 0 ? [header, ...items] : []));
  };

  const fillJumpList: FillMenu = (airports) => {
    const category = { type: 'custom' as const, name: title(), items: airports.map(jumpListItem) };
    const answer = app.setJumpList(airports.length > 0 ? [category] : []);
    // Electron reports a refused list through its return value and does not throw, so without this
    // line the failure would go unnoticed.
    if (answer !== 'ok') logger.main.info(`Jump list not set: ${answer}`);
  };

  if (platform === 'darwin') return fillDockMenu;
  // Unpackaged, the executable is Electron's own, and a jump list item would start that without
  // the application.
  return platform === 'win32' && app.isPackaged ? fillJumpList : () => undefined;
}

/** Starts the program anew, which hands the link to the one that runs. */
function jumpListItem(airport: RecentAirport): JumpListItem {
  const { execPath } = process;
  return {
    type: 'task',
    title: labelOf(airport),
    description: airport.name || airport.icao,
    program: execPath,
    args: `${APP_URL_SCHEME}://airport/${airport.icao}`,
    iconPath: execPath,
    iconIndex: 0,
  };
}

/**
 * EDDB with the name Berlin gives 'EDDB — Berlin', and without a name just the code.
 */
const labelOf = ({ icao, name }: RecentAirport) => (name ? `${icao} — ${name}` : icao);
