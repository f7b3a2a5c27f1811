import { LOG_ISSUE_RULES, type LogIssueId, type LogIssueSeverity } from './logIssueRules';

/** A kind of trouble, and the first of the lines that tell of it. */
export interface LogIssue {
  id: LogIssueId;
  severity: LogIssueSeverity;
  /** From 1. */
  lineNo: number;
  line: string;
  count: number;
}

/** What an X-Plane log says of the run that wrote it. */
export interface XPlaneLogAnalysis {
  isXPlaneLog: boolean;
  version: string | null;
  beta: boolean;
  gpu: string | null;
  driver: string | null;
  cleanShutdown: boolean;
  /** Also where the log just ends: then there is no line that says so. */
  crashed: boolean;
  crashLine: number | null;
  /** The plugin that X-Plane blames for the crash. */
  crashedPlugin: string | null;
  /** X-Plane says so where it crashed. */
  ranOutOfMemory: boolean;
  /** The lines around the crash, or the last ones. */
  context: string[];
  /** In the order in which they first occur. */
  issues: LogIssue[];
  lineCount: number;
}

const HEADING_LINES = 40;
const CONTEXT_LINES = 30;

const HEADING = 'Log.txt for X-Plane ';
const HEADING_START = HEADING.trim().toLowerCase();
const CRASH = 'This application has crashed';
const CRASHED_PLUGIN = /because of the plugin:\s*([^}]+?)\s*(?:\}|$)/;
const SHUTDOWN = 'x-plane has shut down';
const ERROR_TAG = ' E/';

const PRE_RELEASE_WORD = /beta|rc|r\d/i;
/** Such as the end of 12.1.4-r3-5d1f7c2a, which is a release. */
const RELEASE_BUILD = /-r\d+-[0-9a-f]{8}\b/;
/** Such as 12.4.4-b4-fbbdaacd. */
const BETA_BUILD = /^[\d.]+-b\d/;

export const splitLines = (text: string): string[] => text.split(/\r?\n/);

export function analyzeXPlaneLog(text: string): XPlaneLogAnalysis {
  const lines = splitLines(text);
  const issues = new Map<LogIssueId, LogIssue>();
  let crashIndex = -1;
  let cleanShutdown = false;
  for (const [index, line] of lines.entries()) {
    const lower = line.toLowerCase();
    if (crashIndex === -1 && line.includes(CRASH)) crashIndex = index;
    if (lower.includes(SHUTDOWN)) cleanShutdown = true;

    const rule = findRule(line, lower);
    if (!rule) continue;
    const issue = issues.get(rule.id);
    if (issue) issue.count += 1;
    else {
      const { id, severity } = rule;
      issues.set(id, { id, severity, lineNo: index + 1, line: line.trim(), count: 1 });
    }
  }

  const heading = readHeading(lines.slice(0, HEADING_LINES));
  const hasCrashLine = crashIndex !== -1;
  const justEnds = heading.isXPlaneLog && !cleanShutdown && !hasCrashLine;
  const context = hasCrashLine ? crashContext(lines, crashIndex) : justEnds ? lastLines(lines) : [];
  return {
    ...heading,
    cleanShutdown,
    crashed: hasCrashLine || justEnds,
    crashLine: hasCrashLine ? crashIndex + 1 : null,
    crashedPlugin: CRASHED_PLUGIN.exec(lines[crashIndex] ?? '')?.[1] ?? null,
    ranOutOfMemory: hasCrashLine && context.some((line) => findRule(line)?.id === 'out_of_memory'),
    context,
    issues: [...issues.values()],
    lineCount: lines.length,
  };
}

const findRule = (line: string, lower = line.toLowerCase()) =>
  LOG_ISSUE_RULES.find(({ test }) => test(line, lower));

type Heading = Pick<XPlaneLogAnalysis, 'isXPlaneLog' | 'version' | 'beta' | 'gpu' | 'driver'>;

/** Who wrote the log, on what graphics. */
function readHeading(lines: readonly string[]): Heading {
  const heading: Heading = {
    isXPlaneLog: false,
    version: null,
    beta: false,
    gpu: null,
    driver: null,
  };
  for (const line of lines) {
    if (heading.version === null) {
      const [version = null] = valueAfterLabel(line, HEADING)?.split(/\s+/) ?? [];
      if (version !== null) Object.assign(heading, { version, beta: isBeta(line, version) });
      if (version !== null || line.trim().toLowerCase().startsWith(HEADING_START)) {
        heading.isXPlaneLog = true;
      }
    }
    heading.driver =
      valueAfterLabel(line, 'Vulkan Driver') ??
      heading.driver ??
      valueAfterLabel(line, 'OpenGL Version');
    heading.gpu ??=
      valueAfterLabel(line, 'Vulkan Device') ?? valueAfterLabel(line, 'OpenGL Render');
  }
  return heading;
}

const isBeta = (line: string, version: string): boolean =>
  BETA_BUILD.test(version) || (PRE_RELEASE_WORD.test(line) && !RELEASE_BUILD.test(line));

/** The text behind a label, its colon and the blanks around it; null where there is none. */
export function valueAfterLabel(line: string, label: string): string | null {
  const start = line.indexOf(label);
  if (start === -1) return null;
  const value = line.slice(start + label.length).trim();
  return value.replace(/^:\s*/, '') || null;
}

/** The errors that the crash came with. Where it stands alone, what X-Plane wrote last before it. */
function crashContext(lines: readonly string[], crashIndex: number): string[] {
  const isError = (index: number) => lines[index]?.includes(ERROR_TAG) ?? false;
  let start = crashIndex;
  while (isError(start - 1)) start -= 1;
  let end = crashIndex;
  while (isError(end + 1)) end += 1;
  if (start === end) return lastLines(lines.slice(0, crashIndex + 1));
  return lines.slice(start, Math.min(end + 1, start + CONTEXT_LINES));
}

const lastLines = (lines: readonly string[]): string[] =>
  lines.filter((line) => line.trim() !== '').slice(-CONTEXT_LINES);
