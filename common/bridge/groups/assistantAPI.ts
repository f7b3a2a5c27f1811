import { event, request, type } from '../rows';

export const assistantAPI = {
  getStatus: request('assistant:getStatus', type<() => unknown>),
  setEnabled: request('assistant:setEnabled', type<(argument1: unknown) => unknown>),
  resetToken: request('assistant:resetToken', type<() => unknown>),
  openConfigFolder: request('assistant:openConfigFolder', type<(argument1: unknown) => unknown>),
  onStatusChanged: event('assistant:statusChanged', type<unknown>),
  onCommand: event('assistant:command', type<unknown>),
  sendResult: request(
    'assistant:result',
    type<(argument1: unknown, argument2: unknown) => unknown>,
  ),
};
