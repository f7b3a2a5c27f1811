/*
 * Lists three navigation layers, each with a switch from the map store and a count that the caller
 * hands in. The count does not affect the switch: a layer with nothing near the airport shows 0
 * and can still be toggled.
 */
import { useMapStore } from '@app/stores/useMapStore';
import { useTranslation } from 'react-i18next';
import { LayerCheckRow, PopoverSectionHeading } from './layerRows';

/**
 * Each layer name is used as a key twice, into the visibility and into the counts.
 */
const LAYERS = [
  { layer: 'navaids', labelKey: 'layers.items.navaids' },
  { layer: 'ils', labelKey: 'layers.items.ils' },
  { layer: 'airspaces', labelKey: 'layers.navigation.airspaces' },
] as const;

export interface AroundAirportSectionProps {
  /**
   * Derived from LAYERS, so a new row there makes every caller supply its count.
   */
  navDataCounts: Record<(typeof LAYERS)[number]['layer'], number>;
}

/** The navigation data near the selected airport. */
export function AroundAirportSection({ navDataCounts }: AroundAirportSectionProps) {
  const { t } = useTranslation();
  const visibility = useMapStore((state) => state.navVisibility);
  const toggleLayer = useMapStore((state) => state.toggleNavLayer);
  return (
    <section>
      <PopoverSectionHeading>{t('toolbar.aroundAirport')}</PopoverSectionHeading>
      {LAYERS.map(({ layer, labelKey }) => (
        <LayerCheckRow
          key={layer}
          label={t(labelKey)}
          count={navDataCounts[layer]}
          checked={visibility[layer]}
          onToggle={() => toggleLayer(layer)}
        />
      ))}
    </section>
  );
}
