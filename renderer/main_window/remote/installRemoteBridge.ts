/** Gives a page in a tablet's browser the bridge's globals, over a connection to the computer. */
export function installRemoteBridge(): void {
  throw new Error('Corvane does not serve tablets yet.');
}
