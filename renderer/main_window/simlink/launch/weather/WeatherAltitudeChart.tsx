import type { CloudLayer, WindLayer } from '@app/stores/launch/launchWeather';
import { formatGrouped } from '@app/units/formatNumber';
import { altitudeToChartY, CHART } from './altitudeScale';
import { CloudShape } from './CloudShape';
import type { LayerSelection } from './layerSelection';
import { useLayerDrag } from './useLayerDrag';
import { WindShape } from './WindShape';

const GRID_FT = [0, 10_000, 20_000, 30_000, 40_000, 50_000];
const GROUND_DEPTH = 28;

interface WeatherAltitudeChartProps {
  clouds: readonly CloudLayer[];
  wind: readonly WindLayer[];
  airportElevationFt: number;
  selection: LayerSelection;
  onSelect: (selection: LayerSelection) => void;
  onUpdateCloud: (index: number, changes: Partial<CloudLayer>) => void;
  onUpdateWind: (index: number, changes: Partial<WindLayer>) => void;
}

/** The layers from the ground up, where they are chosen and moved. */
export function WeatherAltitudeChart({
  clouds,
  wind,
  airportElevationFt,
  selection,
  onSelect,
  onUpdateCloud,
  onUpdateWind,
}: WeatherAltitudeChartProps) {
  const grip = useLayerDrag();
  const isSelected = (kind: 'cloud' | 'wind', index: number) =>
    selection?.kind === kind && selection.index === index;
  const { left, right, top, ground, width, height } = CHART;
  return (
    // biome-ignore lint/a11y: the editors beside the chart do the same for the keyboard.
    <svg
      viewBox={`0 0 ${width} ${height}`}
      className="size-full touch-none select-none text-2xs"
      onClick={() => onSelect(null)}
    >
      <defs>
        <pattern id="ground-hatch" width={8} height={8} patternUnits="userSpaceOnUse">
          <path d="M0 8L8 0" className="stroke-muted-foreground/50" />
        </pattern>
      </defs>
      <rect
        x={left}
        y={top}
        width={right - left}
        height={ground - top}
        rx={6}
        className="fill-card stroke-border"
      />
      {GRID_FT.map((ft) => {
        const y = altitudeToChartY(ft);
        return (
          <g key={ft}>
            <line x1={left} x2={right} y1={y} y2={y} className="stroke-border" />
            {!(ft === 0 && airportElevationFt > 0) && (
              <text x={526} y={y + 4} className="fill-muted-foreground">
                {formatGrouped(ft)} ft MSL
              </text>
            )}
          </g>
        );
      })}
      <rect
        x={left}
        y={ground}
        width={right - left}
        height={GROUND_DEPTH}
        fill="url(#ground-hatch)"
      />
      {airportElevationFt > 0 && <AirportLine elevationFt={airportElevationFt} />}
      {clouds.map((layer, index) => (
        <CloudShape
          // biome-ignore lint/suspicious/noArrayIndexKey: layers keep their order while one is dragged.
          key={index}
          layer={layer}
          isSelected={isSelected('cloud', index)}
          grip={grip}
          onUpdate={(changes) => onUpdateCloud(index, changes)}
          onSelect={() => onSelect({ kind: 'cloud', index })}
        />
      ))}
      {wind.map((layer, index) => (
        <WindShape
          // biome-ignore lint/suspicious/noArrayIndexKey: layers keep their order while one is dragged.
          key={index}
          layer={layer}
          isSelected={isSelected('wind', index)}
          grip={grip}
          onUpdate={(changes) => onUpdateWind(index, changes)}
          onSelect={() => onSelect({ kind: 'wind', index })}
        />
      ))}
    </svg>
  );
}

function AirportLine({ elevationFt }: { elevationFt: number }) {
  const { left, right, ground } = CHART;
  const y = altitudeToChartY(elevationFt);
  return (
    <g>
      <rect
        x={left}
        y={y}
        width={right - left}
        height={ground - y}
        className="fill-muted-foreground/15"
      />
      <line
        x1={left}
        x2={right}
        y1={y}
        y2={y}
        strokeDasharray="4 3"
        className="stroke-muted-foreground"
      />
      <text x={526} y={y + 4} className="fill-foreground">
        {formatGrouped(elevationFt)} ft — Airport
      </text>
    </g>
  );
}
