// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { toast } from 'sonner';
import { afterEach, expect, test, vi } from 'vitest';
import { showMissingServiceToast } from './showMissingServiceToast';
import { Toaster } from './Toaster';

// Unmounts what a test rendered, so that the next one doesn't find its elements.
afterEach(cleanup);

/** As a browser does it: a press takes the focus unless the page refuses. */
function press(element: HTMLElement): void {
  // fireEvent answers false when a handler called preventDefault, as the Toaster does for a mouse
  // down on a message; the focus then stays where it was.
  if (fireEvent.mouseDown(element)) element.focus();
  fireEvent.click(element);
}

test('a click after a message does not send the focus back to where it was before', async () => {
  const center = vi.fn();
  render(
    <>
      <button type="button" onFocus={center}>
        Center
      </button>
      <input aria-label="Search" />
      <Toaster position="bottom-center" />
    </>,
  );
  toast.custom(() => <button type="button">Not now</button>);
  press(screen.getByText('Center'));
  press(await screen.findByText('Not now'));
  press(screen.getByLabelText('Search'));
  // The one call comes from the press on Center itself. A second would mean that the focus had
  // been sent back there.
  expect(center).toHaveBeenCalledOnce();
});

test('the next message about a service comes without the small print of the last', async () => {
  render(<Toaster position="bottom-center" />);
  toast.warning('The style was refused', { id: 'base-map', description: 'layers[3]: unknown' });
  // Waits until the small print is shown; otherwise its absence at the end would prove nothing.
  await screen.findByText('layers[3]: unknown');
  showMissingServiceToast('base-map', 'No answer');
  await screen.findByText('No answer');
  expect(screen.queryByText('layers[3]: unknown')).toBeNull();
});
