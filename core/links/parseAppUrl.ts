import {
  ADDON_TAB_IDS,
  AIRPORT_TAB_IDS,
  type AppAction,
  LINK_SOURCES,
} from '@common/app/appAction';
import { sanitizeImportUrl } from '@common/plan/importUrl';
import { isValidSimbriefUser } from '@common/plan/simbriefUser';
import { SETTINGS_TAB_IDS } from '@common/settings/settingsTabs';

export const APP_URL_SCHEME = 'corvane';

const MAX_LENGTH = 2048;
const LINKABLE_SETTINGS = SETTINGS_TAB_IDS.filter((tab) => tab !== 'launcher' && tab !== 'planner');

/** What the link asks for; null when it is none of ours, or asks for nothing that can be done. */
export function parseAppUrl(address: string): AppAction | null {
  const url = address.length <= MAX_LENGTH ? URL.parse(address) : null;
  if (url?.protocol !== `${APP_URL_SCHEME}:`) return null;
  const word = decode(url.pathname.split('/').find((part) => part !== '') ?? '');
  if (word === null) return null;
  const action = readAction(url.host.toLowerCase(), word, url.searchParams);
  return action && { ...action, source: oneOf(LINK_SOURCES, url.searchParams.get('src')) };
}

/** `word` is the first of the link's path, or empty. Fields that break their rules are left out. */
function readAction(host: string, word: string, parameters: URLSearchParams): AppAction | null {
  const get = (name: string) => parameters.get(name) ?? '';
  switch (host) {
    case 'airport': {
      const icao = readIcao(word || get('icao'));
      const tab = oneOf(AIRPORT_TAB_IDS, get('tab'));
      return icao ? { kind: 'airport', icao, tab, runway: readRunway(get('rwy')) } : null;
    }
    case 'route': {
      const [from, to] = [readIcao(get('from')), readIcao(get('to'))];
      const via = readRoute(get('via'));
      const airac = matching(/^\d{4}$/, get('airac').trim());
      return from || to || via ? { kind: 'route', from, to, via, airac } : null;
    }
    case 'simbrief': {
      const pilotId = parameters.get('user')?.trim();
      const isUsable = pilotId === undefined || isValidSimbriefUser(pilotId);
      return isUsable ? { kind: 'simbrief', pilotId } : null;
    }
    case 'import': {
      const url = sanitizeImportUrl(get('url'));
      return url ? { kind: 'import-url', url } : null;
    }
    case 'launch': {
      const aircraft = matching(/^[\w .'()/&+-]{1,80}$/, get('aircraft').trim());
      return { kind: 'launch', icao: readIcao(get('airport')), aircraft };
    }
    case 'settings':
      return { kind: 'settings', tab: oneOf(LINKABLE_SETTINGS, word || get('tab')) };
    case 'addon':
      return { kind: 'addon', tab: oneOf(ADDON_TAB_IDS, word || get('tab')) };
    case 'logs':
    case 'update':
      return { kind: host };
    default:
      return null;
  }
}

const readIcao = (text: string) => matching(/^[A-Z0-9]{2,7}$/, text.trim().toUpperCase());

const readRunway = (text: string) =>
  matching(/^(0[1-9]|[12]\d|3[0-6])[LCRT]?$/, text.trim().toUpperCase());

const readRoute = (text: string) =>
  matching(/^[A-Z0-9 /.-]{1,512}$/, text.trim().toUpperCase().replace(/\s+/g, ' '));

function matching(pattern: RegExp, text: string): string | undefined {
  return pattern.test(text) ? text : undefined;
}

function oneOf<Word extends string>(words: readonly Word[], text: string | null): Word | undefined {
  return words.find((word) => word === text?.toLowerCase());
}

function decode(text: string): string | null {
  try {
    return decodeURIComponent(text);
  } catch {
    return null; // A broken percent sign.
  }
}
