// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { Button } from './Button';
import {
  ContextMenu,
  ContextMenuCheckboxItem,
  ContextMenuContent,
  ContextMenuTrigger,
} from './ContextMenu';
import { DesktopOnly } from './DesktopOnly';
import { DialogTitle } from './Dialog';
import {
  DropdownMenu,
  DropdownMenuCheckboxItem,
  DropdownMenuContent,
  DropdownMenuTrigger,
} from './DropdownMenu';
import { FormDialog } from './FormDialog';
import { TooltipProvider } from './Tooltip';

// Unmounts what a test rendered and takes back the stubbed `appAPI`. The queries of `screen`
// search the whole page, so a leftover would be found by the next test, or make its match
// ambiguous.
afterEach(() => {
  cleanup();
  vi.unstubAllGlobals();
});

test('a button is named by its tooltip unless it has a name of its own', () => {
  render(
    <TooltipProvider>
      <Button tooltip="Show layers" />
      <Button tooltip="Opens in the browser" aria-label="Website" />
    </TooltipProvider>,
  );
  // `getByRole` throws unless exactly one button has the name. The first button has neither text
  // nor label, which leaves the tooltip as the source; for the second, the label has to win over
  // the tooltip.
  expect(screen.getByRole('button', { name: 'Show layers' })).toBeTruthy();
  expect(screen.getByRole('button', { name: 'Website' })).toBeTruthy();
});

test('a desktop-only control works on the desktop, and says why it does not on a tablet', () => {
  const click = vi.fn();
  const control = () => (
    <DesktopOnly>
      <Button onClick={click}>Install</Button>
    </DesktopOnly>
  );

  // Stubbed before the render, so that the control finds this value from its first draw on.
  vi.stubGlobal('appAPI', { isRemoteClient: false });
  const { unmount } = render(control());
  fireEvent.click(screen.getByRole('button', { name: 'Install' }));
  expect(click).toHaveBeenCalledOnce();
  // Without this, the next render would put a second "Install" button on the page, and the query
  // by role would throw.
  unmount();

  vi.stubGlobal('appAPI', { isRemoteClient: true });
  render(control());
  const button = screen.getByRole<HTMLButtonElement>('button', { name: 'Install' });
  expect(button.disabled).toBe(true);
  // A disabled button swallows clicks, so the touch goes to the element around it. Two touches
  // follow: the first brings the explanation, the second takes it away.
  const touch = () => fireEvent.click(button.parentElement ?? button);
  touch();
  expect(screen.getByText('tablet.desktopOnly')).toBeTruthy();
  touch();
  expect(screen.queryByText('tablet.desktopOnly')).toBeNull();
});

test('checking an entry leaves a dropdown menu open and closes a context menu', () => {
  render(
    <>
      <DropdownMenu>
        <DropdownMenuTrigger>Layers</DropdownMenuTrigger>
        <DropdownMenuContent>
          <DropdownMenuCheckboxItem>Airways</DropdownMenuCheckboxItem>
        </DropdownMenuContent>
      </DropdownMenu>
      <ContextMenu>
        <ContextMenuTrigger>Map</ContextMenuTrigger>
        <ContextMenuContent>
          <ContextMenuCheckboxItem>Terrain</ContextMenuCheckboxItem>
        </ContextMenuContent>
      </ContextMenu>
    </>,
  );
  fireEvent.keyDown(screen.getByText('Layers'), { key: 'Enter' });
  fireEvent.click(screen.getByText('Airways'));
  expect(screen.getByText('Airways')).toBeTruthy();
  // Dismisses the dropdown before the context menu has its turn.
  fireEvent.keyDown(screen.getByText('Airways'), { key: 'Escape' });

  fireEvent.contextMenu(screen.getByText('Map'));
  fireEvent.click(screen.getByText('Terrain'));
  // `queryByText` answers null where `getByText` would throw, which lets the test check that the
  // entry is gone.
  expect(screen.queryByText('Terrain')).toBeNull();
});

test('a press beside a form keeps what was typed, and Escape closes it', async () => {
  const close = vi.fn();
  render(
    <FormDialog isOpen onClose={close}>
      <DialogTitle>Edit</DialogTitle>
    </FormDialog>,
  );
  // The kit listens, and acts, a moment later.
  const moment = () => new Promise((resolve) => setTimeout(resolve));
  // A press that came before the kit listens would go unnoticed, and the test would pass without
  // having tried anything.
  await moment();
  fireEvent.pointerDown(document.body);
  fireEvent.click(document.body);
  // Gives a late call of `close` time to arrive before its absence is checked.
  await moment();
  expect(close).not.toHaveBeenCalled();
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  // Counts over the whole test: one call in all, which Escape made and not the press.
  expect(close).toHaveBeenCalledOnce();
});
