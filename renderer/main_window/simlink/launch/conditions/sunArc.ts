import type { SunDay } from './sunDay';

/** The sun's way over one day, in a drawing with x to the right and y down. */
export const ARC_WIDTH = 420;
export const ARC_HEIGHT = 160;
const STEPS = 200;

interface Point {
  x: number;
  y: number;
}

const heightAt = (hoursFromNoon: number) =>
  ARC_HEIGHT * (0.5 - 0.26 * Math.cos((2 * Math.PI * hoursFromNoon) / 24));

/** Highest halfway between sunrise and sunset. */
export const sunArcPoint = (hour: number, { sunrise, sunset }: SunDay): Point => ({
  x: ARC_WIDTH * (0.14 + (0.72 * hour) / 24),
  y: heightAt(hour - (sunrise + sunset) / 2),
});

/** The way crosses it at sunrise and sunset. */
export const horizonHeight = ({ sunrise, sunset }: SunDay): number =>
  heightAt((sunset - sunrise) / 2);

/** The points of a line from midnight to the hour. */
export function sunArcLine(day: SunDay, untilHour = 24): string {
  const last = Math.round((untilHour / 24) * STEPS);
  return Array.from({ length: last + 1 }, (_, step) => {
    const { x, y } = sunArcPoint((step * 24) / STEPS, day);
    return `${x.toFixed(1)},${y.toFixed(1)}`;
  }).join(' ');
}
