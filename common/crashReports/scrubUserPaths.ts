/**
 * The name of a home folder: at the start of a text, after a blank, quote, bracket, "=" or ":", or
 * in a file address. Backslashes are doubled where a path was written as part of a record.
 */
const HOME_FOLDER =
  /(^|[\s"'(=:]|file:\/\/\/?)([A-Za-z]:[\\/]+Users[\\/]+|\/Users\/|\/home\/)[^\\/"'\s]+/g;

/** Takes the user's name out of every path below a home folder. */
export function scrubUserPaths(text: string): string {
  return text.replace(HOME_FOLDER, '$1$2<user>');
}

/** The key of assistant programs, and the one in the address that tablets pair with. */
const ACCESS_KEY = /\b[0-9a-f]{64}\b|(?<=token=)[0-9a-f]{32}/g;

/** The parts of a crash event in which paths and keys turn up. */
interface CrashEvent {
  message?: string;
  exception?: object;
  breadcrumbs?: object[];
  extra?: object;
  contexts?: object;
}

export function scrubCrashEvent<Event extends CrashEvent>(event: Event): Event {
  return {
    ...event,
    message: scrubTexts(event.message),
    exception: scrubTexts(event.exception),
    breadcrumbs: scrubTexts(event.breadcrumbs),
    extra: scrubTexts(event.extra),
    contexts: scrubTexts(event.contexts),
  };
}

/** Events are plain data by the time they are sent, so a trip through JSON reaches every text. */
function scrubTexts<Part>(part: Part): Part {
  if (part === undefined) return part;
  return JSON.parse(JSON.stringify(part), (_key, value: unknown) =>
    typeof value === 'string' ? scrubUserPaths(value).replace(ACCESS_KEY, '<key>') : value,
  );
}
