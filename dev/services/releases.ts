import { jsonAnswer, type ServiceRoute } from './answers';

/** Newer than any build, so that each finds something to offer. */
export const releaseRoutes: ServiceRoute[] = [
  [
    /^downloads\.corvane\.example\/latest\.json$/,
    () => jsonAnswer({ channel: 'stable', tag: 'v99.0.0' }),
  ],
  [
    /^downloads\.corvane\.example\/latest-rc\.json$/,
    () => jsonAnswer({ channel: 'rc', tag: 'v99.1.0-rc.1' }),
  ],
];
