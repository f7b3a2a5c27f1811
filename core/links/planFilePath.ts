const MAX_LENGTH = 4096;

/** Whether the text is the whole path of a flight plan, on any system. */
export function isFlightPlanFilePath(text: string): boolean {
  return text.length <= MAX_LENGTH && /^(\/|[a-z]:[\\/]|\\\\).*\.fms$/is.test(text);
}
