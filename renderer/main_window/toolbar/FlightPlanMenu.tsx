/*
 * Offers the ways to get a flight plan in one toolbar menu: the planner, a file and SimBrief. Each
 * entry hands over to a store or a function elsewhere, and the menu reads the stores to highlight
 * its button and mark the source in use. Choosing the planner needs a second step when the menu
 * has closed, so that the focus can go to the planner and not back to the button.
 */
import { openPlanFile } from '@app/desktop/planFiles';
import { focusMissingEnd } from '@app/planner/ends/endPickers';
import { usePlanBuilderStore } from '@app/planner/usePlanBuilderStore';
import { useFlightPlanStore } from '@app/stores/useFlightPlanStore';
import { useMenuShortcuts } from '@app/titlebar/useAppMenu';
import { cn } from '@app/ui/cn';
import {
  DropdownMenu,
  DropdownMenuContent,
  DropdownMenuItem,
  DropdownMenuShortcut,
  DropdownMenuTrigger,
} from '@app/ui/DropdownMenu';
import { usePanelModeStore } from '@app/ui/panels/usePanelModeStore';
import { ChevronDown, CloudDownload, FolderOpen, PencilRuler, Route } from 'lucide-react';
import { useRef } from 'react';
import { useTranslation } from 'react-i18next';
import { ToolbarButton } from './ToolbarButton';

/** Where a flight plan comes from: the planner, a file or SimBrief. */
export function FlightPlanMenu() {
  const { t } = useTranslation();
  // Keyed by menu item id. An item that isn't in the map, as when the menu hasn't loaded or on a
  // remote client, gives undefined and leaves its shortcut blank.
  const shortcuts = useMenuShortcuts();
  const isPlannerOpen = usePlanBuilderStore((state) => state.isOpen);
  const openPlanner = usePlanBuilderStore((state) => state.open);
  const activatePanel = usePanelModeStore((state) => state.activatePanel);
  const hasPlan = useFlightPlanStore((state) => state.fmsData !== null);
  // A briefing takes precedence over a plan: with both present the SimBrief entry is marked and
  // the file entry isn't, so the two are never marked together.
  const hasBriefing = useFlightPlanStore((state) => state.simbriefData !== null);
  const openSimbriefDialog = useFlightPlanStore((state) => state.openSimbriefDialog);
  // Remembers the choice from the select until the menu has closed. A ref is enough, as nothing
  // drawn depends on it.
  const hasChosenPlanner = useRef(false);
  const inUse = (isInUse: boolean) => cn(isInUse && 'text-info [&>svg]:text-info');

  return (
    <DropdownMenu>
      <DropdownMenuTrigger asChild>
        <ToolbarButton
          icon={Route}
          label={t('toolbar.flightPlan')}
          tooltip={t('toolbar.tooltips.flightPlan')}
          isActive={isPlannerOpen || hasPlan || hasBriefing}
        >
          <ChevronDown className="-ml-1 size-3.5" />
        </ToolbarButton>
      </DropdownMenuTrigger>
      <DropdownMenuContent
        align="start"
        sideOffset={8}
        onCloseAutoFocus={(event) => {
          // focusMissingEnd runs just after the planner was chosen. When it reports success, the
          // menu's default is stopped, since that would move the focus back to the toolbar button.
          if (hasChosenPlanner.current && focusMissingEnd()) event.preventDefault();
          // Reset at each close, so that opening the menu again and leaving it with Escape returns
          // the focus to the button as usual.
          hasChosenPlanner.current = false;
        }}
      >
        <DropdownMenuItem
          onSelect={() => {
            // The planner is opened and its panel brought up while the menu is still closing; the
            // focus has to wait for onCloseAutoFocus, or the closing menu would take it back.
            openPlanner();
            activatePanel('planner');
            hasChosenPlanner.current = true;
          }}
        >
          <PencilRuler />
          {t('toolbar.planFlight')}
        </DropdownMenuItem>
        <DropdownMenuItem
          disabled={appAPI.isRemoteClient}
          className={inUse(hasPlan && !hasBriefing)}
          onSelect={() => void openPlanFile()}
        >
          <FolderOpen />
          {t('toolbar.loadPlan')}
          <DropdownMenuShortcut>{shortcuts.get('openFlightPlan')}</DropdownMenuShortcut>
        </DropdownMenuItem>
        <DropdownMenuItem className={inUse(hasBriefing)} onSelect={() => openSimbriefDialog()}>
          <CloudDownload />
          SimBrief
          <DropdownMenuShortcut>{shortcuts.get('importSimbrief')}</DropdownMenuShortcut>
        </DropdownMenuItem>
      </DropdownMenuContent>
    </DropdownMenu>
  );
}
