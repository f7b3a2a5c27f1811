/** What an outside service answered, or why there is nothing. */
export interface Fetched<Data = string> {
  data: Data | null;
  error: string | null;
  /** Absent when no whole response arrived. */
  statusCode?: number;
}
