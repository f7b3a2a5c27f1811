/*
 * Lets the pilot set the smallest stand an airport must offer to be listed. The choice is written
 * to the plan builder store and read back through useGateFilter, the hook from which ExplorePanel
 * takes its test for airports, so the select and the lists follow the same setting.
 */
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import { useUnits } from '@app/units/useUnits';
import { STAND_CODES, type StandCode } from '@common/airports/airport';
import { standCodeSpanFeet } from '@common/airports/standCodes';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import type { PlanBuilderState } from '../planBuilderState';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { useGateFilter } from './useGateFilter';

/** Leaves out airports whose stands are too small. */
export function GateFilterSelect() {
  const { t } = useTranslation();
  const units = useUnits();
  // The visible label is a plain span, so the select's trigger refers to it by id. useId keeps
  // that id unique if the component is mounted more than once.
  const labelId = useId();
  // Without an aircraft code there is no span to show, so the row for the pilot's own aircraft is
  // left out. The rows for any stand and for the fixed codes are there regardless.
  const { choice, aircraftCode } = useGateFilter();
  const setExploreMinStand = usePlanBuilderStore((state) => state.setExploreMinStand);
  // Spans are looked up in feet and formatted by the units hook, so the aircraft's row and the
  // rows of the codes show them alike.
  const spanOf = (code: StandCode) => units.length(standCodeSpanFeet(code));
  return (
    <div className="flex items-center gap-3">
      <span id={labelId} className="shrink-0 text-xs text-muted-foreground">
        {t('explore.gateFilter.label')}
      </span>
      <Select
        value={choice}
        onValueChange={(value: PlanBuilderState['exploreMinStand']) => setExploreMinStand(value)}
      >
        <SelectTrigger size="xs" aria-labelledby={labelId}>
          <SelectValue />
        </SelectTrigger>
        <SelectContent>
          <SelectItem value="any">{t('explore.gateFilter.any')}</SelectItem>
          {aircraftCode && (
            <SelectItem value="aircraft">
              {t('explore.gateFilter.aircraft', { span: spanOf(aircraftCode) })}
            </SelectItem>
          )}
          {STAND_CODES.map((code) => (
            <SelectItem key={code} value={code}>
              {t('explore.gateFilter.option', { code, span: spanOf(code) })}
            </SelectItem>
          ))}
        </SelectContent>
      </Select>
    </div>
  );
}
