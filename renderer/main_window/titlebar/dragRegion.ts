/** The window is moved by what has this class. */
export const dragRegion = '[-webkit-app-region:drag]';
/** What has this class keeps its clicks inside such a region. */
export const noDragRegion = '[-webkit-app-region:no-drag]';
