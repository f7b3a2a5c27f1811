import { event, request, type } from '../rows';

export const remoteAccessAPI = {
  getStatus: request('remote:getStatus', type<() => unknown>),
  setEnabled: request('remote:setEnabled', type<(argument1: unknown) => unknown>),
  resetToken: request('remote:resetToken', type<() => unknown>),
  setPort: request('remote:setPort', type<(argument1: unknown) => unknown>),
  disconnectAll: request('remote:disconnectAll', type<() => unknown>),
  onStatusChanged: event('remote:statusChanged', type<unknown>),
};
