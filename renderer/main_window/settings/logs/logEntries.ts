/*
 * Turns the text of an X-Plane log into entries and narrows them for display. The text goes
 * through splitLines and then, line by line, through parseEntry; in the view the result passes
 * filterLogEntries before groupLogEntries, so the counts cover what the filter let through. One
 * reader keeps the timed lines and the header, the other also keeps untimed lines that aren't
 * blank. Both number the lines before dropping any, so a line has the same number in either.
 */
import { splitLines } from './analyzeXPlaneLog';

export interface XPlaneLogEntry {
  level: 'error' | 'warn' | 'info';
  /** Since X-Plane started, as it writes it. */
  timestamp: string;
  category: string;
  message: string;
  /** From 1. */
  lineNumber: number;
  raw: string;
}

interface ParsedXPlaneLog {
  /** What stands before the first entry. */
  header: string[];
  entries: XPlaneLogEntry[];
  lineCount: number;
}

/** Entries that say the same, as one. */
export interface LogEntryGroup {
  key: string;
  first: XPlaneLogEntry;
  lastTimestamp: string;
  count: number;
}

export const LOG_FILTERS = [
  { id: 'errors', labelKey: 'settings.logs.filter.errors' },
  { id: 'warnings', labelKey: 'settings.logs.filter.warnings' },
  { id: 'all', labelKey: 'settings.logs.filter.all' },
] as const;
export type LogFilter = (typeof LOG_FILTERS)[number]['id'];

/**
 * Time, level letter, first category, message. Further category parts are matched but not
 * captured: "0:00:01.000 E/GFX/VK: lost" gives the category GFX and the message "lost". Exactly
 * one blank must follow the time, or the line is no entry.
 */
const ENTRY = /^(\d+:\d+:\d+\.\d+) ([IWE])\/([A-Z][A-Za-z]*)(?:\/[A-Za-z]+)*: (.*)$/;
const LEVELS: Record<string, XPlaneLogEntry['level']> = { E: 'error', W: 'warn', I: 'info' };
/**
 * The cut may fall just after a blank, which is why searchTextOfLine trims once more after it.
 */
const SEARCH_LENGTH = 80;

function parseEntry(raw: string, lineNumber: number): XPlaneLogEntry | null {
  const [, timestamp, level = '', category, message] = ENTRY.exec(raw) ?? [];
  if (timestamp === undefined || category === undefined || message === undefined) return null;
  return { level: LEVELS[level] ?? 'info', timestamp, category, message, lineNumber, raw };
}

/** The log's entries: the lines with a time. */
export function parseXPlaneLogLines(text: string): ParsedXPlaneLog {
  const lines = splitLines(text);
  const header: string[] = [];
  const entries: XPlaneLogEntry[] = [];
  for (const [index, line] of lines.entries()) {
    // An untimed line after the first entry is dropped here; allLogLines keeps it.
    const entry = parseEntry(line, index + 1);
    if (entry) entries.push(entry);
    else if (entries.length === 0 && line.trim() !== '') header.push(line);
  }
  return { header, entries, lineCount: lines.length };
}

/** The whole log, with the lines that have no time. Plugins write such, and X-Plane as it crashes. */
export const allLogLines = (text: string): XPlaneLogEntry[] =>
  splitLines(text).flatMap((raw, index) => {
    const lineNumber = index + 1;
    const entry = parseEntry(raw, lineNumber);
    if (entry) return [entry];
    const message = raw.trim();
    if (message === '') return [];
    return [{ level: 'info', timestamp: '', category: '', message, lineNumber, raw }];
  });

export function filterLogEntries(
  entries: readonly XPlaneLogEntry[],
  filter: LogFilter,
  search: string,
): XPlaneLogEntry[] {
  const level = { errors: 'error', warnings: 'warn', all: null }[filter];
  const needle = search.trim().toLowerCase();
  return entries.filter(
    (entry) =>
      (level === null || entry.level === level) &&
      (needle === '' ||
        entry.message.toLowerCase().includes(needle) ||
        entry.category.toLowerCase().includes(needle)),
  );
}

/** In the order of their first entries. */
export function groupLogEntries(entries: readonly XPlaneLogEntry[]): LogEntryGroup[] {
  const groups = new Map<string, LogEntryGroup>();
  for (const entry of entries) {
    // Time and line number stay out of the key, so a message that repeats later joins its group. A
    // Map keeps insertion order, which gives the order of the result.
    const key = `${entry.level}|${entry.category}|${entry.message}`;
    const group = groups.get(key);
    if (group) {
      group.count += 1;
      group.lastTimestamp = entry.timestamp;
    } else groups.set(key, { key, first: entry, lastTimestamp: entry.timestamp, count: 1 });
  }
  return [...groups.values()];
}

/** What finds a line again among the entries. */
export const searchTextOfLine = (line: string): string =>
  (parseEntry(line, 0)?.message ?? line).trim().slice(0, SEARCH_LENGTH).trim();
