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

/** One word of a Windows command line. Backslashes count as such only before a double quote. */
export const quoteCommandArgument = (text: string): string =>
  `"${text.replace(/(\\*)"/g, '$1$1\\"').replace(/\\+$/, '$&$&')}"`;

/** Quotes have no meaning here, so no argument holds a blank. */
export const splitCommandArguments = (text = ''): string[] => text.split(/\s+/).filter(Boolean);

/** In the form that PowerShell takes as an argument. */
export const encodePowerShellScript = (script: string): string =>
  Buffer.from(script, 'utf16le').toString('base64');

/**
 * Starts the program and ends with 0, or writes Windows' number for the failure and a message. The
 * number is -1 where Windows gave none.
 */
export function buildStartProcessScript(program: string, args: string[], folder: string): string {
  const command = [
    'Start-Process',
    `-FilePath ${quotePowerShellLiteral(program)}`,
    `-WorkingDirectory ${quotePowerShellLiteral(folder)}`,
  ];
  if (args.length > 0) {
    const words = args.map((argument) => quotePowerShellLiteral(quoteCommandArgument(argument)));
    command.push(`-ArgumentList ${words.join(',')}`);
  }
  return [
    "$ErrorActionPreference = 'Stop'",
    "$ProgressPreference = 'SilentlyContinue'",
    'try {',
    command.join(' '),
    'exit 0',
    '} catch {',
    '$cause = $_.Exception',
    'while ($cause -and $cause -isnot [System.ComponentModel.Win32Exception]) { $cause = $cause.InnerException }',
    '$code = if ($cause) { $cause.NativeErrorCode } else { -1 }',
    '[Console]::Error.WriteLine("$code $($_.Exception.Message)")',
    'exit 1',
    '}',
  ].join('\n');
}
