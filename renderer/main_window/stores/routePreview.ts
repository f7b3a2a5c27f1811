/** A proposed destination whose way there the map shows. */
export interface RoutePreview {
  from: string;
  to: string;
}
