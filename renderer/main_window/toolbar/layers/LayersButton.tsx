/*
 * Puts the layers popover behind a toolbar button and works out whether that button is lit. Two
 * things light it: something in the map store that hasOverlay looks for, or navigation data to
 * show. The counts are fetched here, once, and handed down to the popover, so both go by the same
 * numbers.
 */
import { useNavDataCounts } from '@app/queries/useSelectedAirportNavData';
import { passingOverlayIds } from '@app/stores/overlaySwitches';
import { type MapState, useMapStore } from '@app/stores/useMapStore';
import { Popover, PopoverContent, PopoverTrigger } from '@app/ui/Popover';
import { Layers } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { ToolbarButton } from '../ToolbarButton';
import { airportFiltersActive } from './airportFiltersActive';
import { LayersPopover } from './LayersPopover';

/**
 * Gives a plain boolean, so the button renders again only when the answer changes, not at each
 * change of the map store.
 */
const hasOverlay = (state: MapState) =>
  airportFiltersActive(state.airportFilters) ||
  passingOverlayIds.some((id) => state[id]) ||
  state.rangeRingsEnabled;

/** Opens the choice of what the map shows; marked while that is more or less than usual. */
export function LayersButton() {
  const { t } = useTranslation();
  const isOverlaid = useMapStore(hasOverlay);
  const navDataCounts = useNavDataCounts();
  // One count above zero is enough: 0, 2 and 0 light the button, even if those layers are switched
  // off.
  const hasNavData = Object.values(navDataCounts).some((count) => count > 0);

  return (
    <Popover>
      <PopoverTrigger asChild>
        <ToolbarButton
          icon={Layers}
          label={t('toolbar.layers')}
          tooltip={t('toolbar.tooltips.layers')}
          isActive={isOverlaid || hasNavData}
          className="aria-expanded:[anchor-name:--open-layers]"
        />
      </PopoverTrigger>
      <PopoverContent align="end" sideOffset={8} className="w-96">
        <LayersPopover navDataCounts={navDataCounts} />
      </PopoverContent>
    </Popover>
  );
}
