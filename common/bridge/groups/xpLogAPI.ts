import type { XPlaneLogOpenResult, XPlaneLogReadResult } from '../../xplane/xplaneLog';
import { request, type } from '../rows';

/** X-Plane's own log. */
export const xpLogAPI = {
  read: request('xp-log:read', type<() => XPlaneLogReadResult>, { remote: true }),
  /** In the system's viewer. */
  openExternal: request('xp-log:openExternal', type<() => XPlaneLogOpenResult>),
};
