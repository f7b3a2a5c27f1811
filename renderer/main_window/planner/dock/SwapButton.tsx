import { IconButton } from '@app/ui/IconButton';
import { ArrowLeftRight, ArrowUpDown } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

interface SwapButtonProps {
  /** The airports stand one above the other. */
  vertical?: boolean;
}

/** Plans the way back. */
export function SwapButton({ vertical = false }: SwapButtonProps) {
  const { t } = useTranslation();
  const hasEnd = usePlanBuilderStore((state) => state.departure !== null || state.arrival !== null);
  const swapEndpoints = usePlanBuilderStore((state) => state.swapEndpoints);
  return (
    <IconButton
      size="icon-xs"
      label={t('planBuilder.swap')}
      tooltipSide={vertical ? 'right' : 'top'}
      disabled={!hasEnd}
      onClick={({ detail }) => {
        // Twice would be no swap, and a lost route.
        if (detail <= 1) swapEndpoints();
      }}
    >
      {vertical ? <ArrowUpDown /> : <ArrowLeftRight />}
    </IconButton>
  );
}
