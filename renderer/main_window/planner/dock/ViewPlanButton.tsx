import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { IconButton } from '@app/ui/IconButton';
import { Map as MapIcon } from 'lucide-react';
import { useTranslation } from 'react-i18next';

interface ViewPlanButtonProps {
  /** Puts the plan on the map first. */
  onDraw?: () => void;
}

/** Moves the map to where the whole plan can be seen. */
export function ViewPlanButton({ onDraw }: ViewPlanButtonProps) {
  const { t } = useTranslation();
  const hasPlan = useFlightPlanStore((state) => state.fmsData !== null);
  const requestMapCommand = useAppStore((state) => state.requestMapCommand);
  return (
    <IconButton
      size="icon-xs"
      label={t('planBuilder.showOnMap')}
      disabled={!onDraw && !hasPlan}
      onClick={() => {
        onDraw?.();
        requestMapCommand({ kind: 'viewPlan' });
      }}
    >
      <MapIcon />
    </IconButton>
  );
}
