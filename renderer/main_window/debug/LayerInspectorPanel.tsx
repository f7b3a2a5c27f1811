/*
 * Lists the app's map layers by category, each with its draw order, state, feature count and a
 * button to show or hide it. The rows are drawn from stats.inspectorData, while the buttons change
 * the map itself, so a row shows the effect of a click only when new stats arrive. The routing
 * network is the exception: its checkbox reads and writes the map store.
 */
import { useMap } from '@app/map/MapContext';
import { useMapStore } from '@app/stores/useMapStore';
import { Checkbox } from '@app/ui/Checkbox';
import { Collapsible, CollapsibleContent, CollapsibleSectionTrigger } from '@app/ui/Collapsible';
import { cn } from '@app/ui/cn';
import { ChevronDown } from 'lucide-react';
import type { Map as MapLibreMap } from 'maplibre-gl';
import { useState } from 'react';
import type { DebugStats } from './debugStats';
import type { LayerInspectorGroup, LayerRenderer, LayerStatus } from './layerInspector';
import { StatSection, type StatTone, TONE_CLASSES } from './StatRow';

/**
 * Only an empty or a missing source counts as an error. The states in which a layer rightly draws
 * nothing share the tone 'off'.
 */
const STATUS_TONES: Record<LayerStatus, StatTone> = {
  drawn: 'ok',
  hidden: 'off',
  'out-of-range': 'off',
  loading: 'off',
  empty: 'error',
  'no-source': 'error',
};

/**
 * Short tags beside the feature count. 'drawn' and 'hidden' have none, as the dot and the ON or
 * OFF button tell them already.
 */
const STATUS_TAGS: Partial<Record<LayerStatus, string>> = {
  'out-of-range': 'oor',
  loading: '...',
  'no-source': '!src',
  empty: '0',
};

/**
 * One entry for each tone, not for each status. The tone 'off' is labelled "warn" here, in keeping
 * with the warning colour TONE_CLASSES gives it.
 */
const LEGEND = [
  { tone: 'ok', label: 'drawn', tooltip: 'Layer is rendering normally' },
  { tone: 'off', label: 'warn', tooltip: 'Hidden, out of zoom range, or loading' },
  { tone: 'error', label: 'error', tooltip: 'Empty source or missing source' },
] as const;

interface LayerInspectorPanelProps {
  stats: DebugStats;
}

export function LayerInspectorPanel({ stats }: LayerInspectorPanelProps) {
  // Selecting just this flag keeps the panel from rendering again at other changes of the store.
  const showsNetwork = useMapStore((state) => state.layerVisibility.routingNetwork);
  const toggleLayer = useMapStore((state) => state.toggleLayer);
  return (
    <div className="flex flex-col gap-2">
      <StatSection title="Technical">
        {/* biome-ignore lint/a11y/noLabelWithoutControl: the checkbox inside is the control */}
        <label
          className="flex h-6 items-center gap-2"
          title="Raw ground routing network: taxi nodes/edges (1201/1202) and service roads (1206)"
        >
          <Checkbox checked={showsNetwork} onCheckedChange={() => toggleLayer('routingNetwork')} />
          Routing network
        </label>
      </StatSection>
      {stats.inspectorData.length === 0 && (
        <p className="text-muted-foreground">No app layers on map</p>
      )}
      {stats.inspectorData.map((group) => (
        <CategorySection key={group.category} group={group} />
      ))}
    </div>
  );
}

/**
 * Starts open, with the drawn and total counts in its heading, so "3/5" means that three of five
 * are drawn.
 */
function CategorySection({ group }: { group: LayerInspectorGroup }) {
  return (
    <Collapsible defaultOpen>
      <CollapsibleSectionTrigger indicator={`${group.drawnCount}/${group.totalCount}`}>
        {group.category}
      </CollapsibleSectionTrigger>
      <CollapsibleContent>
        <p className="flex gap-3 text-muted-foreground">
          {LEGEND.map(({ tone, label, tooltip }) => (
            <span key={label} className="flex items-center gap-1" title={tooltip}>
              <Dot tone={tone} />
              {label}
            </span>
          ))}
        </p>
        {group.renderers.map((renderer) => (
          <RendererRow key={renderer.primaryLayerId} renderer={renderer} />
        ))}
      </CollapsibleContent>
    </Collapsible>
  );
}

