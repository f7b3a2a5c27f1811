/** As "02:05" or "1:02:05". */
export function formatClockDuration(seconds: number): string {
  // Rounded before it is split, so 3599.6 becomes 3600 and reads "1:00:00", not "59:60". Negative
  // durations count as 0.
  const total = Math.max(0, Math.round(seconds));
  const twoDigits = (value: number) => String(value).padStart(2, '0');
  const hours = Math.floor(total / 3600);
  const minutes = twoDigits(Math.floor(total / 60) % 60);
  return `${hours > 0 ? `${hours}:` : ''}${minutes}:${twoDigits(total % 60)}`;
}
