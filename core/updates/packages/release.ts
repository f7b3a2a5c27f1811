import { createHash, createPrivateKey, createPublicKey, sign, verify } from 'node:crypto';
import { createReadStream } from 'node:fs';
import { basename } from 'node:path';
import { pipeline } from 'node:stream/promises';
import { z } from 'zod';

/** What the feed says of a channel's newest package, in the file that the channel names. */
export const releaseSchema = z.object({
  version: z.string(),
  /** The package's address, from where the feed is. */
  file: z.string(),
  size: z.int().positive(),
  sha256: z.string(),
  signature: z.string(),
});

export type Release = z.infer<typeof releaseSchema>;

/** Describes a package and signs what it says, for the feed. */
export async function signRelease({
  packageFile,
  channel,
  version,
  privateKey,
}: {
  packageFile: string;
  channel: string;
  version: string;
  /** Ed25519, as PEM. */
  privateKey: string;
}): Promise<Release> {
  const hash = createHash('sha256');
  let size = 0;
  await pipeline(createReadStream(packageFile), async (chunks: AsyncIterable<Buffer>) => {
    for await (const chunk of chunks) {
      hash.update(chunk);
      size += chunk.length;
    }
  });
  const release = { version, file: basename(packageFile), size, sha256: hash.digest('hex') };
  const signature = sign(null, statement(channel, release), createPrivateKey(privateKey));
  return { ...release, signature: signature.toString('base64') };
}

export function isSignedRelease(channel: string, release: Release, publicKey: string): boolean {
  const key = createPublicKey({
    key: Buffer.from(publicKey, 'base64'),
    format: 'der',
    type: 'spki',
  });
  return verify(null, statement(channel, release), key, Buffer.from(release.signature, 'base64'));
}

/** The public half of a private key, as builds take it. */
export function publicKeyText(privateKey: string): string {
  return createPublicKey(privateKey).export({ format: 'der', type: 'spki' }).toString('base64');
}

/** The hash stands for the package; version and channel keep it from passing for another one. */
function statement(channel: string, release: Omit<Release, 'signature' | 'file'>): Buffer {
  return Buffer.from(JSON.stringify([channel, release.version, release.size, release.sha256]));
}
