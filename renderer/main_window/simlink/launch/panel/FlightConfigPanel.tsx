/*
 * Lays out the settings of a flight in a scrolling column, with the launch controls fixed below
 * it. The start and the selected airport come from the app store, and changes to the start go back
 * there. Which editor dialog is open is known only here, so the sections merely ask for one
 * through callbacks. The way from a missing speed to its field also runs through this panel, as it
 * holds both the field and the controls.
 */
import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { type StartPosition, startsInFlight } from '@app/stores/startPosition';
import { useAppStore } from '@app/stores/useAppStore';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isAirStart, startsCold } from '../buildFlightInit';
import { ConditionsSection } from '../conditions/ConditionsSection';
import { CustomWeatherDialog } from '../weather/CustomWeatherDialog';
import { WeightBalanceDialog } from '../weights/WeightBalanceDialog';
import { AirStartSpeedField } from './AirStartSpeedField';
import { LaunchControls } from './LaunchControls';
import { WeightFuelCard } from './WeightFuelCard';

interface FlightConfigPanelProps {
  /** X-Plane's web API answered last. */
  isXPlaneRunning: boolean;
  onLaunch: () => void;
}

/** Everything about the flight but the aircraft, and its launch. */
export function FlightConfigPanel({ isXPlaneRunning, onLaunch }: FlightConfigPanelProps) {
  const start = useAppStore((state) => state.startPosition);
  const airport = useAppStore((state) => state.selectedAirportData);
  const { setStartPosition } = useAppStore.getState();
  // One value for both dialogs, so they can never be open together. Both stay mounted and are told
  // by `open` whether to show.
  const [editor, setEditor] = useState<'weights' | 'weather' | null>(null);
  const closeEditor = () => setEditor(null);
  // Empty unless the start is in the air, because the field is drawn only then. The optional
  // chaining in onShowSpeed makes the call do nothing in that case.
  const speedField = useRef<HTMLDivElement>(null);

  // The conditions follow the chosen start and fall back to the selected airport, or to null
  // without either. The speed field sends only what changed, so it is spread over the whole start;
  // otherwise a new unit would wipe out the place and the speed.
  return (
    <>
      <div className="flex min-h-0 flex-1 flex-col gap-4 overflow-y-auto p-3">
        <ConditionsSection
          place={start ?? airport}
          icao={start?.airport ?? airport?.id ?? null}
          onEditWeather={() => setEditor('weather')}
        />
        <WeightFuelCard onEdit={() => setEditor('weights')} />
        <StartState start={start} />
        {start && isAirStart(start) && (
          <div ref={speedField}>
            <AirStartSpeedField
              position={start}
              onChange={(changes) => setStartPosition({ ...start, ...changes })}
            />
          </div>
        )}
      </div>
      <LaunchControls
        start={start}
        isXPlaneRunning={isXPlaneRunning}
        onLaunch={onLaunch}
        onShowSpeed={() => speedField.current?.querySelector('input')?.focus()}
      />
      <WeightBalanceDialog open={editor === 'weights'} onClose={closeEditor} />
      <CustomWeatherDialog open={editor === 'weather'} onClose={closeEditor} />
    </>
  );
}

/** Whether the engines run. In the air they have to, and the choice waits for the next start on the ground. */
function StartState({ start }: { start: StartPosition | null }) {
  const { t } = useTranslation();
  // Worked out from the store and the start together, so it can differ from the pilot's stored
  // choice. setColdAndDark changes only that choice.
  const isCold = useLaunchStore((state) => startsCold(state, start));
  const { setColdAndDark } = useLaunchStore.getState();
  // Without a start this is false, so the choice can be made before a departure is picked.
  const isInFlight = start !== null && startsInFlight(start);
  return (
    <section className="flex flex-col gap-2">
      <h3 className="section-heading">{t('launcher.config.startState')}</h3>
      <ChoiceGroup
        size="xs"
        className="*:h-8 *:flex-1"
        aria-label={t('launcher.config.startState')}
        disabled={isInFlight}
        value={isCold ? 'cold' : 'ready'}
        onChoose={(chosen) => setColdAndDark(chosen === 'cold')}
      >
        <ToggleGroupItem value="ready">{t('launcher.startState.ready')}</ToggleGroupItem>
        <ToggleGroupItem value="cold">{t('launcher.startState.cold')}</ToggleGroupItem>
      </ChoiceGroup>
      {isInFlight && (
        <p className="text-xs text-muted-foreground">{t('launcher.config.startStateInFlight')}</p>
      )}
    </section>
  );
}
