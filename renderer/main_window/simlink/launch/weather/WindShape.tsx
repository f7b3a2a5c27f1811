/*
 * Draws one wind layer as a line across the chart, with an arrow and its values at the left and an
 * icon at the right. The outer group carries the grip's pointer handlers, so a drag on any of
 * these parts sends a new altitude and a press without one selects the layer. The transparent
 * band, 16 units high, makes the thin line easier to catch.
 */
import type { WindLayer } from '@app/stores/launch/launchWeather';
import { cn } from '@app/ui/cn';
import { Wind } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { altitudeToChartY, CHART } from './altitudeScale';
import type { LayerShapeProps } from './CloudShape';
import { courseText } from './courseText';

export function WindShape({
  layer,
  isSelected,
  grip,
  onUpdate,
  onSelect,
}: LayerShapeProps<WindLayer>) {
  const { t } = useTranslation();
  // The gust is what comes on top of the speed, so 12 and 8 read as G20. The arrow is drawn
  // pointing up and turns clockwise, so 270 points left.
  const { altitude_ft, direction_deg, speed_kts, gust_kts } = layer;
  const y = altitudeToChartY(altitude_ft);
  return (
    <g
      className="cursor-grab text-primary active:cursor-grabbing"
      {...grip((altitudeFt) => onUpdate({ altitude_ft: altitudeFt }), onSelect)}
    >
      <rect
        x={CHART.left}
        y={y - 8}
        width={CHART.right - CHART.left}
        height={16}
        fill="transparent"
      />
      <line
        x1={CHART.left}
        x2={476}
        y1={y}
        y2={y}
        stroke="currentColor"
        strokeWidth={isSelected ? 1.5 : 1}
        strokeDasharray={isSelected ? undefined : '6 3'}
        strokeOpacity={isSelected ? 1 : 0.4}
      />
      <rect
        x={480}
        y={y - 16}
        width={36}
        height={32}
        rx={4}
        className={cn('fill-popover', isSelected ? 'stroke-primary' : 'stroke-border')}
      />
      <Wind x={490} y={y - 8} width={16} height={16} />
      {/* The arrow points to where the wind comes from. */}
      <g transform={`translate(32 ${y}) rotate(${direction_deg})`} stroke="currentColor">
        <circle r={9} className="fill-popover" />
        <path d="M0 5V-5M-3 -2L0 -5L3 -2" fill="none" strokeWidth={1.5} />
      </g>
      <text x={50} y={y - 6} className="fill-foreground">
        {courseText(direction_deg)} @ {speed_kts} {t('units.kts')}
        {gust_kts > 0 && ` G${speed_kts + gust_kts}`}
      </text>
    </g>
  );
}
