/** Fixes at whole coordinates, such as 5020N and 50N20, lie over the oceans. */
const COORDINATE_FIX = /^(?:\d{4}[NSEW]|\d\d[NSEW]\d\d)$/;

export const isCoordinateFix = (ident: string): boolean => COORDINATE_FIX.test(ident);
