import { win32 } from 'node:path';

/** How Windows is asked to start a program: through PowerShell, which tells when Windows refuses. */

export const POWERSHELL_FLAGS = ['-NoProfile', '-NonInteractive', '-ExecutionPolicy', 'Bypass'];

/** PowerShell takes all of these for the same quote. */
const SINGLE_QUOTES = /['\u2018-\u201B]/g;

export const powerShellPath = ({ SystemRoot }: NodeJS.ProcessEnv = process.env): string =>
  win32.join(
    SystemRoot || 'C:\\Windows',
    'System32',
    'WindowsPowerShell',
    'v1.0',
    'powershell.exe',
  );

/** A text in which PowerShell expands nothing. */
export const quotePowerShellLiteral = (text: string): string =>
  `'${text.replace(SINGLE_QUOTES, '$&$&')}'`;

/**
 * One word of a command line, as Windows and Steam read it. Backslashes count as such only before a
 * double quote.
 */
export const quoteCommandArgument = (text: string): string =>
  `"${text.replace(/(\\*)"/g, '$1$1\\"').replace(/\\+$/, '$&$&')}"`;

/** Quotes have no meaning here, so no argument holds a blank. */
export const splitCommandArguments = (text = ''): string[] => text.split(/\s+/).filter(Boolean);

/** In the form that PowerShell takes as an argument. */
export const encodePowerShellScript = (script: string): string =>
  Buffer.from(script, 'utf16le').toString('base64');

/**
 * Starts the program and ends with 0, or writes Windows' number for the failure and a message. The
 * number is -1 where Windows gave none. PowerShell's own `Start-Process` takes brackets in a path for
 * a pattern.
 */
export function buildStartProcessScript(program: string, args: string[], folder: string): string {
  const commandLine = args.map(quoteCommandArgument).join(' ');
  return [
    "$ErrorActionPreference = 'Stop'",
    "$ProgressPreference = 'SilentlyContinue'",
    'try {',
    '$start = New-Object System.Diagnostics.ProcessStartInfo',
    `$start.FileName = ${quotePowerShellLiteral(program)}`,
    `$start.Arguments = ${quotePowerShellLiteral(commandLine)}`,
    `$start.WorkingDirectory = ${quotePowerShellLiteral(folder)}`,
    // As from the desktop: a program that needs more rights asks for them.
    '$start.UseShellExecute = $true',
    '[void][System.Diagnostics.Process]::Start($start)',
    'exit 0',
    '} catch {',
    '$cause = $_.Exception',
    'while ($cause -and $cause -isnot [System.ComponentModel.Win32Exception]) { $cause = $cause.InnerException }',
    '$code = if ($cause) { $cause.NativeErrorCode } else { -1 }',
    '$reason = if ($cause) { $cause.Message } else { $_.Exception.Message }',
    '[Console]::Error.WriteLine("$code $reason")',
    'exit 1',
    '}',
  ].join('\n');
}
