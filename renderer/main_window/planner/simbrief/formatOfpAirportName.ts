/** "HAVNSTAD INTL" as "Havnstad Intl 22R". */
export function formatOfpAirportName(name: string | undefined, runway: string | undefined): string {
  const spelt = (name ?? '')
    .toLowerCase()
    .replace(/(^|[ /-])\p{L}/gu, (start) => start.toUpperCase());
  return runway ? `${spelt} ${runway}` : spelt;
}
