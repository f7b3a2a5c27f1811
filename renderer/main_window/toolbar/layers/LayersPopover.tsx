import { AirportFilterSection } from './AirportFilterSection';
import { AroundAirportSection, type AroundAirportSectionProps } from './AroundAirportSection';
import { OverlaySection, type OverlaySectionProps } from './OverlaySection';
import { RangeRingSection } from './RangeRingSection';

export type LayersPopoverProps = AroundAirportSectionProps & OverlaySectionProps;

/** Everything that the map can show. */
export function LayersPopover({ navDataCounts, ...overlays }: LayersPopoverProps) {
  return (
    <div className="flex flex-col gap-3 text-sm">
      <AirportFilterSection />
      <AroundAirportSection navDataCounts={navDataCounts} />
      <OverlaySection {...overlays} />
      <RangeRingSection />
    </div>
  );
}
