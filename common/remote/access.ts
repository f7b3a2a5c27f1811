/** The server that lets tablets on the local network use the program. */
export interface RemoteAccessConfig {
  enabled: boolean;
  port: number;
  /** Empty until the settings are first written. */
  token: string;
}

/** The server that lets an assistant program use this one. */
export interface AssistantAccessConfig {
  enabled: boolean;
  port: number;
  /** Empty until the settings are first written. */
  token: string;
}

export interface TabletAccessStatus extends RemoteAccessConfig {
  running: boolean;
  /** What a tablet opens to pair, one for each address of this computer. */
  urls: string[];
  clients: TabletClient[];
  /** Why the last start failed. */
  error: string | null;
}

export interface TabletClient {
  id: string;
  ip: string;
  userAgent: string;
  /** ISO 8601. */
  connectedAt: string;
}

/** Never leaves this computer, for the sake of its token. */
export interface AssistantStatus extends AssistantAccessConfig {
  running: boolean;
  /** Empty while the server is off. */
  url: string;
  clients: {
    name: string;
    /** ISO 8601. */
    lastSeenAt: string;
    toolCalls: number;
  }[];
  /** Why the last start failed. */
  error: string | null;
}
