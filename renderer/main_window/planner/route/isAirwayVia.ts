import { NAT_TRACK_NAME } from '@common/plan/natTracks';

const NO_AIRWAYS = ['DRCT', 'ADEP', 'ADES'];

/** Whether a point of a plan is reached along something that routes name. */
export const isNamedVia = (via: string): boolean => !NO_AIRWAYS.includes(via);

/** Files and other programs know no ocean tracks. */
export const isAirwayVia = (via: string): boolean => isNamedVia(via) && !NAT_TRACK_NAME.test(via);
