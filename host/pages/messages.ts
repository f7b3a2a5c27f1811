/** What pages and the program say to each other. */

/** Arguments by position. As JSON, a list would turn those left out into null. */
export type PackedArgs = { length: number; [index: number]: unknown };

export type PageMessage = { cursor: { x: number; y: number } } & (
  | { type: 'started' }
  | { type: 'invoke'; id: number; name: string; args: PackedArgs }
  | { type: 'send'; name: string; args: PackedArgs }
  | { type: 'accelerator'; index: number }
  | { type: 'open'; url: string }
  | { type: 'zoom'; factor: number }
  /** The window has, or may have, another place, size, mode or focus. */
  | { type: 'window'; isFocused: boolean }
  | { type: 'title'; title: string }
  /** Files were dropped; the page waits for their paths. */
  | { type: 'drop'; count: number }
);

export type HostMessage =
  | { type: 'answer'; id: number; value?: unknown }
  /** An answer too large for the debugging pipe, to be fetched. */
  | { type: 'parcel'; id: number; path: string }
  | { type: 'failure'; id: number; text: string }
  | { type: 'event'; name: string; args: PackedArgs }
  | { type: 'accelerators'; keys: AcceleratorKeys[] }
  | { type: 'droppedFile'; index: number }
  | { type: 'paths'; paths: string[] };

/** A key with exactly these modifiers. */
export interface AcceleratorKeys {
  key: string;
  ctrlKey: boolean;
  metaKey: boolean;
  shiftKey: boolean;
  altKey: boolean;
}

/** What a page's script is told when it starts. */
export interface PageSetup {
  /** The function by which pages reach the program; gone before the page's own code runs. */
  binding: string;
  /** The function by which the program reaches the page. */
  receiver: string;
  process: { platform: NodeJS.Platform; arch: string; versions: NodeJS.ProcessVersions };
}
