import { PAGE_SCHEME } from '@core/windows/appPage';
import type { Protocol, Session } from 'electron';
import { servePageFile } from './pageFiles';

/** Gives the pages' own scheme the rights of a web address. Only possible before the shell is ready. */
export function registerPageScheme(protocol: Protocol): void {
  protocol.registerSchemesAsPrivileged([
    {
      scheme: PAGE_SCHEME,
      privileges: { standard: true, secure: true, supportFetchAPI: true, codeCache: true },
    },
  ]);
}

export function servePages(protocol: Protocol, folder: string): void {
  protocol.handle(PAGE_SCHEME, ({ url }) => servePageFile(folder, url));
}

/** What the program's own pages may do that needs a permission. Others may do nothing of the kind. */
const PERMISSIONS = ['clipboard-read', 'clipboard-sanitized-write', 'notifications'];

export function answerPermissionRequests(session: Session): void {
  session.setPermissionRequestHandler((_page, permission, answer, { requestingUrl }) =>
    answer(PERMISSIONS.includes(permission) && requestingUrl.startsWith(`${PAGE_SCHEME}:`)),
  );
}
