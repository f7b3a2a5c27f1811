const STEAM_APP_IDS = { 'X-Plane 12': '2014780', 'X-Plane 11': '269950' };

/** Where Steam starts its programs itself: what opens its links. On Windows X-Plane starts without. */
export const STEAM_LINK_OPENERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'open',
  linux: 'xdg-open',
};

export const steamAppIdFor = (xplaneFolder: string): string =>
  STEAM_APP_IDS[xplaneFolder.includes('X-Plane 11') ? 'X-Plane 11' : 'X-Plane 12'];

/** Has Steam start a program with these arguments. */
export const steamLink = (appId: string, args: string[]): string =>
  `steam://rungameid/${appId}//${args.map(encodeURIComponent).join('%20')}/`;
