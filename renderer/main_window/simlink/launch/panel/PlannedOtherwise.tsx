import { useTranslation } from 'react-i18next';

interface PlannedOtherwiseProps {
  /** None without a plan. */
  planned: string | undefined;
  chosen: string;
  /** Leads to where the plan's is chosen. */
  onChoose: () => void;
}

/** What the flight plan has, where the flight is set up with something else. */
export function PlannedOtherwise({ planned, chosen, onChoose }: PlannedOtherwiseProps) {
  const { t } = useTranslation();
  if (!planned || planned === chosen) return null;
  return (
    <button
      type="button"
      className="ml-auto block rounded-sm text-xs font-normal text-warning underline underline-offset-3"
      onClick={onChoose}
    >
      {t('common.labelled', { label: t('toolbar.flightPlan'), value: planned })}
    </button>
  );
}
