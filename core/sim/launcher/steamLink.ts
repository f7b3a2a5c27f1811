import { quoteCommandArgument } from '../companions/commandLine';

const STEAM_APP_IDS = { 'X-Plane 12': '2014780', 'X-Plane 11': '269950' };

/** Where Steam starts its programs itself: what opens its links. On Windows X-Plane starts without. */
export const STEAM_LINK_OPENERS: Partial<Record<NodeJS.Platform, string>> = {
  darwin: 'open',
  linux: 'xdg-open',
};

export const steamAppIdFor = (xplaneFolder: string): string =>
  STEAM_APP_IDS[xplaneFolder.includes('X-Plane 11') ? 'X-Plane 11' : 'X-Plane 12'];

/** Has Steam start a program with these arguments, which it takes apart at blanks. */
export const steamLink = (appId: string, args: string[]): string => {
  const words = args.map((text) => (/[\s"]/.test(text) ? quoteCommandArgument(text) : text));
  return `steam://rungameid/${appId}//${encodeURIComponent(words.join(' '))}/`;
};
