/** A path as it was typed or pasted: file managers copy it in quotes. */
export const typedPath = (text: string): string =>
  text
    .trim()
    .replace(/^(["'])(.*)\1$/, '$2')
    .trim();
