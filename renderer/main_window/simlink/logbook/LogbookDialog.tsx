/** The recorded flights and the latest launches. */
export function LogbookDialog() {
  return null;
}
