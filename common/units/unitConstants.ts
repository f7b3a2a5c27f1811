/** The numbers behind every conversion of units. */
export const unitConstants = {
  metresPerNm: 1852,
  metresPerStatuteMile: 1609.34,
  feetPerMetre: 3.28084,
  metresPerFoot: 0.3048,
  knotsPerMetrePerSecond: 1.94384,
  kgPerLb: 0.453592,
  lbPerKg: 2.20462,
  jetFuelLbPerGallon: 6.7,
  hPaPerInHg: 33.8639,
  metresPerDegreeOfLatitude: 111_320,
} as const;
