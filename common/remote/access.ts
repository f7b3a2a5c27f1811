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
