import type { TabletAccessStatus } from '../../remote/access';
import { event, request, type } from '../rows';

export const remoteAccessAPI = {
  getStatus: request('remote:getStatus', type<() => TabletAccessStatus>),
  setEnabled: request('remote:setEnabled', type<(isEnabled: boolean) => TabletAccessStatus>),
  /** Every tablet must pair again. */
  resetToken: request('remote:resetToken', type<() => TabletAccessStatus>),
  /** Takes the text of the port's field too; what is no port changes nothing. */
  setPort: request('remote:setPort', type<(port: number | string) => TabletAccessStatus>),
  disconnectAll: request('remote:disconnectAll', type<() => TabletAccessStatus>),
  onStatusChanged: event('remote:statusChanged', type<TabletAccessStatus>),
};
