/*
 * Feeds reports one after another through withProgress, beginning at LOADING_START, and checks the
 * percentage and the flags that come out. Small builders make the reports, so that each case names
 * only what matters to it.
 */
import type { LoadingProgress } from '@common/app/loading';
import { expect, test } from 'vitest';
import { LOADING_START, LOADING_STEPS, withProgress } from './loadingState';

const report = (
  step: LoadingProgress['step'],
  status: LoadingProgress['status'],
  more: Partial<LoadingProgress> = {},
): LoadingProgress => ({ step, status, messageKey: 'loading.messages.checking', ...more });

const follow = (...reports: LoadingProgress[]) => reports.reduce(withProgress, LOADING_START);

// Airports weigh 0.6 and each other step 0.1. A step that has begun counts for at least 0.08, so
// navaids give 0.8; 50 of 10 is held at 0.98, so airports give 58.8. When the total grows from 100
// to 1000 the airports alone would fall to 4.8, but the percentage stays at 30. All steps complete
// add up to 100, held at 99 until the final report.
test.each([
  ['a step that has begun', [report('navaids', 'loading')], 0.8],
  ['half of the airports', [report('airports', 'loading', halfway(100))], 30],
  ['more than was estimated', [report('airports', 'loading', halfway(10))], 58.8],
  ['a smaller estimate later', [...[100, 1000].map(airportsOf)], 30],
  ['every step complete', LOADING_STEPS.map((step) => report(step, 'complete')), 99],
  ['the end of the load', [report('complete', 'complete')], 100],
])('%s', (_case, reports, percent) => {
  expect(follow(...reports).percent).toBe(percent);
});

/**
 * The current value is fixed at 50, so that the total alone sets the fraction.
 */
function halfway(total: number) {
  return { detail: { current: 50, total } };
}

function airportsOf(total: number) {
  return report('airports', 'loading', halfway(total));
}

test('checking the cache counts as no reading of files', () => {
  const checked = report('airports', 'complete', { phase: 'verifying', count: 37_330 });
  expect(follow(checked)).toMatchObject({
    isUpToDate: true,
    hasReadFiles: false,
    steps: { airports: { status: 'complete', count: 37_330 } },
  });
  // The second report sets hasReadFiles by its phase, and must not take back what the check of the
  // airports found.
  expect(follow(checked, report('airways', 'loading', { phase: 'loading' }))).toMatchObject({
    isUpToDate: true,
    hasReadFiles: true,
  });
});
