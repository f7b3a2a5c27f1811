/*
 * Pins down how texts are quoted for PowerShell and for a Windows command line, and how both kinds
 * of quoting combine in the script that starts a program.
 */
import { expect, test } from 'vitest';
import {
  buildStartProcessScript,
  powerShellPath,
  quoteCommandArgument,
  quotePowerShellLiteral,
  splitCommandArguments,
} from './commandLine';

// Typographic quotes are doubled as themselves, since PowerShell takes them for single quotes too.
// `$x` stays as it is.
test.each([
  ["O'Brien", "'O''Brien'"],
  ['\u2018a\u2019 \u201Ab\u201B $x', "'\u2018\u2018a\u2019\u2019 \u201A\u201Ab\u201B\u201B $x'"],
])('in PowerShell, %s can not end its quotes', (text, literal) => {
  expect(quotePowerShellLiteral(text)).toBe(literal);
});

// Backslashes are doubled only before a quote or at the end: two at the end become four, and the
// one in the last case becomes two, with a third for the quote itself.
test.each([
  ['-x', '"-x"'],
  ['say"hi"', String.raw`"say\"hi\""`],
  [String.raw`C:\maps\new`, String.raw`"C:\maps\new"`],
  [String.raw`C:\maps\\`, String.raw`"C:\maps\\\\"`],
  [String.raw`a\"b`, String.raw`"a\\\"b"`],
])('the argument %s arrives as it is', (argument, word) => {
  expect(quoteCommandArgument(argument)).toBe(word);
});

test('arguments are told apart by blanks alone', () => {
  // Quotes do not group words here, so a quoted text with blanks falls into two arguments that
  // each keep one quote.
  expect(splitCommandArguments('  --fast \t "a  b" ')).toEqual(['--fast', '"a', 'b"']);
  expect([splitCommandArguments('  '), splitCommandArguments()]).toEqual([[], []]);
});

test('the script names the program, its folder and its arguments as they are', () => {
  const lines = buildStartProcessScript("C:\\O'B [x64]\\map.exe", ['-x', '-y'], 'C:\\maps').split(
    '\n',
  );
  expect(lines).toEqual(
    expect.arrayContaining([
      "$start.FileName = 'C:\\O''B [x64]\\map.exe'",
      '$start.Arguments = \'"-x" "-y"\'',
      "$start.WorkingDirectory = 'C:\\maps'",
    ]),
  );
});

test('PowerShell lies in the folder of Windows', () => {
  const rest = String.raw`System32\WindowsPowerShell\v1.0\powershell.exe`;
  expect(powerShellPath({})).toBe(`C:\\Windows\\${rest}`);
  expect(powerShellPath({ SystemRoot: 'D:\\Win' })).toBe(`D:\\Win\\${rest}`);
});
