/*
 * Draws cloud and wind layers over a vertical altitude scale and turns what the pilot does with
 * them into callbacks. It keeps no layer data of its own: a change goes out as an index with the
 * changed fields, and the picture follows once new props come back. Each layer's shape sits in a
 * LayerHandle, so a move by key and a drag by pointer end in the same update callback. Later
 * elements cover earlier ones in SVG, so winds lie over clouds, and both over the airport's line.
 */
import type { CloudLayer, WindLayer } from '@app/stores/launch/launchWeather';
import { formatGrouped } from '@app/units/formatNumber';
import { useTranslation } from 'react-i18next';
import { altitudeToChartY, CHART } from './altitudeScale';
import { CloudShape } from './CloudShape';
import { LayerHandle } from './LayerHandle';
import { dragCloud } from './layerDrag';
import type { LayerSelection } from './layerSelection';
import { useLayerDrag } from './useLayerDrag';
import { WindShape } from './WindShape';

/**
 * Placed by altitudeToChartY like the layers, so a layer at 10,000 ft lies exactly on that line,
 * at y 427.2.
 */
const GRID_FT = [0, 10_000, 20_000, 30_000, 40_000, 50_000];
/**
 * Fills what is left under the ground line: 532 + 28 is 560, the height of the view box.
 */
const GROUND_DEPTH = 28;

interface WeatherAltitudeChartProps {
  clouds: readonly CloudLayer[];
  wind: readonly WindLayer[];
  /**
   * At zero or below, no airport line is drawn and the label for 0 ft stays.
   */
  airportElevationFt: number;
  /**
   * Clouds and winds are counted apart, so an index means nothing without its kind; null is no
   * selection.
   */
  selection: LayerSelection;
  onSelect: (selection: LayerSelection) => void;
  /**
   * Holds only the changed fields, such as base_ft alone, so the receiver has to merge them into
   * the layer.
   */
  onUpdateCloud: (index: number, changes: Partial<CloudLayer>) => void;
  onUpdateWind: (index: number, changes: Partial<WindLayer>) => void;
  onRemoveCloud: (index: number) => void;
  onRemoveWind: (index: number) => void;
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
  onRemoveCloud,
  onRemoveWind,
}: WeatherAltitudeChartProps) {
  const { t } = useTranslation();
  // One hook call serves all the shapes, so they share a single press: a new one replaces the one
  // before.
  const grip = useLayerDrag();
  const isSelected = (kind: 'cloud' | 'wind', index: number) =>
    selection?.kind === kind && selection.index === index;
  const { left, right, top, ground, width, height } = CHART;
  return (
    // biome-ignore lint/a11y: a press beside the layers chooses none; the keyboard has no need for it.
    <svg
      viewBox={`0 0 ${width} ${height}`}
      className="size-full touch-none overflow-visible select-none text-2xs"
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
        // Above sea level the airport's label takes the place of the one for 0 ft. Both stand in
        // the same column, and at 500 ft they would be only 5.24 units apart.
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
      {clouds.map((layer, index) => {
        // The handle stands for the middle of the cloud, rounded just as dragCloud rounds it, so a
        // key moves the layer by its full step. From 3,000–8,500 ft the middle is 5,750; ArrowUp
        // asks for 6,250, and the layer comes to 3,500–9,000.
        const { base_ft, tops_ft } = layer;
        const select = () => onSelect({ kind: 'cloud', index });
        const update = (changes: Partial<CloudLayer>) => onUpdateCloud(index, changes);
        return (
          <LayerHandle
            // biome-ignore lint/suspicious/noArrayIndexKey: layers keep their order while one is dragged.
            key={index}
            label={`${t('launcher.weatherDialog.addCloud')} ${index + 1}`}
            altitudeFt={Math.round((base_ft + tops_ft) / 2)}
            text={`${formatGrouped(base_ft)}–${formatGrouped(tops_ft)} ft MSL`}
            onMove={(altitudeFt) => update(dragCloud('body', layer, altitudeFt))}
            onRemove={() => onRemoveCloud(index)}
            onSelect={select}
          >
            <CloudShape
              layer={layer}
              isSelected={isSelected('cloud', index)}
              grip={grip}
              onUpdate={update}
              onSelect={select}
            />
          </LayerHandle>
        );
      })}
      {wind.map((layer, index) => {
        // A wind has one altitude and no depth to keep, so the handle's clamped value goes out as
        // it is, without dragCloud.
        const select = () => onSelect({ kind: 'wind', index });
        return (
          <LayerHandle
            // biome-ignore lint/suspicious/noArrayIndexKey: layers keep their order while one is dragged.
            key={index}
            label={`${t('launcher.weatherDialog.addWind')} ${index + 1}`}
            altitudeFt={layer.altitude_ft}
            text={`${formatGrouped(layer.altitude_ft)} ft MSL`}
            onMove={(altitude_ft) => onUpdateWind(index, { altitude_ft })}
            onRemove={() => onRemoveWind(index)}
            onSelect={select}
          >
            <WindShape
              layer={layer}
              isSelected={isSelected('wind', index)}
              grip={grip}
              onUpdate={(changes) => onUpdateWind(index, changes)}
              onSelect={select}
            />
          </LayerHandle>
        );
      })}
    </svg>
  );
}

/**
 * Shades the band from sea level up to the airport and marks its top. The elevation must be above
 * zero, since a negative one would put y below the ground line and give the rectangle a negative
 * height.
 */
function AirportLine({ elevationFt }: { elevationFt: number }) {
  const { t } = useTranslation();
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
        {formatGrouped(elevationFt)} ft — {t('airportInfo.charts.groups.airport')}
      </text>
    </g>
  );
}
