/*
 * Exports the plan through the builder store and reports the outcome in a toast. A path means
 * success, which is tracked before the pilot is told; no path ends quietly, and an error is caught
 * here and not passed on to the caller.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { showErrorToast } from '@app/ui/showErrorToast';
import { type ExportFormat, getExportTarget } from '@common/plan/exportTargets';
import { errorText } from '@common/text/errors';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';
import { lacksRunwayForStar } from '../export/plansForExport';
import { PlanExportError } from '../export/renderExport';
import type { MarkVisit } from '../useBuilderVisitTracking';
import { usePlanBuilderStore } from '../usePlanBuilderStore';

/** Writes the plan to a file, and tells the pilot how that went. */
export function useSavePlan(markVisit: MarkVisit) {
  const { t } = useTranslation();
  const [isSaving, setIsSaving] = useState(false);

  const save = async (format: ExportFormat, name?: string) => {
    setIsSaving(true);
    try {
      const path = await usePlanBuilderStore.getState().exportPlan(format, name);
      if (!path) return;
      trackEvent('flight_plan_saved', {});
      markVisit({ saved: true });
      toast.success(t('planBuilder.saved', { path }));
      // Read from the store after the export, since the values of the render that began the save
      // may be out of date by now.
      const { result, procedures } = usePlanBuilderStore.getState();
      if (format === 'xplane' && result && lacksRunwayForStar(result.plan, procedures)) {
        toast.warning(t('planBuilder.savedWithoutStar'));
      }
    } catch (error) {
      const { label, folder } = getExportTarget(format);
      const notFound =
        folder.kind === 'gtnTrainer'
          ? 'planBuilder.trainerNotFound'
          : 'planBuilder.aircraftNotFound';
      // Only this code gets the message that names the add-on; other errors show their own text.
      const isMissing = error instanceof PlanExportError && error.code === 'aircraft_not_found';
      showErrorToast(
        'flight_plan',
        { action: 'save_plan', cause: error },
        isMissing
          ? t(notFound, { addon: label })
          : t('planBuilder.saveFailed', { error: errorText(error) }),
      );
    } finally {
      // Runs after the early return too, so a save without a path does not leave the state at
      // saving.
      setIsSaving(false);
    }
  };

  return { isSaving, save };
}
