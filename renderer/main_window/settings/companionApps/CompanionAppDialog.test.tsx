// @vitest-environment happy-dom
import { useCompanionAppsStore } from '@app/stores/useCompanionAppsStore';
import { TooltipProvider } from '@app/ui/Tooltip';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { CompanionAppDialog } from './CompanionAppDialog';

afterEach(cleanup);

// The name and path are filled in, so the save button is enabled and nothing but the delay can
// hold the form back.
test('a delay that cannot be read is not saved as none', () => {
  const onClose = vi.fn();
  const radar = { id: null, name: 'Radar', exePath: '/opt/radar' };
  render(
    <TooltipProvider>
      <CompanionAppDialog edited={radar} onClose={onClose} />
    </TooltipProvider>,
  );
  const delay = screen.getByLabelText('settings.companionApps.delayLabel');
  const save = () => fireEvent.click(screen.getByText('settings.companionApps.save'));
  fireEvent.change(delay, { target: { value: '30 s' } });
  save();
  expect(document.activeElement).toBe(delay);
  // With an id of null, a save would add an entry. An empty list shows that the submit ended
  // before it reached the store.
  expect(useCompanionAppsStore.getState().tools).toEqual([]);
  expect(onClose).not.toHaveBeenCalled();

  // The same dialog is still open, so correcting the text is enough to save.
  fireEvent.change(delay, { target: { value: '30' } });
  save();
  expect(useCompanionAppsStore.getState().tools).toMatchObject([{ delayBeforeXPlaneSec: 30 }]);
});
