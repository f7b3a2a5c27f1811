/*
 * Draws a compass dial that turns against the map's bearing, with the heading and the ground
 * elevation under the pointer written below. Ticks and letters sit in one rotating group, while
 * the pointer at the top and the symbol in the middle lie outside it and stay still. The bearing
 * comes from the map store and is unwound into a continuous angle for the rotation, so that the
 * CSS transition takes the short way round.
 */
import { useMapStore } from '@app/stores/useMapStore';
import { formatHeading3 } from '@app/units/formatCourse';
import { useUnits } from '@app/units/useUnits';
import { headingDelta } from '@common/geo/angles';
import { metresToFeet } from '@common/geo/lengths';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';

/**
 * One tick every 5°, from 0 to 355.
 */
const TICKS = Array.from({ length: 72 }, (_, index) => index * 5);
/**
 * One label every 30°, clockwise from north; the numbers are tens of degrees, so "3" stands at
 * 030.
 */
const LABELS = ['N', '3', '6', 'E', '12', '15', 'S', '21', '24', 'W', '30', '33'];
/**
 * In units of the SVG's view box, whose origin is the dial's centre. Upward is negative y, so a 6
 * long tick runs from -34 to -28.
 */
const RIM = 34;
const LABEL_RADIUS = 20;

function tickLook(degrees: number) {
  if (degrees % 30 === 0) return { length: 6, strokeWidth: 1.5, opacity: 0.9 };
  // Past the multiples of 30, a tick at 10° is 4 long with opacity 0.5, one at 5° is 2 long with
  // 0.3.
  return { length: degrees % 10 === 0 ? 4 : 2, strokeWidth: 1, opacity: degrees % 10 ? 0.3 : 0.5 };
}

/** The bearing as a turn that goes on past 180°, where the dial would spin back a whole round. */
function useSteadyTurn(bearing: number): number {
  const [turn, setTurn] = useState(bearing);
  // Measured from the accumulated turn: if the bearing goes from 179 to -179, the change is 2 and
  // the turn becomes 181 instead of jumping back by 358.
  const change = headingDelta(turn, bearing);
  // Ends the repeated render that setTurn causes below, and absorbs rounding errors that a strict
  // comparison with 0 would chase.
  if (Math.abs(change) < 0.01) return turn;
  // Setting state while rendering makes React render again at once, before the old angle is
  // painted.
  setTurn(turn + change);
  return turn + change;
}

/** Which way the map is turned, and how high the ground is under the pointer. */
export function CompassRose() {
  const { t } = useTranslation();
  const bearing = useMapStore((state) => state.mapBearing);
  // Serves the rotation alone. It may grow past 360, so the written heading uses the bearing
  // itself.
  const turn = useSteadyTurn(bearing);
  return (
    // biome-ignore lint/a11y/useSemanticElements: a landmark of its own would say too much
    <div
      role="group"
      aria-label={t('navigation.compass')}
      data-map-dock="corner"
      className="pointer-events-none absolute translate-x-(--map-corner-x) translate-y-(--map-corner-y) bottom-[calc(var(--map-replay-bottom,1rem)+1.75rem+var(--map-compass-lift,0px))] left-(--map-profile-left,4.5rem) z-10 flex flex-col items-center gap-1 rounded-md border bg-popover/90 p-1.5 shadow-md"
    >
      <svg aria-hidden width="72" height="72" viewBox="-36 -36 72 72" className="text-foreground">
        <circle r="35.5" fill="none" stroke="currentColor" opacity="0.15" />
        <circle r={RIM} className="fill-background stroke-border" />
        <g
          className="transition-transform duration-150 ease-out"
          style={{ transform: `rotate(${-turn}deg)` }}
        >
          {TICKS.map((degrees) => {
            // The length sets the line's inner end; the rest are SVG attributes, passed on as they
            // are.
            const { length, ...look } = tickLook(degrees);
            return (
              <line
                key={degrees}
                y1={-RIM}
                y2={length - RIM}
                transform={`rotate(${degrees})`}
                className={degrees === 0 ? 'stroke-cat-red' : 'stroke-current'}
                {...look}
              />
            );
          })}
          {LABELS.map((label, index) => (
            <text
              key={label}
              transform={`rotate(${index * 30}) translate(0 ${-LABEL_RADIUS})`}
              textAnchor="middle"
              dominantBaseline="central"
              fontSize={index % 3 ? 7 : 9}
              fontWeight={index % 3 ? 400 : 700}
              className={index === 0 ? 'fill-cat-red' : 'fill-current'}
            >
              {label}
            </text>
          ))}
        </g>
        <g className="fill-primary stroke-primary" strokeLinecap="round">
          <path d="M0 -29 -3.5 -35.5H3.5Z" stroke="none" />
          <path d="M0 -8V8M-8 -1H8M-3.5 6.5H3.5" strokeWidth="1.75" />
        </g>
      </svg>
      <div className="text-center text-xs leading-tight tabular-nums">
        <div className="font-semibold">{formatHeading3(bearing)}°</div>
        <CursorElevation />
      </div>
    </div>
  );
}

/**
 * Has its own subscription, so a change of elevation renders this line and not the whole dial.
 * Unsupported elevation hides it; a missing value shows a dash and keeps its place.
 */
function CursorElevation() {
  const { supported, valueM } = useMapStore((state) => state.cursorElevation);
  const { altitude } = useUnits();
  if (!supported) return null;
  return (
    <div className="w-[72px] text-muted-foreground">
      {valueM === null ? '—' : altitude(metresToFeet(valueM))}
    </div>
  );
}
