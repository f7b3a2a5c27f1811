import type { AircraftCategory, XPlaneState } from '@common/sim/xplaneState';

/** Where the own aircraft is, and what it looks like. */
export interface OwnshipPosition {
  latitude: number;
  longitude: number;
  /** Feet above the sea. */
  altitude: number;
  /** Feet. */
  altitudeAGL: number;
  /** True degrees. */
  heading: number;
  /** Knots. */
  groundspeed: number;
  /** Feet per minute. */
  verticalSpeed: number;
  aircraftCategory: AircraftCategory | null;
  icaoType: string;
  tailNumber: string;
  wingspanM: number | null;
}

/** Null while the simulator has not told where the aircraft is. */
export function toOwnshipPosition(state: XPlaneState | null): OwnshipPosition | null {
  if (state?.latitude === undefined || state.longitude === undefined) return null;
  return {
    latitude: state.latitude,
    longitude: state.longitude,
    altitude: state.altitudeMSL ?? 0,
    altitudeAGL: state.altitudeAGL ?? 0,
    heading: state.heading ?? 0,
    groundspeed: state.groundspeed ?? 0,
    verticalSpeed: state.verticalSpeed ?? 0,
    aircraftCategory: state.aircraftCategory ?? null,
    icaoType: state.icaoType ?? '',
    tailNumber: state.tailNumber ?? '',
    wingspanM: state.wingspanM ?? null,
  };
}
