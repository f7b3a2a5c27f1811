/*
 * Renders the popup content for one pilot of an online network and can turn their filed flight
 * into a plan of the user's own. The pilot record supplies the live values, and its flight plan,
 * which may be absent in whole or in part, supplies the rest. Both the progress bar and the button
 * look up the filed airport codes in the airport list, and each copes with codes that are not
 * found. Using the plan ends by closing the popup.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { PopupHeader } from '@app/map/popup/PopupHeader';
import { PopupRow } from '@app/map/popup/PopupRow';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useAirportList } from '@app/queries/useAirportList';
import type { OnlinePilot } from '@app/stores/onlineRecords';
import { Button } from '@app/ui/Button';
import { Progress } from '@app/ui/Progress';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { useUnits } from '@app/units/useUnits';
import { findAirport } from '@common/airports/findAirport';
import { Route } from 'lucide-react';
import { useTranslation } from 'react-i18next';
import { onlinePilotProgress } from './onlinePilotProgress';
import { pilotFlight } from './pilotFlight';

interface OnlinePilotCardProps {
  pilot: OnlinePilot;
  /**
   * Runs both from the header and after the plan has been taken over.
   */
  onClose: () => void;
}

/** Who flies there, from where to where, and a way to fly the same. */
export function OnlinePilotCard({ pilot, onClose }: OnlinePilotCardProps) {
  const { t } = useTranslation();
  const units = useUnits();
  // The flight plan can be missing, hence the optional chaining below. The button needs both ends
  // of the flight, whereas the progress is drawn in any case and says itself when there is nothing
  // to show.
  const { callsign, name, flightPlan: plan, latitude, longitude } = pilot;
  return (
    <>
      <PopupHeader
        title={callsign}
        tag={plan?.flightRules ?? undefined}
        subtitle={[plan?.aircraft, name].filter(Boolean).join(', ')}
        onClose={onClose}
      />
      <FlightProgress pilot={pilot} />
      <dl className="mt-1.5 border-t pt-1">
        <PopupRow label={t('networkPopup.altitude')} accent>
          {units.altitude(pilot.altitudeFt)}
        </PopupRow>
        {plan?.cruiseAltitudeFt && (
          <PopupRow label={t('networkPopup.filedAltitude')}>
            {units.altitude(plan.cruiseAltitudeFt)}
          </PopupRow>
        )}
        <PopupRow label={t('networkPopup.groundSpeed')} accent>
          {units.speed(pilot.groundspeedKts)}
        </PopupRow>
        <PopupRow label={t('networkPopup.heading')}>
          {units.course(pilot.headingDeg, latitude, longitude)}
        </PopupRow>
        {plan?.alternate && (
          <PopupRow label={t('networkPopup.alternate')}>{plan.alternate}</PopupRow>
        )}
        {pilot.transponder && (
          <PopupRow label={t('networkPopup.squawk')}>{pilot.transponder}</PopupRow>
        )}
      </dl>
      {plan?.route && (
        <section className="mt-1 border-t pt-1.5">
          <h3 className="text-xs text-muted-foreground">{t('networkPopup.route')}</h3>
          <p className="identifier mt-0.5 max-h-20 overflow-y-auto text-xs wrap-anywhere select-text">
            {plan.route}
          </p>
        </section>
      )}
      {plan?.departure && plan.arrival && <UsePlanButton pilot={pilot} onUsed={onClose} />}
    </>
  );
}

/**
 * Shows how far the flight has come, as exactly as the filed airports allow.
 */
function FlightProgress({ pilot }: { pilot: OnlinePilot }) {
  const { t } = useTranslation();
  const units = useUnits();
  const airports = useAirportList();
  const { departure, arrival } = pilot.flightPlan ?? {};
  // One filed end is enough to go on; the other is then drawn as dashes.
  if (!departure && !arrival) {
    return <p className="mt-1 text-xs text-muted-foreground">{t('networkPopup.noFlightPlan')}</p>;
  }
  // An airport that is not filed or not in the list is passed as null, so flown and remaining
  // distance may come back as null too.
  const { flownNm, remainingNm, percent, phase } = onlinePilotProgress(
    pilot,
    findAirport(airports, departure ?? '') ?? null,
    findAirport(airports, arrival ?? '') ?? null,
  );
  // An unknown percentage leaves the bar empty. The distances appear just when both are known, and
  // the comparison with null keeps a flown distance of 0 visible at the start of a flight.
  return (
    <div className="mt-1.5 flex flex-col gap-1">
      <div className="flex items-baseline justify-between text-sm">
        <span className="identifier font-semibold">{departure ?? '----'}</span>
        <span className="text-xs text-muted-foreground">{t(`networkPopup.phase.${phase}`)}</span>
        <span className="identifier font-semibold">{arrival ?? '----'}</span>
      </div>
      <Progress value={percent ?? 0} />
      {flownNm !== null && remainingNm !== null && (
        <div className="flex justify-between text-2xs text-muted-foreground tabular-nums">
          <span>{t('networkPopup.flown', { distance: units.distance(flownNm) })}</span>
          <span>{t('networkPopup.remaining', { distance: units.distance(remainingNm) })}</span>
        </div>
      )}
    </div>
  );
}

/**
 * Offers the pilot's flight to the planner, or says that its airports are not known.
 */
function UsePlanButton({ pilot, onUsed }: { pilot: OnlinePilot; onUsed: () => void }) {
  const { t } = useTranslation();
  const airports = useAirportList();
  // Only the actions are selected from the two stores, so changes to a plan being built do not
  // redraw the button.
  const planFlight = usePlanBuilderStore((state) => state.planFlight);
  const activatePanel = usePanelModeStore((state) => state.activatePanel);
  // Worked out while rendering, not on the click, because the result decides whether there is a
  // button at all. The click then hands over this same flight.
  const flight = pilotFlight(pilot, airports);
  if (!flight) {
    return (
      <p className="mt-2 text-xs text-muted-foreground">{t('networkPopup.airportsUnknown')}</p>
    );
  }
  return (
    <Button
      size="sm"
      className="mt-2 w-full"
      onClick={() => {
        // The flight goes to the builder before its panel is activated, so the planner opens with
        // it. Closing comes last, as it takes away the card that this button belongs to.
        planFlight(flight);
        activatePanel('planner');
        trackEvent('network_plan_used', { network: pilot.network });
        onUsed();
      }}
    >
      <Route />
      {t('networkPopup.useAsPlan')}
    </Button>
  );
}
