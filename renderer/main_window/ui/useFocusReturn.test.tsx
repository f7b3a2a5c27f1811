// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { ConfirmDialog } from './ConfirmDialog';
import { Dialog, DialogContent, DialogTitle } from './Dialog';
import { whenNoDialogIsOpen } from './openDialogs';

afterEach(cleanup);

/**
 * The button opens the dialog through state and is no trigger that the kit knows of. The field
 * takes the focus as the dialog appears.
 */
function Screen() {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button type="button" onClick={() => setIsOpen(true)}>
        Logbook
      </button>
      <Dialog open={isOpen} onOpenChange={setIsOpen}>
        <DialogContent aria-describedby={undefined}>
          <DialogTitle>Flights</DialogTitle>
          <input autoFocus />
        </DialogContent>
      </Dialog>
    </>
  );
}

test('a dialog without a trigger of its own gives the focus back to where it was', async () => {
  render(<Screen />);
  const opener = screen.getByText('Logbook');
  // A fired click doesn't move the focus as a real one does, so the opener is focused by hand,
  // before the dialog can note where the focus was.
  opener.focus();
  fireEvent.click(opener);
  expect(document.activeElement?.tagName).toBe('INPUT');
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  await waitFor(() => expect(document.activeElement).toBe(opener));
});

test('nothing outside takes the focus of an open dialog, and what asks for something waits', async () => {
  const ask = vi.fn();
  render(<Screen />);
  const opener = screen.getByText('Logbook');
  fireEvent.click(opener);
  const field = document.activeElement;
  // Asked while the dialog is open, so the call has to be held until it closes.
  whenNoDialogIsOpen(ask);
  // The dialog is told after its first moment.
  await new Promise((resolve) => setTimeout(resolve));
  // An attempt from outside: the focus must be back in the field at once, and this must not count
  // as closing.
  opener.focus();
  expect(document.activeElement).toBe(field);
  expect(ask).not.toHaveBeenCalled();
  fireEvent.keyDown(screen.getByRole('dialog'), { key: 'Escape' });
  await vi.waitFor(() => expect(ask).toHaveBeenCalledOnce());
});

/**
 * A dialog that stays open while its controls lose the focus in two ways: "Rename" and the field
 * replace each other, and "Add" disables itself when clicked.
 */
function Names() {
  const [isRenaming, setRenaming] = useState(false);
  const [isAdded, setAdded] = useState(false);
  return (
    <Dialog open>
      <DialogContent aria-describedby={undefined}>
        <DialogTitle>Names</DialogTitle>
        <button type="button">First</button>
        {isRenaming ? (
          <input autoFocus onKeyDown={() => setRenaming(false)} />
        ) : (
          <button type="button" onClick={() => setRenaming(true)}>
            Rename
          </button>
        )}
        <button type="button" disabled={isAdded} onClick={() => setAdded(true)}>
          Add
        </button>
      </DialogContent>
    </Dialog>
  );
}

test('what goes or is used up leaves the focus to its neighbour', async () => {
  render(<Names />);
  const focused = () => document.activeElement?.textContent;
  fireEvent.click(screen.getByText('Rename'));
  // Any key ends the renaming. The focused field leaves the page, and the button that takes its
  // place should get the focus.
  fireEvent.keyDown(screen.getByRole('textbox'), { key: 'Enter' });
  await waitFor(() => expect(focused()).toBe('Rename'));
  screen.getByText('Add').focus();
  fireEvent.click(screen.getByText('Add'));
  // "Add" is the last button of the content, so the focus goes to the dialog's close button. No
  // translations are loaded here, so its text is the bare key.
  await waitFor(() => expect(focused()).toBe('common.close'));
});

test('a row that is scrolled away leaves the focus to no other', async () => {
  render(<Names />);
  screen.getByText('Rename').focus();
  // The wheel comes first, as it is what tells a row that was scrolled away from one that was
  // deleted.
  fireEvent.wheel(screen.getByRole('dialog'));
  screen.getByText('Rename').remove();
  // Nothing is expected to happen, so a few frames must pass first. Checked at once, the test
  // would pass even if the focus moved a moment later.
  for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
  expect(document.activeElement?.tagName).not.toBe('BUTTON');
});

/**
 * Confirming removes the row at once, but `asked` is cleared only 100 ms after the question is
 * told to close. The row that opened the question is therefore gone before the question is.
 */
function Rows() {
  const [rows, setRows] = useState(['First', 'Second']);
  const [asked, setAsked] = useState('');
  return (
    <Dialog open>
      <DialogContent aria-describedby={undefined}>
        <DialogTitle>Rows</DialogTitle>
        {rows.map((row) => (
          <button key={row} type="button" onClick={() => setAsked(row)}>
            {row}
          </button>
        ))}
        <ConfirmDialog
          isOpen={asked !== ''}
          title="Delete"
          hint=""
          // As long as it takes to vanish.
          onClose={() => setTimeout(() => setAsked(''), 100)}
          onConfirm={() => setRows(rows.filter((row) => row !== asked))}
        />
      </DialogContent>
    </Dialog>
  );
}

test('a row that is gone once a question is answered leaves the focus to the next', async () => {
  render(<Rows />);
  screen.getByText('First').focus();
  fireEvent.click(screen.getByText('First'));
  fireEvent.click(screen.getByText('common.delete'));
  // The focus can't return to "First", which no longer exists, and must not stay on the dialog's
  // panel either.
  await waitFor(() => expect(document.activeElement?.textContent).toBe('Second'));
});
