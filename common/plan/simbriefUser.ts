/** A SimBrief pilot identifier or user name. */
export function isValidSimbriefUser(text: string): boolean {
  return /^[\w.-]{1,64}$/.test(text.trim());
}
