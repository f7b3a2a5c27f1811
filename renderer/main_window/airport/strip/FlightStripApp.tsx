/** The page of the flight-strip window. */
export default function FlightStripApp() {
  return null;
}
