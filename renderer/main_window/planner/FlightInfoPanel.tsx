/*
 * Draws a docked panel on the map with the key figures of the briefing held in the flight plan
 * store, and nothing while there is none. It has two faces, a narrow folded strip and a full
 * summary. Which one shows is local state of the panel, and the faces change it through the
 * callback they are given. Both receive the same briefing and write its figures through the shared
 * formatters, while clearing the plan and opening the full briefing act outside the panel.
 */
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useLiveFlightStore } from '@app/stores/useLiveFlightStore';
import { AirportCodeButton } from '@app/ui/AirportCodeButton';
import { Button } from '@app/ui/Button';
import { cn } from '@app/ui/cn';
import { IconButton } from '@app/ui/IconButton';
import { LabelValue } from '@app/ui/LabelValue';
import { Panel } from '@app/ui/Panel';
import { raiseDockedPanel } from '@app/ui/panels/raiseDockedPanel';
import type { SimbriefOfp } from '@common/plan/simbriefOfp';
import { ArrowRight, PanelLeftClose, PanelLeftOpen, X } from 'lucide-react';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { clearFlightPlanWithUndo } from './clearFlightPlanWithUndo';
import { ViewPlanButton } from './dock/ViewPlanButton';
import {
  firstAlternate,
  formatDurationHM,
  formatOfpLevel,
  formatOfpNumber,
  ofpCallsign,
  writeOfpValue,
} from './simbrief/ofpValues';
import { SimbriefLogo } from './simbrief/SimbriefLogo';
import { useOfpWeightFormatter } from './simbrief/useOfpWeightFormatter';
import { usePlanBuilderStore } from './usePlanBuilderStore';

/** In a low window it ends above the compass and the replay's controls, and its figures scroll. */
const UNFOLDED = [
  'min-h-40 w-80 max-w-[calc(100%-6rem)]',
  'max-h-[calc(100%-var(--map-panel-top,4rem)-var(--map-replay-bottom,1rem)-max(var(--map-strip-reach,5rem)+var(--replay,0rem),var(--map-compass-lift,0px)+9.75rem))]',
];
/**
 * The maximum height reads `--replay`, which falls back to 0rem. At 4.75rem it counts where the
 * strip's reach plus it exceeds the compass lift plus 9.75rem. With a reach of 5rem and no lift
 * both sides come to 9.75rem and the height stays; a reach of 8rem gives 12.75rem and makes the
 * panel 3rem shorter.
 */
const ABOVE_REPLAY = '[--replay:4.75rem]';

/** The summary of a briefing whose plan is on the map. */
export function FlightInfoPanel() {
  const ofp = useFlightPlanStore((state) => state.simbriefData);
  const isPlannerOpen = usePlanBuilderStore((state) => state.isOpen);
  // Selects a boolean and not the replay itself, so what changes within a running replay does not
  // redraw the panel on this account.
  const isReplaying = useLiveFlightStore(({ replay }) => replay !== null);
  // Kept here and not in the faces, which replace one another. It also outlasts a spell without a
  // briefing as long as the panel stays mounted, so the next briefing appears folded if the last
  // one was.
  const [isFolded, setIsFolded] = useState(false);
  // Has to stay below the hooks, which must run in the same order on each render whether there is
  // a briefing or not.
  if (!ofp) return null;
  return (
    <Panel
      data-map-dock="left"
      data-testid="flight-info"
      aria-label={ofpCallsign(ofp)}
      onPointerDownCapture={raiseDockedPanel}
      className={cn(
        'absolute top-(--map-panel-top,4rem) z-30 data-raised:z-32',
        // Beside the folded planner.
        isPlannerOpen ? 'left-18' : 'left-4',
        isFolded ? 'h-72 w-12' : [UNFOLDED, isReplaying && ABOVE_REPLAY],
      )}
    >
      {isFolded ? (
        <FoldedPanel ofp={ofp} onUnfold={() => setIsFolded(false)} />
      ) : (
        <FlightSummary ofp={ofp} onFold={() => setIsFolded(true)} />
      )}
    </Panel>
  );
}

/**
 * The text runs from top to bottom here, so the right arrow gets a quarter turn to point down from
 * the origin to the destination.
 */
