/** Publishes the taxi route to the flight-strip window when it changes. */
export function useTaxiGuidancePublisher(): void {
  // There are no taxi routes yet.
}
