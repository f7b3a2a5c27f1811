/**
 * Holds two independent flags, so a window can be focused and full screen at once.
 */
export interface WindowState {
  focused: boolean;
  fullScreen: boolean;
}
