/** A code as it is meant: Japanese and Chinese keyboards also write letters and figures at full width. */
export const typedCode = (text: string): string => text.normalize('NFKC').trim().toUpperCase();
