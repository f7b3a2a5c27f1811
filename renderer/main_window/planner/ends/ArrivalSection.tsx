/*
 * Draws the arrival part of the planner: the airport, its runway, STAR and approach, an optional
 * wind hint and the alternate. It keeps no state of its own. What it shows comes from the plan
 * builder store, and each choice goes straight back through that store's setters, which brings the
 * new values in at the next render. The procedures to choose from are handed in by the parent.
 */
import { useSettingsStore } from '@app/stores/useSettingsStore';
import { useUnits } from '@app/units/useUnits';
import { greatCircleNm } from '@common/geo/greatCircle';
import { procedureDisplayName } from '@common/nav/procedureDisplayName';
import type { Procedure } from '@common/nav/procedures';
import { PlaneLanding } from 'lucide-react';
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

interface ArrivalSectionProps {
  stars: readonly Procedure[];
  /**
   * These serve twice: as the choices for the approach, and as input to the wind hint.
   */
  approaches: readonly Procedure[];
}

/** Where the flight ends, how it gets there, and where it goes when it can't land. */
export function ArrivalSection({ stars, approaches }: ArrivalSectionProps) {
  const { t } = useTranslation();
  const units = useUnits();
  const arrival = usePlanBuilderStore((state) => state.arrival);
  const alternate = usePlanBuilderStore((state) => state.alternate);
  const setArrival = usePlanBuilderStore((state) => state.setArrival);
  // Clearing a picker passes null, so this setter and setArrival both have to take it.
  const setAlternate = usePlanBuilderStore((state) => state.setAlternate);
  // Takes the side, the runway's name and its end. The select and the wind hint both call it, so a
  // runway taken from the hint is stored in the same way as one picked by hand.
  const setRunway = usePlanBuilderStore((state) => state.setRunway);
  const setProcedureChoice = usePlanBuilderStore((state) => state.setProcedureChoice);
  const showsWindHint = useSettingsStore((state) => state.planner.windRunwayHint);
  const procedureLabel = useProcedureLabel();
  // Serves as the heading and as the accessible name of the airport picker.
  const title = t('planBuilder.arrival');

  // Without an arrival only its picker is drawn, so nothing below it needs to handle a missing
  // airport. Both procedure selects are given the chosen runway as well. isDeclined tells them
  // apart from an open choice: a star that is null by the pilot's choice is declined, while one
  // that is undefined, or null at the planner's suggestion, is not. The alternate's picker has no
  // moveFocusOn, so the focus returns to it after a pick, whereas the arrival's may send the focus
  // on. The distance beside the alternate is the great circle from the arrival, as in the fuel
  // plan.
  return (
    <PlannerSection
      icon={PlaneLanding}
      title={title}
      lead={
        <AirportPicker
          id={END_PICKER_IDS.arrival}
          label={title}
          endpoint={arrival}
          placeholder={t('planBuilder.pickAirport')}
          moveFocusOn={focusMissingEnd}
          onChange={setArrival}
        />
      }
    >
      {arrival && (
        <>
          <div className="grid grid-cols-[2fr_3fr_3fr] gap-2">
            <RunwaySelect
              icao={arrival.icao}
              runway={arrival.runway}
              onChange={(runway, end) => setRunway('arrival', runway, end)}
            />
            <ProcedureSelect
              label={t('planBuilder.star')}
              procedures={stars}
              runway={arrival.runway}
              choice={arrival.star}
              isDeclined={isDeclined(arrival, 'star')}
              labelOf={procedureLabel}
              onChange={(choice) => setProcedureChoice('star', choice)}
            />
            <ProcedureSelect
              label={t('planBuilder.approach')}
              procedures={approaches}
              runway={arrival.runway}
              choice={arrival.approach}
              isDeclined={isDeclined(arrival, 'approach')}
              labelOf={procedureDisplayName}
              onChange={(choice) => setProcedureChoice('approach', choice)}
            />
          </div>
          {showsWindHint && (
            <WindRunwayHint
              side="arrival"
              icao={arrival.icao}
              runway={arrival.runway}
              procedures={approaches}
              onUse={(end) => setRunway('arrival', end.name, end)}
            />
          )}
          <div className="flex items-center gap-2">
            <span className="w-28 shrink-0 text-xs text-muted-foreground">
              {alternate
                ? t('planBuilder.alternateAt', {
                    value: units.distance(greatCircleNm(arrival, alternate)),
                  })
                : t('planBuilder.alternate')}
            </span>
            <AirportPicker
              label={t('planBuilder.alternate')}
              endpoint={alternate}
              placeholder={t('planBuilder.noAlternate')}
              onChange={setAlternate}
            />
          </div>
        </>
      )}
    </PlannerSection>
  );
}
