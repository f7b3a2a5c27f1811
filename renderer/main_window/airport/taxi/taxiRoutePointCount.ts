interface TaxiRoute {
  networkNodeIds: readonly number[];
  /** The links between the stand and the taxi network. */
  standLink: { from: object | null; to: object | null };
}

/** How many points a route on the taxi network has; it can be followed from two on. */
export function taxiRoutePointCount({ networkNodeIds, standLink }: TaxiRoute): number {
  if (networkNodeIds.length === 0) return 0;
  return networkNodeIds.length + (standLink.from ? 1 : 0) + (standLink.to ? 1 : 0);
}
