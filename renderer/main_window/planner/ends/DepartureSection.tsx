/*
 * Renders the departure end of the plan: the airport picker in the section's head and, once an
 * airport is set, its runway and SID selects with an optional wind hint below. It keeps no state
 * of its own. The endpoint comes from the plan builder store, changes go back through that store's
 * setters, and the new value returns as props to the controls. The runway select and the hint both
 * write the runway, and that runway is also passed to the SID select, so either of them can change
 * which SIDs are offered.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import type { Procedure } from '@common/nav/procedures';
import { PlaneTakeoff } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { PlannerSection } from '../dock/PlannerSection';
import { isDeclined } from '../endChoices';
import { usePlanBuilderStore } from '../usePlanBuilderStore';
import { AirportPicker } from './AirportPicker';
import { END_PICKER_IDS, focusMissingEnd } from './endPickers';
import { ProcedureSelect } from './ProcedureSelect';
import { RunwaySelect } from './RunwaySelect';
import { useProcedureLabel } from './useProcedureLabel';
import { WindRunwayHint } from './WindRunwayHint';

/** From where the flight leaves, and how. */
export function DepartureSection({ sids }: { sids: readonly Procedure[] }) {
  const { t } = useTranslation();
  // Falsy until an airport is picked. The controls below the picker render only when it is set,
  // which is why they can read its icao, runway and sid directly.
  const departure = usePlanBuilderStore((state) => state.departure);
  const setDeparture = usePlanBuilderStore((state) => state.setDeparture);
  const setRunway = usePlanBuilderStore((state) => state.setRunway);
  const setProcedureChoice = usePlanBuilderStore((state) => state.setProcedureChoice);
  const showsWindHint = useSettingsStore((state) => state.planner.windRunwayHint);
  // ProcedureSelect memoizes its labels on this function. The hook wraps it in useCallback, so the
  // labels aren't rebuilt on every render.
  const procedureLabel = useProcedureLabel();
  const title = t('planBuilder.departure');

  return (
    <PlannerSection
      icon={PlaneTakeoff}
      title={title}
      lead={
        <AirportPicker
          id={END_PICKER_IDS.departure}
          label={title}
          endpoint={departure}
          placeholder={t('planBuilder.pickAirport')}
          moveFocusOn={focusMissingEnd}
          onChange={setDeparture}
        />
      }
    >
      {departure && (
        <>
          <div className="grid grid-cols-[2fr_3fr] gap-2">
            <RunwaySelect
              icao={departure.icao}
              runway={departure.runway}
              onChange={(runway, end) => setRunway('departure', runway, end)}
            />
            <ProcedureSelect
              label={t('planBuilder.sid')}
              procedures={sids}
              runway={departure.runway}
              choice={departure.sid}
              isDeclined={isDeclined(departure, 'sid')}
              labelOf={procedureLabel}
              onChange={(choice) => setProcedureChoice('sid', choice)}
            />
          </div>
          {showsWindHint && (
            <WindRunwayHint
              side="departure"
              icao={departure.icao}
              runway={departure.runway}
              procedures={sids}
              onUse={(end) => setRunway('departure', end.name, end)}
            />
          )}
        </>
      )}
    </PlannerSection>
  );
}
