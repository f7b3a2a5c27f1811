import { addonManagerAPI } from './groups/addonManagerAPI';
import { airportAPI } from './groups/airportAPI';
import { analyticsAPI } from './groups/analyticsAPI';
import { appAPI } from './groups/appAPI';
import { assistantAPI } from './groups/assistantAPI';
import { companionAppsAPI } from './groups/companionAppsAPI';
import { debugAPI } from './groups/debugAPI';
import { flightPlanAPI } from './groups/flightPlanAPI';
import { flightsAPI } from './groups/flightsAPI';
import { launcherAPI } from './groups/launcherAPI';
import { navAPI } from './groups/navAPI';
import { remoteAccessAPI } from './groups/remoteAccessAPI';
import { simbriefAPI } from './groups/simbriefAPI';
import { vatsimSectorAPI } from './groups/vatsimSectorAPI';
import { xpLogAPI } from './groups/xpLogAPI';
import { xplaneAPI } from './groups/xplaneAPI';
import { xplaneServiceAPI } from './groups/xplaneServiceAPI';
import type { BridgeRow, EventRow, NoticeRow, RequestRow } from './rows';

/**
 * Every method by which the page reaches the back end, once. The page's API object, the registry's
 * typed `handle`, `on` and `broadcast`, and the check of what is registered all read this table.
 */
export const bridgeTable = {
  airportAPI,
  vatsimSectorAPI,
  appAPI,
  xplaneAPI,
  navAPI,
  launcherAPI,
  flightPlanAPI,
  simbriefAPI,
  xplaneServiceAPI,
  addonManagerAPI,
  debugAPI,
  analyticsAPI,
  companionAppsAPI,
  flightsAPI,
  xpLogAPI,
  remoteAccessAPI,
  assistantAPI,
};

type Table = typeof bridgeTable;
type Row = { kind: 'request' | 'notice' | 'event' };

/** All rows of the table as one union, sub-groups included. */
type RowsOf<Group> = {
  [Key in keyof Group]: Group[Key] extends Row ? Group[Key] : RowsOf<Group[Key]>;
}[keyof Group];
type AnyRow = RowsOf<Table>;

type CallRowOf<Kind extends string> = Extract<AnyRow, { kind: Kind }>;

/** Request operations by name, each with the type of its call. */
export type Requests = {
  [One in CallRowOf<'request'> as One['name']]: NonNullable<One['call']>;
};
/** Notice operations by name, each with the type of its call. */
export type Notices = {
  [One in CallRowOf<'notice'> as One['name']]: NonNullable<One['call']>;
};
/** The arguments of each operation as they travel. */
export type SentArguments = {
  [One in CallRowOf<'request'> | CallRowOf<'notice'> as One['name']]: NonNullable<One['sent']>;
};
/** Events by name, each with the type of its payload. */
export type Events = {
  [One in Extract<AnyRow, { kind: 'event' }> as One['name']]: One extends EventRow<
    string,
    infer Payload
  >
    ? Payload
    : never;
};

export type RequestName = keyof Requests;
export type NoticeName = keyof Notices;
export type OperationName = RequestName | NoticeName;
export type EventName = keyof Events;

type MethodOf<One> =
  One extends RequestRow<string, infer Call extends (...args: never[]) => unknown, infer _>
    ? (...args: Parameters<Call>) => Promise<Awaited<ReturnType<Call>>>
    : One extends NoticeRow<string, infer Call extends (...args: never[]) => unknown, infer _>
      ? (...args: Parameters<Call>) => void
      : One extends EventRow<string, infer Payload>
        ? (listener: (payload: Payload) => void) => () => void
        : never;

/** What the page sees of one group of the table. */
export type GroupApi<Group> = {
  [Key in keyof Group]: Group[Key] extends Row ? MethodOf<Group[Key]> : GroupApi<Group[Key]>;
};

export type TableApi = { [Group in keyof Table]: GroupApi<Table[Group]> };

/** Every row of the table, sub-groups included. */
export const bridgeRows: readonly BridgeRow[] = rowsOf(bridgeTable);

function rowsOf(group: object): BridgeRow[] {
  return Object.values(group).flatMap((entry: object) =>
    isBridgeRow(entry) ? entry : rowsOf(entry),
  );
}

export function isBridgeRow(entry: object): entry is BridgeRow {
  return 'kind' in entry && 'name' in entry;
}
