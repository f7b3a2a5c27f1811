/** The preferences that only the desktop shell acts on. */
export interface DesktopSettings {
  /** On macOS, closing the main window hides it and the application keeps running. */
  keepRunningOnClose: boolean;
  /** The application may bounce its dock icon or flash its window frame. */
  attention: boolean;
  recentAirportsMenu: boolean;
}

export const DEFAULT_DESKTOP_SETTINGS: DesktopSettings = {
  keepRunningOnClose: true,
  attention: true,
  recentAirportsMenu: true,
};
