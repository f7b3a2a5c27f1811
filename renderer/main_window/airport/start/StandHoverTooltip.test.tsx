// @vitest-environment happy-dom
import { initI18n } from '@app/locales/i18n';
import { cleanup, render, screen } from '@testing-library/react';
import { MotionGlobalConfig } from 'motion/react';
import { afterEach, beforeAll, expect, test } from 'vitest';
import { StandHoverTooltip } from './StandHoverTooltip';
import { type StandHover, useStandHoverStore } from './useStandHoverStore';

beforeAll(async () => {
  MotionGlobalConfig.skipAnimations = true;
  await initI18n();
});
afterEach(cleanup);

const helipad: StandHover = {
  x: 0,
  y: 0,
  name: 'H1',
  locationType: 'helipad',
  operation: 'none',
  airlines: [],
};

function show(hover: StandHover): void {
  useStandHoverStore.setState({ hover });
  render(<StandHoverTooltip />);
}

test('the card names the size and the first six airlines', () => {
  const airlines = ['dlh', 'baw', 'xyz', 'afr', 'klm', 'sas', 'ual', 'uae', 'qfa'];
  show({ ...helipad, operation: 'airline', widthCode: 'C', airlines });
  expect(screen.getByText('Airline stand, Code C, wingspan to 36 m')).toBeTruthy();
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual([
    'Lufthansa',
    'British Airways',
    'xyz',
    'Air France',
    'KLM',
    'SAS Scandinavian Airlines',
    '+3 more',
  ]);
});

test('a helipad has neither', () => {
  show(helipad);
  expect(screen.getByText('Any operator')).toBeTruthy();
  expect(screen.queryByRole('listitem')).toBeNull();
});
