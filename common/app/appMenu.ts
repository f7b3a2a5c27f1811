/** The commands that menu items send. */
export const MENU_COMMANDS = [
  'openFlightPlan',
  'importSimbrief',
  'launchXPlane',
  'focusSearch',
  'zoomIn',
  'zoomOut',
  'zoomReset',
  'toggleSidebar',
  'flightStripWindow',
  'flightStripLock',
  'keyboardShortcuts',
  'closeWindow',
  'openLogs',
] as const;

export type MenuCommand = (typeof MENU_COMMANDS)[number];

/** One item of the application menu as the front end's title bar draws it. */
export interface AppMenuItem {
  id: string;
  type: 'normal' | 'separator' | 'submenu' | 'checkbox' | 'radio';
  label: string;
  enabled: boolean;
  accelerator?: string;
  /** Only on checkbox and radio items. */
  checked?: boolean;
  submenu?: AppMenuItem[];
}
