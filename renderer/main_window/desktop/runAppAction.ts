import { toPlanEndpoint } from '@app/planner/planEndpoint';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { cachedAirportList } from '@app/queries/useAirportList';
import { uncoverMap, uncoverScreen } from '@app/root/closeOpenDialog';
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import type { AirportSummary } from '@common/airports/airport';
import { findAirport } from '@common/airports/findAirport';
import type { AppAction } from '@common/app/appAction';
import type { RouteEndpoint } from '@common/plan/routeResolution';
import { t } from 'i18next';
import { toast } from 'sonner';
import { importPlanFile, importPlanLink } from './planFiles';

type ActionOf<Kind extends AppAction['kind']> = Extract<AppAction, { kind: Kind }>;

/** Does what a link, an opened file or the assistant asks for. */
export async function runAppAction(action: AppAction): Promise<void> {
  const app = useAppStore.getState();
  switch (action.kind) {
    case 'airport':
      return openAirport(action);
    case 'route':
      return planRoute(action);
    case 'simbrief':
      useFlightPlanStore
        .getState()
        .openSimbriefDialog({ pilotId: action.pilotId, autoFetch: true });
      return uncoverScreen('simbrief');
    case 'import-url':
      return importPlanLink(action.url);
    case 'import-file':
      return importPlanFile(action.path);
    case 'launch':
      if (action.icao) openAirportIfKnown(action.icao);
      useLaunchStore.getState().setPendingAircraftName(action.aircraft ?? null);
      app.setShowLaunchDialog(true);
      return uncoverScreen('launch');
    case 'settings':
      app.openSettings(action.tab);
      return uncoverScreen('settings');
    case 'logs':
      return appAPI.openLogFolder();
    case 'update':
      app.openSettings('about');
      await uncoverScreen('settings');
      await appAPI.checkForUpdates();
      return;
    case 'addon':
      app.openAddonManager(action.tab);
      return uncoverScreen('addon_manager');
    case 'new-start-needed':
      toast.info(t('appActions.newStartNeeded', { flags: action.flags.join(', ') }));
      return;
  }
}

/** Selects the airport, or tells the pilot that there is none. A link can name its official code. */
function openAirportIfKnown(code: string): string | undefined {
  const icao = findAirportOrWarn(code)?.icao;
  if (icao) useAppStore.getState().requestSelectAirport(icao);
  return icao;
}

async function openAirport({ icao: code, runway, tab }: ActionOf<'airport'>): Promise<void> {
  const icao = openAirportIfKnown(code);
  if (!icao) return;
  const { requestStartRunway, requestAirportTab } = useAppStore.getState();
  if (runway) {
    requestStartRunway(icao, runway);
    requestAirportTab(icao, 'start');
  } else if (tab) {
    requestAirportTab(icao, tab);
  }
  await uncoverMap();
}

async function planRoute({ from, to, via, airac }: ActionOf<'route'>): Promise<void> {
  const planner = usePlanBuilderStore.getState();
  planner.open();
  // An unknown airport leaves its place empty: the last plan's would make a flight nobody asked for.
  if (from) planner.setDeparture(findEndOrWarn(from));
  if (to) planner.setArrival(findEndOrWarn(to));
  // Last, since another airport clears the route.
  if (via !== undefined) {
    planner.setRouteText(via);
    planner.setLinkAirac(airac ?? null);
  }
  // A plan comes onto the map as it is looked up: one that was there already would leave a briefing on it.
  planner.decide({ lookedUpFor: null });
  await uncoverMap();
}

function findEndOrWarn(icao: string): RouteEndpoint | null {
  const airport = findAirportOrWarn(icao);
  return airport ? toPlanEndpoint(airport) : null;
}

function findAirportOrWarn(icao: string): AirportSummary | undefined {
  const airport = findAirport(cachedAirportList(), icao);
  if (!airport) toast.warning(t('appActions.airportNotFound', { icao }));
  return airport;
}
