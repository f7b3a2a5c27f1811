const { env } = process;

/** Where the outside services answer. An environment variable moves each to another address. */
export const SERVICES = {
  /** The messages of the North Atlantic tracks, as a list of their parts. */
  natTracks: env.CORVANE_NAT_TRACKS_URL ?? 'https://feeds.corvane.example/nat-tracks',
};
