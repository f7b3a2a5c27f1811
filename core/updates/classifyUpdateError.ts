type UpdateFailure = 'not_found' | 'network' | 'other';

const NETWORK =
  /network|io error|timed? ?out|dns|connect|unreachable|reset|peer|certificate|decrypt|lookup|host|end of file|os error \d/i;

/** Tells from an error's text whose fault it is. */
export function classifyUpdateError(text: string): UpdateFailure {
  if (/\b404\b/.test(text)) return 'not_found';
  return NETWORK.test(text) ? 'network' : 'other';
}
