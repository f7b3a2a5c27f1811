/*
 * Draws the controls for a taxi route: direction, runway, undo, save, clear and the switch between
 * network and freehand. The route lives in the taxi route store, which the parts below read for
 * themselves, so few props are passed. Choices of direction and runway go through useTaxiPlanner,
 * while undo, clear and the mode act on the store directly. The summary and the short take-off
 * warning are derived from the stored nodes on each change. Saving runs outside React and reports
 * its outcome in a toast.
 */
import { canExportTaxiRoute, exportTaxiRoute } from '@app/airport/taxi/exportTaxiRoute';
import { isRouteDrawn } from '@app/airport/taxi/planning/followPlanRunway';
import { useTaxiPlanner } from '@app/airport/taxi/planning/useTaxiPlanner';
import { shortTakeOff } from '@app/airport/taxi/shortTakeOff';
import { summarizeTaxiRoute } from '@app/airport/taxi/summarizeTaxiRoute';
import { isFreehand, useTaxiRouteStore } from '@app/airport/taxi/useTaxiRouteStore';
import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import { Button } from '@app/ui/Button';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { IconButton } from '@app/ui/IconButton';
import { Select, SelectContent, SelectItem, SelectTrigger, SelectValue } from '@app/ui/Select';
import { showErrorToast } from '@app/ui/showErrorToast';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useUnits } from '@app/units/useUnits';
import type { TaxiDirection } from '@common/app/flightStrip';
import { metresToFeet, metresToNm } from '@common/geo/lengths';
import type { TFunction } from 'i18next';
import {
  type LucideIcon,
  Pencil,
  PlaneLanding,
  PlaneTakeoff,
  Route,
  Save,
  Trash2,
  Undo2,
} from 'lucide-react';
import { useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from 'sonner';

/**
 * Typed by TaxiDirection, so a new direction does not compile without an icon.
 */
const DIRECTION_ICONS: Record<TaxiDirection, LucideIcon> = {
  departure: PlaneTakeoff,
  arrival: PlaneLanding,
};

/** Plans the way between the chosen stand and a runway. */
export function TaxiRoutePanel() {
  const { t } = useTranslation();
  const planner = useTaxiPlanner();
  // Subscribes to the whole store without a selector, so any change of the route draws the panel
  // again.
  const route = useTaxiRouteStore();
  const isDrawingFreehand = route.mode === 'freehand';
  // Decides whether clearing is offered. Undo has a wider condition: it is also enabled on an
  // empty route as long as the history holds a step.
  const isDrawn = isRouteDrawn(route);
  // Only an arrival on the network reads "from" the runway. Freehand drawing has neither a
  // direction nor a runway to choose, so it keeps the other wording even if arrival is still
  // stored.
  const target = route.direction === 'arrival' && !isDrawingFreehand ? 'taxiFrom' : 'taxiTo';
  return (
    <div data-testid="taxi-route" className="flex flex-col gap-2 border-t p-2 text-xs">
      {/* What is below stays in its place, for a hand that clicks again. */}
      {isDrawingFreehand ? <div className="h-7" /> : <DirectionChoice onChoose={planner.turnTo} />}
      <div className="flex items-center gap-1">
        <span className="mr-1 shrink-0 text-muted-foreground">
          {t(`airportInfo.taxiRoute.${target}`)}
        </span>
        {isDrawingFreehand ? (
          <em className="mr-auto">{t('airportInfo.taxiRoute.drawManually')}</em>
        ) : (
          <RunwayChoice
            label={t(`airportInfo.taxiRoute.${target}`)}
            runwayEnds={planner.runwayEnds}
            onChoose={planner.routeTo}
          />
        )}
        <IconButton
          size="icon-xs"
          label={t('airportInfo.taxiRoute.undo')}
          disabled={!isDrawn && route.history.length === 0}
          onClick={route.undo}
        >
          <Undo2 />
        </IconButton>
        <span className="size-7 shrink-0">
          {canExportTaxiRoute(route) && (
            <IconButton
              size="icon-xs"
              label={t('airportInfo.taxiRoute.export')}
              onClick={() => void saveTaxiRoute(t)}
            >
              <Save />
            </IconButton>
          )}
        </span>
      </div>
      <RouteSummary />
      <div className="flex justify-end gap-1">
        {isDrawn && (
          <Button variant="ghost" size="xs" className="mr-auto" onClick={route.clearRoute}>
            <Trash2 className="size-3.5" />
            {t('airportInfo.taxiRoute.clearAll')}
          </Button>
        )}
        <Button
          variant="ghost"
          size="xs"
          onClick={() => route.setMode(isDrawingFreehand ? 'network' : 'freehand')}
        >
          {isDrawingFreehand ? <Route className="size-3.5" /> : <Pencil className="size-3.5" />}
          {t(`airportInfo.taxiRoute.${isDrawingFreehand ? 'autoRoute' : 'drawManually'}`)}
        </Button>
      </div>
    </div>
  );
}

function DirectionChoice({ onChoose }: { onChoose: (direction: TaxiDirection) => void }) {
  const { t } = useTranslation();
  // Selects the one field, so the choice is not drawn again for each new node.
  const direction = useTaxiRouteStore((route) => route.direction);
  return (
    <ChoiceGroup size="xs" className="*:flex-1" value={direction} onChoose={onChoose}>
      {(['departure', 'arrival'] as const).map((option) => {
        const Icon = DIRECTION_ICONS[option];
        return (
          <ToggleGroupItem key={option} value={option}>
            <Icon />
            {t(`airportInfo.taxiRoute.${option}`)}
          </ToggleGroupItem>
        );
      })}
    </ChoiceGroup>
  );
}

interface RunwayChoiceProps {
  label: string;
  runwayEnds: readonly string[];
  onChoose: (runway: string) => void;
}

/**
 * Offers the runway ends as a list and reports the chosen one. It is disabled without a taxi
 * network or without ends. The value shown is the one in the store, so a runway chosen elsewhere,
 * such as by the flight plan, appears here as well.
 */
function RunwayChoice({ label, runwayEnds, onChoose }: RunwayChoiceProps) {
  const { t } = useTranslation();
  const { graph, selectedRunway } = useTaxiRouteStore();
  // The placeholder shows while no runway is selected, and tells apart a choice still to be made
  // and an airport without a network.
  const placeholder = t(`airportInfo.taxiRoute.${graph ? 'selectRunway' : 'noNetwork'}`);
  return (
    <Select
      value={selectedRunway ?? ''}
      // Also reported, with nothing, while the list is being drawn anew.
      onValueChange={(chosen) => chosen && onChoose(chosen)}
      disabled={!graph || runwayEnds.length === 0}
    >
      <SelectTrigger size="xs" className="min-w-0 flex-1" aria-label={label}>
        <SelectValue placeholder={placeholder} />
      </SelectTrigger>
      <SelectContent>
        {runwayEnds.map((name) => (
          <SelectItem key={name} value={name}>
            {name}
          </SelectItem>
        ))}
      </SelectContent>
    </Select>
  );
}

/**
 * Says in one line what the route is: the number of points when freehand, the taxiways and
 * distance on the network, or a warning that the runway cannot be reached.
 */
function RouteSummary() {
  const { t } = useTranslation();
  const units = useUnits();
  const route = useTaxiRouteStore();
  const { graph, networkNodeIds, isUnreachable, selectedRunway: runway } = route;
  // Can return null, false or an empty string, and React draws nothing for any of them; the
  // minimum height of the box keeps the line's place.
  const text = () => {
    if (isFreehand(route)) {
      const count = route.waypoints.length;
      return count > 0 && t('airportInfo.taxiRoute.pointsPlaced', { count });
    }
    // A single node has no way to measure, so a summary needs two.
    if (!graph || networkNodeIds.length < 2) return null;
    const { taxiwayNames, totalDistance } = summarizeTaxiRoute(graph, networkNodeIds);
    // Drops unnamed stretches and repeats, keeping the order of first use: A, A, an empty name,
    // C3, A becomes "A, C3".
    const taxiways = [...new Set(taxiwayNames.filter(Boolean))].join(', ');
    const distance = units.distance(metresToNm(totalDistance));
    // If no stretch has a name, the text is empty and the distance is left out too.
    return taxiways && t('airportInfo.taxiRoute.summary', { taxiways, distance });
  };
  // Takes the place of the summary and of the short take-off line. The runway is tested as well
  // because the message names it.
  if (isUnreachable && runway) {
    return <p className="text-warning">{t('airportInfo.taxiRoute.noRoute', { runway })}</p>;
  }
  return (
    <div className="min-h-4 text-muted-foreground">
      <p>{text()}</p>
      <ShortTakeOff />
    </div>
  );
}

/** Tells of an entry that leaves less than the whole runway. */
function ShortTakeOff() {
  const { t } = useTranslation();
  const units = useUnits();
  const runways = useAppStore((state) => state.selectedAirportData?.runways);
  const { direction, graph, networkNodeIds, selectedRunway } = useTaxiRouteStore();
  // Worked out for departures alone, and only once network, runways and selected runway are all
  // there; otherwise null, which draws nothing. The memo spares the work when some other part of
  // the store changes.
  const takeOff = useMemo(
    () =>
      direction === 'departure' && graph && runways && selectedRunway
        ? shortTakeOff(graph, runways, selectedRunway, networkNodeIds)
        : null,
    [direction, graph, runways, selectedRunway, networkNodeIds],
  );
  if (!takeOff) return null;
  // Rounded to ten metres before the conversion: 1,503 m becomes 1,500 m and shows as 4,921 ft
  // where lengths are in feet.
  const length = units.length(metresToFeet(10 * Math.round(takeOff.length / 10)));
  return (
    <p className="text-warning">
      {takeOff.taxiway
        ? t('airportInfo.taxiRoute.shortTakeOffFrom', { taxiway: takeOff.taxiway, length })
        : t('airportInfo.taxiRoute.shortTakeOff', { length })}
    </p>
  );
}

/**
 * A plain function and no hook, so the caller passes its t in. The route is not a parameter
 * either: exportTaxiRoute is called without arguments.
 */
async function saveTaxiRoute(t: TFunction): Promise<void> {
  const result = await exportTaxiRoute();
  // No result means neither success nor failure, so it ends without a toast or an event.
  if (!result) return;
  if (result.success) {
    trackEvent('taxi_route_exported', {});
    toast.success(t('airportInfo.taxiRoute.exportSuccess'));
    return;
  }
  // The literal types are kept by "as const", so action and cause are not widened to string.
  const context = { action: 'export_taxi_route', cause: 'write_failed' } as const;
  // The fallback text also covers an empty error message, which a test for undefined alone would
  // let through.
  showErrorToast('taxi_route', context, result.error || t('common.error'));
}
