// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { ArchivePasswordDialog } from './ArchivePasswordDialog';

// The queries below match English texts, so the translations have to be set up before the first
// render.
beforeAll(() => initI18n());
afterEach(cleanup);

test('a wrong password is said so, and typed anew', () => {
  const handlers = { onSubmit: vi.fn(), onCancel: vi.fn() };
  // Builds the same element with another count, so that rerender updates the mounted dialog and
  // what was typed could survive if the dialog didn't drop it.
  const dialog = (attempts: number) => (
    <ArchivePasswordDialog
      prompt={{ path: 'C:\\Downloads\\jet.zip', attempts }}
      maxAttempts={3}
      {...handlers}
    />
  );
  // Looked up anew at each use, so no element from before a rerender is held on to.
  const field = () => screen.getByLabelText<HTMLInputElement>('Password');
  const unlock = () => screen.getByRole<HTMLButtonElement>('button', { name: 'Unlock' });
  const { rerender } = render(dialog(0));
  expect(screen.getByText(/^jet\.zip is protected/)).toBeTruthy();
  expect(unlock().disabled).toBe(true);

  fireEvent.change(field(), { target: { value: 'secret' } });
  fireEvent.click(unlock());
  expect(handlers.onSubmit).toHaveBeenCalledExactlyOnceWith('secret');

  rerender(dialog(1));
  // Nothing but the count has changed, from 0 to 1, and that alone must empty the field. Of 3
  // attempts, 1 is used, so the alert speaks of 2.
  expect(field().value).toBe('');
  expect(screen.getByRole('alert').textContent).toBe('Wrong password. 2 attempts left.');

  fireEvent.keyDown(field(), { key: 'Escape' });
  expect(handlers.onCancel).toHaveBeenCalledOnce();
});
