/** The point of the route under the pointer in the vertical profile. */
export interface ProfileHover {
  latitude: number;
  longitude: number;
  altitudeFt: number;
  headingDeg: number;
}
