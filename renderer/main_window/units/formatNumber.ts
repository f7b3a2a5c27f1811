const groupedFormats = new Map<number, Intl.NumberFormat>();

/** With the thousands grouped as the system's language does it. */
export function formatGrouped(value: number, decimals = 0): string {
  let format = groupedFormats.get(decimals);
  if (!format) {
    format = new Intl.NumberFormat(undefined, {
      minimumFractionDigits: decimals,
      maximumFractionDigits: decimals,
      signDisplay: 'negative',
    });
    groupedFormats.set(decimals, format);
  }
  return format.format(value);
}

export function formatFixed(value: number, decimals = 3): string {
  return value.toFixed(decimals);
}
