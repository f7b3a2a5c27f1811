/*
 * Draws one cloud layer on the altitude chart as a body between its base and tops, with a tab,
 * texts and two handles. altitudeToChartY turns altitudes into chart heights, where y grows
 * downwards. Dragging goes the other way: the grip reports an altitude, dragCloud makes changes to
 * the layer of it, and onUpdate passes them on. The shape keeps no state of its own.
 */
import type { CloudLayer, CloudType } from '@app/stores/launch/launchWeather';
import { cn } from '@app/ui/cn';
import { formatGrouped } from '@app/units/formatNumber';
import { Cloud } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { altitudeToChartY } from './altitudeScale';
import { coverBandOf } from './cloudCover';
import { type CloudGrip, dragCloud } from './layerDrag';
import type { useLayerDrag } from './useLayerDrag';

/**
 * Set on the whole group; body, tab line, icon and unselected handles take it up as currentColor.
 */
const COLORS: Record<CloudType, string> = {
  cirrus: 'text-cat-sky',
  stratus: 'text-muted-foreground',
  cumulus: 'text-primary',
  cumulonimbus: 'text-destructive',
};

const BODY = { left: 12, right: 480, leastHeight: 6 };
const TAB = { right: 516, height: 32 };
const CORNER = 4;
/** Of the texts' middle: the winds' own stand to the left. */
const TEXT_X = 305;

/** The body, with a tab at its top right that has a place of its own where layers overlap. */
function outline(top: number, height: number): string {
  // With top 100 and height 60 the path runs along the top to x 516, down the tab to 132, back to
  // x 480, down to 160 and left to x 12. Up to a height of 32 the tab is as tall as the body, so
  // that step is left out.
  const bottom = top + height;
  const tabBottom = top + Math.min(TAB.height, height);
  // Never more than half the height, or the two arcs on one side would overlap: a height of 6 gets
  // corners of 3.
  const corner = Math.min(CORNER, height / 2);
  const curve = (x: number, y: number) => `a${corner} ${corner} 0 0 1 ${x * corner} ${y * corner}`;
  return [
    `M${BODY.left + corner} ${top}H${TAB.right - corner}`,
    `${curve(1, 1)}V${tabBottom - corner}${curve(-1, 1)}`,
    tabBottom < bottom ? `H${BODY.right}V${bottom - corner}${curve(-1, 1)}` : '',
    `H${BODY.left + corner}${curve(-1, -1)}V${top + corner}${curve(1, -1)}Z`,
  ].join('');
}

export interface LayerShapeProps<Layer> {
  layer: Layer;
  isSelected: boolean;
  /**
   * Called with a handler for altitudes and one for selecting, it gives the props to spread on the
   * element to be dragged.
   */
  grip: ReturnType<typeof useLayerDrag>;
  onUpdate: (changes: Partial<Layer>) => void;
  onSelect: () => void;
}

export function CloudShape({
  layer,
  isSelected,
  grip,
  onUpdate,
  onSelect,
}: LayerShapeProps<CloudLayer>) {
  const { t } = useTranslation();
  const { type, cover, base_ft, tops_ft } = layer;
  const top = altitudeToChartY(tops_ft);
  const bottom = altitudeToChartY(base_ft);
  // A very thin layer is still drawn 6 high, so there is something to see and grasp. The lower
  // handle follows this drawn height, not the true base.
  const height = Math.max(bottom - top, BODY.leastHeight);
  const middle = top + height / 2;
  // Above 42 there is room for name and thickness, above 24 for the name alone, and below that for
  // neither.
  const hasDepth = height > 42;
  const gripOf = (part: CloudGrip) =>
    grip((altitudeFt) => onUpdate(dragCloud(part, layer, altitudeFt)), onSelect);
  const name = [
    t(`launcher.weatherDialog.coverageCategories.${coverBandOf(cover)}`),
    t(`launcher.weatherDialog.cloudTypes.${type}`),
  ].join(' ');

  // Later elements lie on top in SVG, so the handles come last and get a press before the body
  // does. Texts and icon let presses through to the body beneath. More cover makes the fill
  // denser: 0.5 gives an opacity of 0.325.
  return (
    <g className={COLORS[type]}>
      <path
        d={outline(top, height)}
        fill="currentColor"
        fillOpacity={0.15 + 0.35 * cover}
        className={cn('cursor-grab active:cursor-grabbing', isSelected && 'stroke-primary')}
        stroke="currentColor"
        strokeOpacity={isSelected ? 1 : 0.3}
        strokeWidth={isSelected ? 2 : 0.5}
        {...gripOf('body')}
      />
      <g className="pointer-events-none">
        <line
          x1={BODY.right}
          x2={BODY.right}
          y1={top}
          y2={top + Math.min(TAB.height, height)}
          stroke="currentColor"
          strokeOpacity={0.3}
        />
        <Cloud x={490} y={top + Math.min(TAB.height, height) / 2 - 8} width={16} height={16} />
        {height > 24 && (
          <text
            x={TEXT_X}
            y={middle + (hasDepth ? -2 : 4)}
            textAnchor="middle"
            className="fill-foreground text-xs font-medium"
          >
            {name} @ {formatGrouped(base_ft)}–{formatGrouped(tops_ft)} ft MSL
          </text>
        )}
        {hasDepth && (
          <text x={TEXT_X} y={middle + 13} textAnchor="middle" className="fill-muted-foreground">
            {t('launcher.weatherDialog.thickness', {
              depth: `${formatGrouped(tops_ft - base_ft)} ft`,
            })}
          </text>
        )}
      </g>
      {(['tops', 'base'] as const).map((part) => (
        <rect
          key={part}
          x={218}
          y={(part === 'tops' ? top : top + height) - 4}
          width={40}
          height={8}
          rx={4}
          className={cn(
            'cursor-ns-resize',
            isSelected ? 'fill-primary' : 'fill-current opacity-60',
          )}
          {...gripOf(part)}
        />
      ))}
    </g>
  );
}