function FoldedPanel({ ofp, onUnfold }: { ofp: SimbriefOfp; onUnfold: () => void }) {
  const { t } = useTranslation();
  return (
    <div className="flex h-full flex-col items-center gap-3 py-2">
      <IconButton label={t('flightInfoPanel.expand')} tooltipSide="right" onClick={onUnfold}>
        <PanelLeftOpen />
      </IconButton>
      <p className="identifier flex min-h-0 flex-1 items-center gap-2 [writing-mode:vertical-rl]">
        <span className="text-muted-foreground">{ofpCallsign(ofp)}</span>
        <span className="flex items-center gap-1 text-base font-semibold">
          {ofp.origin.icao_code}
          <ArrowRight aria-hidden className="size-3.5 rotate-90 text-muted-foreground" />
          {ofp.destination.icao_code}
        </span>
        <CruiseLevel ofp={ofp} />
      </p>
    </div>
  );
}

/**
 * Shared by both faces, so that the strip and the summary write the briefing's initial altitude in
 * the same way.
 */
function CruiseLevel({ ofp }: { ofp: SimbriefOfp }) {
  const { t } = useTranslation();
  return <span>{formatOfpLevel(ofp.general.initial_altitude, t)}</span>;
}

/**
 * The header and the button below keep their height while the figures between them scroll. For
 * that the middle part may shrink below its content (`min-h-0`) and its children may not
 * (`*:shrink-0`); otherwise a low window would squeeze the rows or push the button out.
 */
function FlightSummary({ ofp, onFold }: { ofp: SimbriefOfp; onFold: () => void }) {
  const { t } = useTranslation();
  // A briefing that names no unit is taken to be in pounds. The formatter also supplies the unit
  // for the route distance.
  const units = useOfpWeightFormatter(ofp.params.units ?? 'lbs');
  const openSimbriefDialog = useFlightPlanStore((state) => state.openSimbriefDialog);
  const { origin, destination, general, aircraft, times, fuel, weights } = ofp;
  // Without an alternate the whole line is left out, label included.
  const alternate = firstAlternate(ofp);
  return (
    <>
      <header className="flex h-9 shrink-0 items-center gap-2 border-b pr-1 pl-3">
        <SimbriefLogo size="sm" />
        <h2 className="identifier truncate font-semibold">{ofpCallsign(ofp)}</h2>
        <div className="ml-auto flex shrink-0">
          <ViewPlanButton />
          <IconButton size="icon-xs" label={t('flightInfoPanel.collapse')} onClick={onFold}>
            <PanelLeftClose />
          </IconButton>
          <IconButton
            size="icon-xs"
            label={t('flightInfoPanel.clear')}
            onClick={clearFlightPlanWithUndo}
          >
            <X />
          </IconButton>
        </div>
      </header>
      <div className="flex min-h-0 flex-col gap-2.5 overflow-y-auto px-3 pt-3 *:shrink-0">
        <div>
          <div className="flex items-center gap-2 text-xl font-bold">
            <AirportCodeButton icao={origin.icao_code} />
            <ArrowRight aria-hidden className="size-4 text-muted-foreground" />
            <AirportCodeButton icao={destination.icao_code} />
          </div>
          <p className="flex items-center gap-1.5 text-muted-foreground">
            {writeOfpValue(origin.plan_rwy)}
            <ArrowRight aria-hidden className="size-3" />
            {writeOfpValue(destination.plan_rwy)}
            <span aria-hidden>|</span>
            {formatOfpNumber(general.route_distance, units.distance)}
            <span aria-hidden>|</span>
            {writeOfpValue(aircraft.icao_code)}
          </p>
          {alternate && (
            <p className="flex items-center gap-1.5 text-muted-foreground">
              {t('simbriefDialog.header.alternate')}
              <AirportCodeButton
                icao={alternate.icao_code}
                className="font-semibold text-foreground"
              />
            </p>
          )}
        </div>
        <div className="grid grid-cols-2 gap-x-4 gap-y-2">
          <LabelValue
            label={t('simbriefDialog.stats.ete')}
            value={formatDurationHM(times.est_time_enroute)}
          />
          <LabelValue label={t('simbriefDialog.stats.cruise')} value={<CruiseLevel ofp={ofp} />} />
          <LabelValue
            label={t('simbriefDialog.stats.blockFuel')}
            value={units.ofpWeight(fuel.plan_ramp)}
          />
          <LabelValue
            label={t('simbriefDialog.stats.takeoffWeight')}
            value={units.ofpWeight(weights.est_tow)}
          />
        </div>
      </div>
      <Button
        variant="secondary"
        size="sm"
        className="m-3 mt-2.5"
        onClick={() => openSimbriefDialog({ briefing: ofp })}
      >
        {t('simbrief.openFullBriefing')}
      </Button>
    </>
  );
}
