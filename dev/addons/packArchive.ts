/*
 * Turns a record of paths and contents into a folder or an archive on the disk. Folders are
 * written directly, RAR parts are built in memory by `rarArchive`, and zip and 7z go through the
 * 7-Zip program, which needs the files on the disk first. Either way the caller gets one path: the
 * folder, the archive or its first part.
 */
import { execFileSync } from 'node:child_process';
import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import { sevenZipEnv, sevenZipPath } from '@core/addons/archives/sevenZip';
import { type RarOptions, rarArchive } from './rarArchive';

export type PackedFiles = Record<string, string | Uint8Array>;

interface PackOptions extends RarOptions {
  format: 'zip' | '7z' | 'rar' | 'folder';
}

/** Packs files into an archive in the folder, and answers what a pilot would open. */
export function packArchive(
  folder: string,
  name: string,
  files: PackedFiles,
  { format, ...options }: PackOptions,
): string {
  mkdirSync(folder, { recursive: true });
  if (format === 'folder') {
    writeFiles(join(folder, name), files);
    return join(folder, name);
  }
  return format === 'rar'
    ? packRar(folder, name, files, options)
    : packWithSevenZip(join(folder, `${name}.${format}`), files, options);
}

export function writeFiles(folder: string, files: PackedFiles): void {
  for (const [path, content] of Object.entries(files)) {
    // A path may lie several folders deep, like `objects/own.obj`, and writing does not create
    // them.
    mkdirSync(dirname(join(folder, path)), { recursive: true });
    writeFileSync(join(folder, path), content);
  }
}

function packRar(folder: string, name: string, files: PackedFiles, options: RarOptions): string {
  const volumes = rarArchive(files, options);
  const paths = volumes.map((content, index) => {
    // Numbered only if there really are several parts: a small file with a size limit still
    // becomes plain `name.rar`.
    const path = join(folder, volumes.length > 1 ? `${name}.part${index + 1}.rar` : `${name}.rar`);
    writeFileSync(path, content);
    return path;
  });
  return paths[0] ?? '';
}

function packWithSevenZip(
  path: string,
  files: PackedFiles,
  { password, hidesNames, volumeBytes }: RarOptions,
): string {
  const source = mkdtempSync(join(tmpdir(), 'corvane-pack-'));
  try {
    writeFiles(source, files);
    const options = [
      ...(password ? [`-p${password}`] : []),
      ...(hidesNames ? ['-mhe=on'] : []),
      ...(volumeBytes ? [`-v${volumeBytes}b`] : []),
    ];
    // The `a` command adds to an archive that exists, so files from an earlier run would stay in
    // it.
    rmSync(path, { force: true });
    execFileSync(sevenZipPath, ['a', '-mx1', ...options, path, '.'], {
      cwd: source,
      env: sevenZipEnv,
    });
  } finally {
    // Also runs when 7-Zip fails and `execFileSync` throws.
    rmSync(source, { recursive: true });
  }
  // 7-Zip appends the number to the whole name: `x.zip` in parts begins with `x.zip.001`.
  return volumeBytes ? `${path}.001` : path;
}
