/*
 * Shows the text of a cruise issue, with a button for the level that would fit when the issue
 * brings one. The caller works out the issue and decides how long the warning stays.
 */
import { Button } from '@app/ui/Button';
import { TriangleAlert } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import type { CruiseIssue } from '../route/cruiseIssue';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Why the cruise level does not fit, and the way to one that does. */
export function CruiseWarning({ issue: { text, adjustedFt } }: { issue: CruiseIssue }) {
  const { t } = useTranslation();
  // The press writes adjustedFt straight to the store. If that is null there is no button, only
  // the text.
  const setCruiseAltitude = usePlanBuilderStore((state) => state.setCruiseAltitude);
  return (
    <div role="status" className="flex items-center gap-1.5 text-xs leading-4 text-warning">
      <TriangleAlert aria-hidden className="size-3.5 shrink-0" />
      <span className="line-clamp-2" title={text}>
        {text}
      </span>
      {adjustedFt !== null && (
        <Button
          variant="outline"
          size="xs"
          className="h-5 rounded-sm px-1.5"
          onClick={() => setCruiseAltitude(adjustedFt)}
        >
          {t('planBuilder.adjustCruise')}
        </Button>
      )}
    </div>
  );
}
