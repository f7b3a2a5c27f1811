import { readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { publicKeyText, signRelease } from '@core/updates/packages/release';

/**
 * Makes a channel's file for the update feed, beside the package that it offers:
 *
 *     node scripts/run.mjs scripts/signRelease.ts corvane-1.6.0.tar.gz linux-x64 1.6.0 private.pem
 *
 * The package is a `tar.gz` of what stands in the program's folder (on macOS, in Corvane.app). The
 * feed's folder is `updates` on the download host. Make the key once, and keep it off every server:
 *
 *     openssl genpkey -algorithm ed25519 -out private.pem
 */
const [packageFile, channel, version, keyFile] = process.argv.slice(2);
if (!packageFile || !channel || !version || !keyFile) {
  console.error('Usage: signRelease.ts <package> <channel> <version> <private key>');
  process.exit(1);
}

const privateKey = readFileSync(keyFile, 'utf8');
const release = await signRelease({ packageFile, channel, version, privateKey });
const feedFile = join(dirname(packageFile), `${channel}.json`);
writeFileSync(feedFile, `${JSON.stringify(release, null, 2)}\n`);
console.log(`Wrote ${feedFile}`);
console.log(
  `Programs accept it when built with VITE_UPDATE_PUBLIC_KEY=${publicKeyText(privateKey)}`,
);
