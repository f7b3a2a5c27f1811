import { installChromium } from './chromium.mjs';
import { runInForeground } from './foreground.mjs';
import { hasElectron, programCommand } from './programCommand';
import { runScript } from './steps';

/** Brings the program up to date, and runs it in place of this script. */
export function startProgram(env: NodeJS.ProcessEnv = process.env): void {
  if (!hasElectron && !installChromium()) process.exit(1);
  if (!runScript('build.ts')) process.exit(1);
  runInForeground([...programCommand(), ...process.argv.slice(2)], env);
}
