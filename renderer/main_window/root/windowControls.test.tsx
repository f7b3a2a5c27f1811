// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { Dialog, DialogContent, DialogTitle } from '@app/ui/Dialog';
import { ErrorBoundary } from '@app/ui/ErrorBoundary';
import { act, cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type ReactNode, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { closeOpenDialog, uncoverMap } from './closeOpenDialog';
import { stepZoom } from './stepZoom';

/**
 * Read at each drawing of AircraftList: null makes it throw, a text makes it draw. A test can thus
 * mend the part before it presses Retry.
 */
let aircraft: string | null;
function AircraftList() {
  if (aircraft === null) throw new Error('no list');
  return aircraft;
}

/**
 * Keeps its own open state, so a request to close really takes the dialog away.
 */
function Opened({ title, children }: { title: string; children?: ReactNode }) {
  const [isOpen, setOpen] = useState(true);
  return (
    <Dialog open={isOpen} onOpenChange={setOpen}>
      <DialogContent>
        <DialogTitle>{title}</DialogTitle>
        {children}
      </DialogContent>
    </Dialog>
  );
}

beforeEach(async () => {
  vi.stubGlobal('appAPI', { setZoomFactor: () => undefined });
  await initI18n();
});

afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

// The columns are the zoom before, the direction and the zoom after. stepZoom sets no limit
// itself, so the row that stays at 1.3 relies on setZoomLevel to hold the value. The comparison is
// exact, while a plain 1.1 + 0.1 gives 1.2000000000000002.
test.each([
  [1.1, 1, 1.2],
  [1.3, 1, 1.3],
  [0.75, -1, 0.7],
  [0.8, 0, 1],
] as const)('the zoom %f steps by %i to %f', (before, direction, after) => {
  useSettingsStore.getState().setZoomLevel(before);
  stepZoom(direction);
  expect(useSettingsStore.getState().appearance.zoomLevel).toBe(after);
});

test('closing takes the open dialog first, and tells when there is none', () => {
  const close = vi.fn();
  const typing = { onBlur: vi.fn(), onKeyDown: vi.fn() };
  const { unmount } = render(
    <Dialog open onOpenChange={close}>
      <DialogContent>
        <DialogTitle>Settings</DialogTitle>
        <input {...typing} />
      </DialogContent>
    </Dialog>,
  );
  // The field has to lose the focus, so that whatever it does on blur still happens, but it must
  // not see a key press.
  screen.getByRole('textbox').focus();
  expect(closeOpenDialog()).toBe(true);
  expect(typing.onBlur).toHaveBeenCalled();
  expect(typing.onKeyDown).not.toHaveBeenCalled();
  expect(close).toHaveBeenCalledWith(false);
  // The spy does not change `open`, so the dialog is still there after the request to close. It
  // has to be unmounted before the answer can be false.
  unmount();
  expect(closeOpenDialog()).toBe(false);
});

test('the map is uncovered, but for a launch that would end with its dialog', async () => {
  render(['Settings', 'New profile'].map((title) => <Opened key={title} title={title} />));
  // While this is true, uncoverMap must leave the dialog open; the same call closes both once it
  // is false.
  useLaunchStore.setState({ isLaunching: true });
  await uncoverMap();
  expect(screen.getByText('New profile')).toBeTruthy();
  useLaunchStore.setState({ isLaunching: false });
  // The screen follows in its own time.
  await waitFor(async () => {
    // Called again at each attempt, so it does not matter how many calls pass before both dialogs
    // are gone.
    await uncoverMap();
    expect(screen.queryAllByRole('heading')).toEqual([]);
  });
});

test('a dialog that fades does not keep open the one below it', async () => {
  const style = document.createElement('style');
  // Gives closing dialogs an animation, so that they stay in the page until it ends. happy-dom
  // plays none, so the timer below has to report the end.
  style.textContent = '[data-state="closed"] { animation-name: vanish; }';
  document.head.append(style);
  render(['Settings', 'New profile'].map((title) => <Opened key={title} title={title} />));
  // Ends the fade of the first closing dialog it finds, one at each tick, and does nothing when
  // none is closing.
  const fade = setInterval(() => {
    const [fading] = document.querySelectorAll('[role="dialog"][data-state="closed"]');
    if (fading) fireEvent.animationEnd(fading, { animationName: 'vanish' });
  }, 100);
  // One call has to close both dialogs here, waiting out the first fade by itself; nothing repeats
  // it as in the test above.
  await uncoverMap();
  clearInterval(fade);
  style.remove();
  expect(screen.queryAllByRole('heading')).toEqual([]);
});

test('a form stays open, with what was typed there', async () => {
  // The empty form is what sets this dialog apart from those above, which uncoverMap does close.
  render(
    <Opened title="New flight">
      <form />
    </Opened>,
  );
  await uncoverMap();
  expect(screen.getByText('New flight')).toBeTruthy();
});

test('a part of the screen that fails leaves the rest, and can be tried again', () => {
  // Keeps the expected error out of the test output. It is restored at the end of the test, as
  // afterEach only removes stubbed globals.
  const log = vi.spyOn(console, 'error').mockReturnValue();
  aircraft = null;
  render(
    <>
      <p>the rest</p>
      <ErrorBoundary name="AircraftList">
        <AircraftList />
      </ErrorBoundary>
    </>,
  );
  expect(screen.getByText('the rest')).toBeTruthy();
  // The heading splits the name into words, while the log below keeps it as it was given.
  expect(screen.getByRole('heading').textContent).toBe('Aircraft List failed to load');
  expect(log).toHaveBeenCalledWith(
    'AircraftList failed to draw',
    new Error('no list'),
    expect.any(String),
  );

  // Changing the variable draws nothing by itself; the click on Retry makes the boundary draw its
  // child again.
  aircraft = 'three aircraft';
  act(() => void fireEvent.click(screen.getByText('Retry')));
  expect(screen.getByText('three aircraft')).toBeTruthy();
  log.mockRestore();
});
