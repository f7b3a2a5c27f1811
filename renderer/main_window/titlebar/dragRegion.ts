/** By these the window is moved, */
export const dragRegion = '[-webkit-app-region:drag]';
/** and these keep their clicks. */
export const noDragRegion = '[-webkit-app-region:no-drag]';
