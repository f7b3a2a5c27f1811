// @vitest-environment happy-dom
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { CruiseAltitudeEditor } from './CruiseAltitudeEditor';

afterEach(cleanup);

// Each row gives the typed text, how the editing ends, and the calls that onChange gets:
// [[35_000]] is one call with one argument, [] is none. 35,049 loses its comma and is rounded from
// 350.49 to 350 hundreds, while 9050 is 90.5 hundreds and goes up to 9100.
test.each([
  ['Enter takes it, to the nearest hundred', '35,049', { key: 'Enter' }, [[35_000]]],
  ['any mark is one between groups', '35.000', { key: 'Enter' }, [[35_000]]],
  ['also in a low level', '9.500', { key: 'Enter' }, [[9500]]],
  ['leaving takes it', '9050', 'blur', [[9100]]],
  ['three figures are a flight level', '330', { key: 'Enter' }, [[33_000]]],
  ['so are two', '95', { key: 'Enter' }, [[9500]]],
  ['a level is written as one', 'fl 350', { key: 'Enter' }, [[35_000]]],
  ['wide figures are figures', '３５０', { key: 'Enter' }, [[35_000]]],
  ['what stands there already is no new one', '37000', 'blur', []],
  ['nothing is no level', '', { key: 'Enter' }, []],
  ['Escape leaves the old one', '9000', { key: 'Escape' }, []],
] as const)('%s', (_, typed, end, changes) => {
  const onChange = vi.fn();
  render(<CruiseAltitudeEditor label="Cruise" ft={37_000} onChange={onChange} />);
  fireEvent.click(screen.getByRole('button'));
  const field = screen.getByRole('textbox');
  fireEvent.change(field, { target: { value: typed } });
  // fireEvent answers false when the handler has called preventDefault.
  if (end === 'blur') fireEvent.blur(field);
  // Else the key presses the button that comes back, which opens the field again.
  else expect(fireEvent.keyDown(field, end)).toBe(false);
  // The calls are compared as a whole, so a level that is reported twice fails as well.
  expect(onChange.mock.calls).toEqual(changes);
  expect(screen.queryByRole('textbox')).toBeNull();
});

test.each(['S1130', '5m', 'FL9900'])(
  '%s is no level, and stays in the field to be mended',
  (typed) => {
    const onChange = vi.fn();
    render(<CruiseAltitudeEditor label="Cruise" ft={37_000} onChange={onChange} />);
    fireEvent.click(screen.getByRole('button'));
    const field = screen.getByRole<HTMLInputElement>('textbox');
    // Replaces the whole text, as a pilot does whose refused entry has been selected.
    const enter = (value: string) => {
      fireEvent.change(field, { target: { value } });
      fireEvent.keyDown(field, { key: 'Enter' });
    };
    enter(typed);
    // A refused Enter leaves the blur handler in force, so the same text is read and refused a
    // second time, and the field has to survive that too.
    fireEvent.blur(field);
    expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe(typed);
    expect(field.getAttribute('aria-invalid')).toBe('true');
    expect(onChange).not.toHaveBeenCalled();
    // A refusal does not stick: the next readable entry is taken, and it is the only one reported.
    enter('350');
    expect(onChange.mock.calls).toEqual([[35_000]]);
  },
);
