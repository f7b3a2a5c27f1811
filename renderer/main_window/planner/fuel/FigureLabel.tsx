import { Spinner } from '@app/ui/Spinner';
import { useTranslation } from 'react-i18next';

interface FigureLabelProps {
  label: string;
  /** Until they come, the figure is that of still air, or of the winds that the route had before. */
  awaitsWinds: boolean;
}

/** What a figure is called, and whether the forecast winds will change it. */
export function FigureLabel({ label, awaitsWinds }: FigureLabelProps) {
  const { t } = useTranslation();
  if (!awaitsWinds) return label;
  const awaited = t('planBuilder.fuelPlan.wind.loading');
  return (
    <span className="flex items-center gap-1" title={awaited}>
      <span className="truncate">{label}</span>
      <Spinner aria-label={awaited} className="size-3 shrink-0" />
    </span>
  );
}
