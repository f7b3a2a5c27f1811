import type { AddonError, AddonResult } from '@common/addons/addonResult';
import { errorCodeOf, errorText } from '@common/text/errors';
import { fileBaseName } from '@common/text/fileBaseName';

export function resultOk(): { ok: true; value: undefined };
export function resultOk<Value>(value: Value): { ok: true; value: Value };
export function resultOk(value?: unknown) {
  return { ok: true, value };
}

export const resultErr = <Failure extends AddonError>(error: Failure) =>
  ({ ok: false, error }) satisfies AddonResult;

/** The answer wherever the pilot has not chosen an X-Plane folder. */
export const NO_XPLANE_FOLDER = 'X-Plane path not configured';

const IN_USE_SYSCALLS = ['unlink', 'rename', 'rmdir', 'rm', 'open'];

/** Names the file that another program holds, where that is why a change failed; else null. */
export function toFileInUseError(
  error: unknown,
  platform: NodeJS.Platform = process.platform,
): AddonError<'FILE_IN_USE'> | null {
  const { path, syscall } = fileErrorOf(error);
  const code = errorCodeOf(error);
  if (!path || !syscall || !IN_USE_SYSCALLS.includes(syscall)) return null;
  // Windows answers with a lack of rights too, but under Program Files those really are missing.
  const isHeldOnWindows =
    platform === 'win32' && (code === 'EPERM' || code === 'EACCES') && !isProgramFilesPath(path);
  if (code !== 'EBUSY' && !isHeldOnWindows) return null;
  return { code: 'FILE_IN_USE', path, fileName: fileBaseName(path), reason: errorText(error) };
}

export const isProgramFilesPath = (path: string) =>
  /^[a-z]:[\\/]program files( \(x86\))?([\\/]|$)/i.test(path);

/** The file or folder that an error is about, or null. */
export const errorPathOf = (error: unknown) => fileErrorOf(error).path;

function fileErrorOf(error: unknown) {
  const field = (name: string) => {
    const value: unknown = typeof error === 'object' && error && Reflect.get(error, name);
    return typeof value === 'string' ? value : null;
  };
  return { path: field('path'), syscall: field('syscall') };
}
