/*
 * Declares the rows by which the page reads and changes tablet access. Each request answers with a
 * whole `TabletAccessStatus`, which the event carries too, and none sets `remote`, so remote
 * clients may call none of them.
 */
import type { TabletAccessStatus } from '../../remote/access';
import { event, request, type } from '../rows';

export const remoteAccessAPI = {
  getStatus: request('remote:getStatus', type<() => TabletAccessStatus>),
  setEnabled: request('remote:setEnabled', type<(isEnabled: boolean) => TabletAccessStatus>),
  /** Every tablet must pair again. */
  resetToken: request('remote:resetToken', type<() => TabletAccessStatus>),
  /** What is no port changes nothing. */
  setPort: request('remote:setPort', type<(port: number) => TabletAccessStatus>),
  disconnectAll: request('remote:disconnectAll', type<() => TabletAccessStatus>),
  onStatusChanged: event('remote:statusChanged', type<TabletAccessStatus>),
};
