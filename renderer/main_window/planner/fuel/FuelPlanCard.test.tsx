// @vitest-environment happy-dom
import { queryClient } from '@app/queries/queryClient';
import { TooltipProvider } from '@app/ui/Tooltip';
import { QueryClientProvider } from '@tanstack/react-query';
import { cleanup, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { computeFuelPlan } from '../performance/fuelPlan';
import { builtinPerformance } from '../performance/performanceProfile';
import { computeVerticalProfile } from '../profile/verticalProfile';
import { FuelPlanCard, type FuelPlanCardProps } from './FuelPlanCard';

// Takes each rendered card out of the document again, so that the screen queries of the next test
// don't find it.
afterEach(cleanup);

/**
 * All places lie on the meridian 0, so the latitude alone sets the length of a route: 5 degrees
 * are about 300 NM.
 */
const place = (id: string, latitude: number) => ({
  id,
  latitude,
  longitude: 0,
  via: 'DRCT',
  constraint: null,
});
/**
 * Climbing 400 ft per NM reaches 30,000 ft after 75 NM, the figure that the nav log test expects
 * at the top of climb. The descent at 320 ft per NM takes 93.75 NM, so both fit into a route of 5
 * degrees with a cruise between them.
 */
const gradients = { climbFtPerNm: 400, descentFtPerNm: 320, climbKt: 1, cruiseKt: 1, descentKt: 1 };
const a320 = builtinPerformance('A320')?.profile;
const planTo = (latitude: number) => {
  const route = [place('AAAA', 0), place('BBBB', latitude)];
  // Typed as nullable because the built-in profile may be undefined; without it the card would get
  // no plan, and the tests that open the sheet would fail.
  return a320 ? computeFuelPlan(a320, computeVerticalProfile(route, 30_000, gradients)) : null;
};

/**
 * Defaults describe a complete card with a forecast; each test overrides just the props that it is
 * about.
 */
const card = (props: Partial<FuelPlanCardProps>) => (
  <QueryClientProvider client={queryClient}>
    <TooltipProvider>
      <FuelPlanCard
        label="Fuel"
        plan={planTo(5)}
        aircraft={{ aircraftType: 'A320', name: 'A320', usableFuelLbs: null, fuelType: 'jet' }}
        hasProfile
        isPilotProfile={false}
        contingencyPercent={5}
        alternateIcao={null}
        source="OpenAP"
        profileAltitudeFt={null}
        wind="forecast"
        weights={null}
        loadFuel={null}
        otherSetupAircraft={null}
        vias={['ADEP', 'ADES']}
        navLogTitle=""
        {...props}
      />
    </TooltipProvider>
  </QueryClientProvider>
);

// Goes through the three cases in the order in which the card checks them. The expected texts are
// translation keys, as no translations are loaded here.
test('without an aircraft, its figures or a plan the card says what is missing', () => {
  const { rerender, container } = render(card({ aircraft: null, hasProfile: false, plan: null }));
  expect(screen.getByTitle('planBuilder.fuelPlan.noAircraft').textContent).toBe('—');
  rerender(card({ hasProfile: false, plan: null }));
  expect(screen.getByRole('button').textContent).toBe('planBuilder.fuelPlan.addProfile');
  rerender(card({ plan: null }));
  // With an aircraft and a profile but no plan, the dash stands bare, without the title that asks
  // for an aircraft.
  expect(container.textContent).toBe('Fuel—');
});

test('figures say so while they wait for the forecast winds', () => {
  const awaited = { name: 'planBuilder.fuelPlan.wind.loading' };
  const { rerender } = render(card({ wind: 'loading' }));
  expect(screen.getByRole('status', awaited)).toBeTruthy();
  rerender(card({ wind: 'failed' }));
  expect(screen.queryByRole('status', awaited)).toBeNull();
});

// The card remembers the loaded amount and compares it with the plan, so a longer route is enough
// to bring the offer to load back.
test('the fuel counts as loaded until the plan needs another amount', () => {
  const loadFuel = vi.fn();
  const { rerender } = render(card({ loadFuel }));
  // The trigger's accessible name is the label followed by the weight, hence a pattern for its
  // beginning.
  fireEvent.click(screen.getByRole('button', { name: /^Fuel/ }));
  fireEvent.click(screen.getByText('planBuilder.fuelPlan.loadFuel'));
  expect(loadFuel).toHaveBeenCalledOnce();
  expect(screen.getByText('planBuilder.fuelPlan.loaded')).toBeTruthy();

  rerender(card({ loadFuel, plan: planTo(6) }));
  expect(screen.getByText('planBuilder.fuelPlan.loadFuel')).toBeTruthy();
});

test('the nav log lists every fix, and the tops of climb and descent between them', () => {
  render(card({}));
  fireEvent.click(screen.getByRole('button', { name: /^Fuel/ }));
  fireEvent.click(screen.getByText('planBuilder.fuelPlan.navLog'));
  // The first row is the header.
  const rows = screen.getAllByRole('row').slice(1);
  const texts = rows.map((row) => [...row.children].map((cell) => cell.textContent));
  expect(texts.map(([fix]) => fix)).toEqual(['AAAA', 'TOC', 'TOD', 'BBBB']);
  // The first row has no leg, so its leg cell is empty while its total reads 0.
  expect(texts[0]?.slice(1, 5)).toEqual(['ADEP', '0 units.ft', '', '0 units.nm']);
  // The tops are no waypoints and so have no via. At 30,000 ft the altitude is written as a flight
  // level.
  expect(texts[1]?.slice(1, 4)).toEqual(['', 'FL300', '75 units.nm']);
});
