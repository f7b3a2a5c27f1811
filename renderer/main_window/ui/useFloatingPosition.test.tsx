// @vitest-environment happy-dom
import { act, fireEvent, render } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { clampFloatingPosition, type FloatingPosition } from './floatingPosition';
import { useFloatingPosition } from './useFloatingPosition';

const CARD = { width: 200, height: 100 };
const save = vi.fn<(position: FloatingPosition) => void>();

function Card({ stored }: { stored: FloatingPosition }) {
  const card = useFloatingPosition(stored, save);
  return (
    // biome-ignore lint/a11y/noStaticElementInteractions: the card under test
    <div
      ref={card.stripRef}
      data-testid="card"
      data-x={card.position?.x}
      onMouseDown={card.handleMouseDown}
      onDoubleClick={card.handleDoubleClick}
    >
      <button type="button">Close</button>
    </div>
  );
}

function resizeWindow(width: number, height: number) {
  Object.assign(window, { innerWidth: width, innerHeight: height });
  fireEvent(window, new Event('resize'));
}

beforeEach(() => {
  save.mockClear();
  // There is no layout in this environment, so the card gets a fixed box. With nothing stored, a
  // drag starts from its corner at 300, 200.
  vi.spyOn(HTMLElement.prototype, 'getBoundingClientRect').mockReturnValue(
    new DOMRect(300, 200, CARD.width, CARD.height),
  );
  resizeWindow(1000, 600);
});

test('a press becomes a drag after 5 px, and its end is saved inside the window', () => {
  const { getByTestId, getByRole } = render(<Card stored={null} />);
  const card = getByTestId('card');
  // The shown place is read before the mouse goes up, because the release clears the live
  // position.
  const drag = (target: Element, x: number, y: number) => {
    fireEvent.mouseDown(target, { clientX: 0, clientY: 0 });
    fireEvent.mouseMove(window, { clientX: x, clientY: y });
    const shownX = card.dataset.x;
    fireEvent.mouseUp(window);
    return shownX;
  };

  // Horizontal and vertical travel are added: 2 + 2 = 4 stays under the threshold of 5. The press
  // on the button goes far enough but never starts a drag.
  drag(card, 2, 2);
  drag(getByRole('button'), 50, 50);
  expect(save).not.toHaveBeenCalled();

  // 3 + 2 = 5 just reaches the threshold, and 300 + 3 = 303.
  expect(drag(card, 3, 2)).toBe('303');
  expect(save).toHaveBeenLastCalledWith({ x: 303, y: 202 });
  // `stored` is still null, so this drag starts from 300, 200 too. 300 + 900 = 1200 is held at
  // 1000 - 200 - 16 = 784, and 200 - 900 at the margin of 16.
  drag(card, 900, -900);
  expect(save).toHaveBeenLastCalledWith({ x: 784, y: 16 });

  fireEvent.doubleClick(card);
  expect(save).toHaveBeenLastCalledWith(null);
});

test('a stored place that no longer fits is saved again', () => {
  render(<Card stored={{ x: 700, y: 400 }} />);
  expect(save).not.toHaveBeenCalled();
  // At 1000 px the card ended at 900 and fitted. At 800 px the furthest left edge is 800 - 200 -
  // 16 = 584.
  act(() => resizeWindow(800, 600));
  expect(save).toHaveBeenLastCalledWith({ x: 584, y: 400 });
});

test('a card keeps clear of the docks, and its top-left corner where the room is too small', () => {
  const limits = { windowWidth: 1000, windowHeight: 600, controlsRight: 40, topDockBottom: 60 };
  // The margin of 16 is added to each dock: 40 + 16 = 56 and 60 + 16 = 76. For the huge card the
  // lower bound wins over the upper one.
  expect(clampFloatingPosition({ x: 0, y: 0 }, CARD, limits)).toEqual({ x: 56, y: 76 });
  const huge = { width: 2000, height: 2000 };
  expect(clampFloatingPosition({ x: 500, y: 500 }, huge, limits)).toEqual({ x: 56, y: 76 });
});
