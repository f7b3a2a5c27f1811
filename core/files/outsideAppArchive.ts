/** No program can be started, and no thread read its files, from within a packed application archive. */
export const outsideAppArchive = (path: string): string =>
  path.replace(/(?<=[\\/])app\.asar(?=[\\/])/, 'app.asar.unpacked');
