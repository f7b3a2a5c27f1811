/*
 * Connects the procedure rows to the one selection in the app store. Choosing a procedure replaces
 * the one before, and choosing it again clears it.
 */
import { trackEvent } from '@app/analytics/trackEvent';
import { useAppStore } from '@app/stores/useAppStore';
import type { Procedure, ProcedureType } from '@common/nav/procedures';
import { isSameProcedure } from './procedureGroups';

const TYPES = { SID: 'sid', STAR: 'star', APPROACH: 'app' } as const satisfies Record<
  ProcedureType,
  string
>;

/** The procedure that is drawn on the map. */
export function useProcedureChoice() {
  const selected = useAppStore((state) => state.selectedProcedure);
  const selectProcedure = useAppStore((state) => state.selectProcedure);
  // Compares name, transition and runway rather than the object, so a selection survives a reload
  // of the list.
  const isSelected = (procedure: Procedure) => isSameProcedure(procedure, selected);
  return {
    isSelected,
    clear: () => selectProcedure(null),
    /** Choosing it again takes it off the map. */
    toggle(procedure: Procedure) {
      // Returns before the event is sent, so taking a procedure off the map is not tracked as a
      // choice.
      if (isSelected(procedure)) return selectProcedure(null);
      selectProcedure(procedure);
      trackEvent('procedure_selected', { type: TYPES[procedure.type], source: 'manual' });
    },
  };
}
