/** The last part of a path of any system. */
export const fileBaseName = (path: string): string => path.slice(path.search(/[^/\\]*$/));
