/*
 * Writes the version or the help text to standard output and ends the process with code 0, even if
 * the write fails.
 */
import { writeSync } from 'node:fs';
import { PRODUCT_LINKS } from '@common/app/productLinks';
import usage from './usage.txt?raw';

export function printHelpAndExit(version: string): never {
  return printAndExit(helpText(version));
}

export function printVersionAndExit(version: string): never {
  return printAndExit(`Corvane ${version}\n`);
}

export function helpText(version: string): string {
  return `Corvane v${version} — Desktop companion for X-Plane 12 pilots\n\n${usage}  ${PRODUCT_LINKS.home}\n`;
}

function printAndExit(text: string): never {
  try {
    // Written synchronously, because `process.exit` does not wait for pending asynchronous output.
    writeSync(process.stdout.fd, text);
  } catch {
    // Started without a console, there is nobody to read it.
  }
  process.exit(0);
}
