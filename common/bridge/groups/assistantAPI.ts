import type { AssistantCommand, AssistantResult } from '../../assistant/command';
import type { AssistantStatus } from '../../remote/access';
import { event, request, type } from '../rows';

export const assistantAPI = {
  getStatus: request('assistant:getStatus', type<() => AssistantStatus>),
  setEnabled: request('assistant:setEnabled', type<(isEnabled: boolean) => AssistantStatus>),
  resetToken: request('assistant:resetToken', type<() => AssistantStatus>),
  /** Of an assistant program; false when it has none on this computer. */
  openConfigFolder: request('assistant:openConfigFolder', type<(clientId: string) => boolean>),
  onStatusChanged: event('assistant:statusChanged', type<AssistantStatus>, { remote: false }),
  /** Comes to the main window alone, which answers with `sendResult`. */
  onCommand: event('assistant:command', type<AssistantCommand>, { remote: false }),
  sendResult: request(
    'assistant:result',
    type<(commandId: number, result: AssistantResult) => void>,
  ),
};
