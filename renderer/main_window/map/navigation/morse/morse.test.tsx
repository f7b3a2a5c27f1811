// @vitest-environment happy-dom
import { TooltipProvider } from '@app/ui/Tooltip';
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MorseIdent } from './MorseIdent';
import { morseDotsDashes, morsePatternText, morseSymbols } from './morseCode';
import { morseSchedule, morseToneHz } from './morseSchedule';

test('an ident is sent by its letters and digits alone', () => {
  expect(morseSymbols('i-fr1').map(({ char }) => char)).toEqual(['I', 'F', 'R', '1']);
  expect(morseDotsDashes(morseSymbols('AB'))).toBe('.- -...');
  expect(morsePatternText(morseSymbols('AB'))).toBe('· –   – · · ·');
});

test('dashes last three dots, as do the gaps between letters', () => {
  const { tones, totalMs } = morseSchedule(morseSymbols('ATI'), 1);
  expect(tones.map(({ startMs, durationMs }) => [startMs, durationMs])).toEqual([
    [0, 1],
    [2, 3],
    [8, 3],
    [14, 1],
    [16, 1],
  ]);
  expect(totalMs).toBe(17);
  // E, gap and T take 1 + 3 + 3 = 7 units of 60000 / 350 ms, which is 1200 ms.
  expect(morseSchedule(morseSymbols('ET')).totalMs).toBeCloseTo(1200);
  expect(['NDB', 'ndb-dme', 'ILS'].map(morseToneHz)).toEqual([400, 400, 1020]);
});

/**
 * One mock for all oscillators, so its calls add up over playbacks until it is cleared.
 */
const stopSound = vi.fn();
/**
 * Has what playMorse touches and no more. connect returns its argument because playMorse chains
 * the calls, and the clock stands at 0, so the end comes from the fake timers alone.
 */
class SilentContext {
  currentTime = 0;
  state = 'running';
  destination = {};
  createOscillator = () => ({
    ...{ type: '', frequency: { value: 0 }, start: vi.fn(), stop: stopSound },
    ...{ connect: (node: object) => node, disconnect: vi.fn() },
  });
  createGain = () => ({
    gain: { value: 1, setValueAtTime: vi.fn(), linearRampToValueAtTime: vi.fn() },
    ...{ connect: (node: object) => node, disconnect: vi.fn() },
  });
}

const show = (ident: string) => (
  <TooltipProvider>
    <MorseIdent ident={ident} kind="VOR" />
  </TooltipProvider>
);
const button = () => screen.getByRole('button');
const isPlaying = () => button().getAttribute('aria-pressed') === 'true';

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('AudioContext', SilentContext);
});
afterEach(() => {
  cleanup();
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

test('an ident plays to its end, until it is stopped, or until another takes its place', () => {
  const { rerender } = render(show('ET'));
  fireEvent.click(button());
  expect(isPlaying()).toBe(true);
  // ET takes 1200 ms and the tail 50: at 1249 ms it still plays, at 1251 it is over.
  act(() => vi.advanceTimersByTime(1249));
  expect(isPlaying()).toBe(true);
  act(() => vi.advanceTimersByTime(2));
  expect(isPlaying()).toBe(false);

  // Forgets the playback that ran to its end, so that the count below covers just the two that are
  // cut short, with two calls each.
  stopSound.mockClear();
  fireEvent.click(button());
  fireEvent.click(button());
  expect(isPlaying()).toBe(false);
  fireEvent.click(button());
  rerender(show('FFM'));
  expect(isPlaying()).toBe(false);
  // Each sound is told once when to end, and again when it is cut short.
  expect(stopSound).toHaveBeenCalledTimes(4);

  rerender(show('--'));
  expect(screen.queryByRole('button')).toBeNull();
});
