import type * as Electron from 'electron';

type Handler = Parameters<Electron.Protocol['handle']>[1];

/** The schemes that pages can have, and who answers for each. */
export const pageSchemes: string[] = [];
export const pageHandlers = new Map<string, Handler>();

export const protocol: Pick<Electron.Protocol, 'registerSchemesAsPrivileged' | 'handle'> = {
  registerSchemesAsPrivileged: (schemes) =>
    void pageSchemes.push(...schemes.map(({ scheme }) => scheme)),
  handle: (scheme, handler) => void pageHandlers.set(scheme, handler),
};
