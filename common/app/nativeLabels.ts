/** The texts of menus and dialogs that the system draws, until the front end sends translated ones. */
export const DEFAULT_NATIVE_LABELS = {
  menu: {
    settings: 'Settings…',
    edit: 'Edit',
    window: 'Window',
    help: 'Help',
    website: 'Corvane Website',
    discord: 'Discord Community',
    checkForUpdates: 'Check for Updates…',
    recentAirports: 'Recent Airports',
    file: 'File',
    openFlightPlan: 'Open Flight Plan…',
    importSimbrief: 'Import from SimBrief…',
    launchXPlane: 'Launch X-Plane…',
    findAirport: 'Find Airport',
    view: 'View',
    zoomIn: 'Zoom In',
    zoomOut: 'Zoom Out',
    zoomReset: 'Actual Size',
    toggleSidebar: 'Toggle Sidebar',
    flightStripWindow: 'Flight Strip Window',
    flightStripLock: 'Lock Flight Strip',
    toggleFullScreen: 'Toggle Full Screen',
    close: 'Close Window',
    keyboardShortcuts: 'Keyboard Shortcuts',
    openLogs: 'Open Logs Folder',
  },
  crash: {
    title: 'Corvane stopped working',
    message: 'The window crashed again shortly after reloading. Reload it once more, or quit?',
    reload: 'Reload',
    quit: 'Quit',
  },
  unresponsive: {
    title: 'Corvane is not responding',
    message: 'The window has stopped responding. You can reload it, keep waiting, or quit.',
    wait: 'Keep Waiting',
  },
};

/**
 * Derived from the defaults, so a label added above becomes required in every object of this type.
 * The defaults are deliberately plain: with as const each text would be a literal type, and no
 * translated label could be assigned in its place. The grouping is part of the type too, and only
 * crash holds the texts for reload and quit, while unresponsive adds wait.
 */
export type NativeLabels = typeof DEFAULT_NATIVE_LABELS;
