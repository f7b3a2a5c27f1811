import { expect, test } from 'vitest';
import { createTestRegistry } from '../bridge/testRegistry';
import { registerLinkOperations } from './linkOperations';
import { createPendingActions } from './pendingActions';

test('only the main window empties the queue of actions', () => {
  const { registry, call } = createTestRegistry();
  const pendingActions = createPendingActions();
  let isMainWindow = false;
  registerLinkOperations(registry, {
    mainWindow: { isCaller: () => isMainWindow },
    pendingActions,
  });
  pendingActions.push({ kind: 'logs' });
  expect(call('app:takePendingActions')).toEqual([]);
  expect(pendingActions.isReady()).toBe(false);
  isMainWindow = true;
  expect(call('app:takePendingActions')).toEqual([{ kind: 'logs' }]);
});
