import type { BridgeRow } from './rows';
import { bridgeTable, isBridgeRow, type TableApi } from './table';

/** How calls and events cross from the page to the back end and back. */
export interface BridgeApiTransport {
  invoke(name: string, ...args: unknown[]): Promise<unknown>;
  send(name: string, ...args: unknown[]): void;
  /** Answers the function that removes exactly this subscription. */
  on(name: string, listener: (payload: unknown) => void): () => void;
}

export interface BridgeVersions {
  node(): string;
  webEngine(): string;
  shell(): string;
}

/** What the page learns and does without asking the back end. */
export interface BridgeApiPlatform {
  platform: string;
  isRemoteClient: boolean;
  setZoomFactor(factor: number): void;
  getZoomFactor(): number;
  getFilePathForDrop(file: File): string;
  versions: BridgeVersions;
}

export type BridgeApi = { versions: BridgeVersions } & Omit<TableApi, 'appAPI'> & {
    appAPI: TableApi['appAPI'] & Omit<BridgeApiPlatform, 'versions'>;
  };

type Methods = { [name: string]: Methods | ((...args: never[]) => unknown) };

/** The page's API object, over whichever transport the page has. */
export function createBridgeApi(
  transport: BridgeApiTransport,
  platform: BridgeApiPlatform,
): BridgeApi {
  const { versions, ...pagePlatform } = platform;
  const groups = methodsOf(bridgeTable, transport);
  return {
    versions,
    ...groups,
    appAPI: { ...(groups.appAPI as Methods), ...pagePlatform },
    // The methods are made from the very rows that the type is derived from.
  } as unknown as BridgeApi;
}

function methodsOf(group: object, transport: BridgeApiTransport): Methods {
  return Object.fromEntries(
    Object.entries(group).map(([name, entry]) => [
      name,
      isBridgeRow(entry) ? methodOf(entry, transport) : methodsOf(entry, transport),
    ]),
  );
}

function methodOf(row: BridgeRow, transport: BridgeApiTransport) {
  if (row.kind === 'event') {
    return (listener: (payload: unknown) => void) => transport.on(row.name, listener);
  }
  const { name } = row;
  // A page's arguments fit the row by the types of its API.
  const pack = (row.pack ?? ((args) => args)) as (args: unknown[]) => unknown[];
  return row.kind === 'request'
    ? (...args: unknown[]) => transport.invoke(name, ...pack(args))
    : (...args: unknown[]) => transport.send(name, ...pack(args));
}
