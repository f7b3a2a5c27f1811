/*
 * Stacks the four sections of the popover; the counts are the only thing passed through, as the
 * other three sections take no props and read the stores themselves.
 */
import { AirportFilterSection } from './AirportFilterSection';
import { AroundAirportSection, type AroundAirportSectionProps } from './AroundAirportSection';
import { OverlaySection } from './OverlaySection';
import { RangeRingSection } from './RangeRingSection';

/** Everything that the map can show. */
export function LayersPopover({ navDataCounts }: AroundAirportSectionProps) {
  return (
    <div className="flex flex-col gap-3 text-sm">
      <AirportFilterSection />
      <AroundAirportSection navDataCounts={navDataCounts} />
      <OverlaySection />
      <RangeRingSection />
    </div>
  );
}