function RendererRow({ renderer }: { renderer: LayerRenderer }) {
  const map = useMap();
  const { name, primaryLayerId, status, featureCount, approximate, sublayers } = renderer;
  // Each row keeps its own open state. It outlives new stats as long as the row's key,
  // primaryLayerId, stays the same.
  const [isOpen, setIsOpen] = useState(false);
  // The row's button acts on the main layer and all its sublayers together, while a sublayer's
  // button passes just its own id.
  const layerIds = [primaryLayerId, ...sublayers.map(({ layerId }) => layerId)];
  // Decides only the button's text and tooltip. Which way a click goes is settled in toggleLayers,
  // from the map's state at that moment.
  const isHidden = status === 'hidden';
  // The "~" marks a feature count as approximate, and is left out at 0.
  return (
    <>
      <div className="flex h-6 items-center gap-2">
        <DrawOrder value={renderer.drawOrder} />
        <Dot tone={STATUS_TONES[status]} isLoading={status === 'loading'} />
        <span className="mr-auto truncate">{name}</span>
        <span className="text-muted-foreground">
          {approximate && featureCount > 0 && '~'}
          {featureCount}
        </span>
        {STATUS_TAGS[status] && (
          <span className={cn('identifier', TONE_CLASSES[STATUS_TONES[status]])}>
            {STATUS_TAGS[status]}
          </span>
        )}
        {sublayers.length > 0 && (
          <button
            type="button"
            className="flex items-center text-muted-foreground hover:text-foreground"
            title={isOpen ? 'Collapse sublayers' : `Show ${sublayers.length} sublayers`}
            aria-expanded={isOpen}
            onClick={() => setIsOpen(!isOpen)}
          >
            {sublayers.length}
            <ChevronDown className={cn('size-3 transition-transform', isOpen && 'rotate-180')} />
          </button>
        )}
        <VisibilityButton
          isOn={!isHidden}
          tooltip={isHidden ? 'Show this layer' : 'Hide this layer'}
          onToggle={() => toggleLayers(map, layerIds)}
        />
      </div>
      {isOpen &&
        sublayers.map(({ layerId, drawOrder, status: ownStatus }) => (
          <div key={layerId} className="flex h-6 items-center gap-2 pl-4">
            <DrawOrder value={drawOrder} />
            <Dot tone={STATUS_TONES[ownStatus]} isLoading={ownStatus === 'loading'} />
            <span className="mr-auto truncate text-muted-foreground">{layerId}</span>
            <VisibilityButton
              isOn={ownStatus !== 'hidden'}
              tooltip={ownStatus === 'hidden' ? 'Show' : 'Hide'}
              onToggle={() => toggleLayers(map, [layerId])}
            />
          </div>
        ))}
    </>
  );
}

/** Hides all when any of them shows, else shows all. */
function toggleLayers(map: MapLibreMap, layerIds: string[]): void {
  // Ids the map doesn't have drop out here, since an undefined layer becomes an empty array that
  // flatMap removes. If none is left, nothing happens.
  const layers = layerIds.flatMap((id) => map.getLayer(id) ?? []);
  // Anything but 'none' counts as shown, an unset visibility included. With one of three layers
  // visible, the first click hides all three and the next shows all three, so a mixed state isn't
  // restored.
  const isAnyShown = layers.some(({ visibility }) => visibility !== 'none');
  for (const { id } of layers) {
    // The same value goes to each layer, so they agree after one click.
    map.setLayoutProperty(id, 'visibility', isAnyShown ? 'none' : 'visible');
  }
}

/**
 * The fixed width and right alignment keep the names beside it in one column, whether the number
 * has one digit or two.
 */
function DrawOrder({ value }: { value: number }) {
  return (
    <span
      className="w-5 shrink-0 text-right text-2xs text-muted-foreground"
      title={`Draw order ${value} — lower = behind, higher = on top`}
    >
      {value}
    </span>
  );
}

/**
 * bg-current fills the dot with the text colour, so the text classes of TONE_CLASSES serve for
 * dots too.
 */
function Dot({ tone, isLoading = false }: { tone: StatTone; isLoading?: boolean }) {
  return (
    <span
      className={cn(
        'size-1.5 shrink-0 rounded-full bg-current',
        TONE_CLASSES[tone],
        isLoading && 'animate-pulse',
      )}
    />
  );
}

interface VisibilityButtonProps {
  isOn: boolean;
  tooltip: string;
  onToggle: () => void;
}

/**
 * Keeps no state of its own: it shows isOn as given and leaves the change to onToggle.
 */
function VisibilityButton({ isOn, tooltip, onToggle }: VisibilityButtonProps) {
  return (
    <button
      type="button"
      title={tooltip}
      className={cn(
        'w-8 shrink-0 rounded-sm border text-2xs hover:bg-accent',
        !isOn && 'text-muted-foreground',
      )}
      onClick={onToggle}
    >
      {isOn ? 'ON' : 'OFF'}
    </button>
  );
}
