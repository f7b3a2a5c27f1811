import { Button } from '@app/ui/Button';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { CruiseIssue } from '../route/useCruiseLevelControl';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Why the cruise level does not fit, and the way to one that does. */
export function CruiseWarning({ issue }: { issue: CruiseIssue }) {
  const { t } = useTranslation();
  const adjustCruiseAltitude = usePlanBuilderStore((state) => state.adjustCruiseAltitude);
  return (
    <div role="status" className="flex items-center gap-1.5 text-xs leading-4 text-warning">
      <TriangleAlert aria-hidden className="size-3.5 shrink-0" />
      <span className="line-clamp-2" title={issue.text}>
        {issue.text}
      </span>
      {issue.adjustable && (
        <Button
          variant="outline"
          size="xs"
          className="h-5 rounded-sm px-1.5"
          onClick={adjustCruiseAltitude}
        >
          {t('planBuilder.adjustCruise')}
        </Button>
      )}
    </div>
  );
}
