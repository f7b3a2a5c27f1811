// @vitest-environment happy-dom
import { render } from '@testing-library/react';
import { expect, test } from 'vitest';
import { QrSymbol } from './QrSymbol';

test('a code of the smallest size starts with the dark frame of its first corner mark', () => {
  const { container } = render(<QrSymbol text="HI" />);
  // The smallest QR code has 21 squares a side, and the default margin adds 2 × 0.
  expect(container.querySelector('svg')?.getAttribute('viewBox')).toBe('0 0 21 21');
  const path = container.querySelector('path')?.getAttribute('d');
  expect(path?.startsWith('M0 0h1v1h-1zM1 0h1v1h-1z')).toBe(true);
  // Inside the frame it is light.
  expect(path).toContain('M0 1h1v1h-1z');
  // Square 22 of the row-by-row data: 22 % 21 = 1 across, one row down.
  expect(path).not.toContain('M1 1h1v1h-1z');
});
