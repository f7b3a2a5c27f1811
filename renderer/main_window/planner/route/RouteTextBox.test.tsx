// @vitest-environment happy-dom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test } from 'vitest';
import { EMPTY_PLAN_BUILDER } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { RouteTextBox } from './RouteTextBox';

afterEach(cleanup);

const builder = () => usePlanBuilderStore.getState();
const end = { icao: 'EDDB', name: 'Berlin', latitude: 52.4, longitude: 13.5 };
/**
 * Its content plays no part here; isAutoRouted asks only whether there is a search at all.
 */
const search = { runways: [], levelFt: null, levelOf: '', joinIds: [], isRepeated: false };
/**
 * Both texts are equal and not empty, and a search is present, so isAutoRouted holds for this
 * state.
 */
const found = { routeText: 'OUT UL9 IN', autoRoutedText: 'OUT UL9 IN', decidedFor: { search } };

test('typed letters replace a route that was found meanwhile, and never one that the pilot writes', () => {
  usePlanBuilderStore.setState(EMPTY_PLAN_BUILDER);
  render(<RouteTextBox markVisit={() => undefined} />);
  const box = screen.getByRole<HTMLTextAreaElement>('textbox');
  // The part of the text that the next letter would replace.
  const selected = () => box.value.slice(box.selectionStart, box.selectionEnd);
  // Without the focus the box would leave a found route unselected.
  act(() => box.focus());
  act(() => builder().decide(found));
  expect(selected()).toBe('OUT UL9 IN');
  // The wind asks for another runway.
  act(() => builder().decide({ ...found, routeText: 'MID IN', autoRoutedText: 'MID IN' }));
  expect(selected()).toBe('MID IN');

  // From here on the text comes from the pilot. A change made in the box must leave the caret
  // without a selection, or the next letter would wipe out the word being written.
  act(() => builder().setRouteText(''));
  fireEvent.change(box, { target: { value: 'OUT UL9 IN' } });
  expect(selected()).toBe('');
  // The first flight brings no route and the second brings one of its own. No search has found
  // that text, so it arrives unselected even though the box still has the focus.
  act(() => builder().planFlight({ departure: end, arrival: end }));
  act(() => builder().planFlight({ departure: end, arrival: end, routeText: 'IN OUT' }));
  expect(selected()).toBe('');
});
