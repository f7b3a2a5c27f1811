/** What installations have replaced of one add-on, all in one folder. */
export interface AddonBackup {
  path: string;
  /** Where the add-on belongs, such as "Aircraft/General Aviation/Skylark". */
  addonPath: string;
  /** When something was last replaced, in milliseconds since 1970. */
  replacedAt: number;
  bytes: number;
}
