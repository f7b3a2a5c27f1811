import { runTool } from './steps';

/** Checks format, lint and types; `npm run check -- --write` mends what can be mended. */
const isTidy = runTool('biome', 'check', '--error-on-warnings', ...process.argv.slice(2));
const isTyped = runTool('tsc');
process.exit(isTidy && isTyped ? 0 : 1);
