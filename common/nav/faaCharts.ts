export type FaaDownloadError = 'network' | 'invalid';

/** What is downloaded of the FAA's charts and helicopter procedures. */
export interface FaaChartStatus {
  enabled: boolean;
  source: 'download' | 'none';
  /** AIRAC cycle as YYNN. */
  cycle: string | null;
  /** ISO 8601, UTC. */
  validUntil: string | null;
  expired: boolean;
  fetchedAt: string | null;
  downloading: boolean;
  error: FaaDownloadError | null;
  procedures: {
    cycle: string | null;
    fetchedAt: string | null;
    downloading: boolean;
    error: FaaDownloadError | null;
    fixCount: number;
  };
}

export interface FaaChart {
  /** Kind of chart, such as "IAP" or "APD". */
  code: string;
  name: string;
  /** Address of the PDF. */
  url: string;
  /** The chart is to scale and can lie on the map. */
  overlay: boolean;
}

export interface FaaChartList {
  cycle: string;
  expired: boolean;
  charts: FaaChart[];
}

/** The chart as base64 text, or why there is none. */
export type FaaChartPdfResult =
  { pdf: string } | { error: 'invalidUrl' | 'missing' | 'network' | 'invalid' };
