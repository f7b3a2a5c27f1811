/*
 * Shows both airport codes upright with the swap button between them, and leaves unfolding to the
 * caller.
 */
import { AirportCodeButton } from '@app/ui/AirportCodeButton';
import { IconButton } from '@app/ui/IconButton';
import { PanelLeftOpen } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { SwapButton } from './SwapButton';

/**
 * Vertical writing lets a code of four letters fit the narrow column.
 */
const CODE_CLASS = 'text-lg font-semibold [writing-mode:vertical-rl]';

/** The planner folded to its two airports. */
export function BuilderRail({ onExpand }: { onExpand: () => void }) {
  const { t } = useTranslation();
  // Selects the code alone, which is undefined without an airport, so other changes to that end do
  // not render the rail again.
  const departure = usePlanBuilderStore((state) => state.departure?.icao);
  const arrival = usePlanBuilderStore((state) => state.arrival?.icao);
  return (
    <div className="flex flex-col items-center gap-2 py-2">
      <IconButton label={t('planBuilder.expand')} tooltipSide="right" onClick={onExpand}>
        <PanelLeftOpen />
      </IconButton>
      <AirportCodeButton icao={departure} className={CODE_CLASS} />
      <SwapButton vertical />
      <AirportCodeButton icao={arrival} className={CODE_CLASS} />
    </div>
  );
}
