import { useLaunchStore } from '@app/stores/launch/useLaunchStore';
import { useAppStore } from '@app/stores/useAppStore';
import { ChoiceGroup } from '@app/ui/ChoiceGroup';
import { ToggleGroupItem } from '@app/ui/ToggleGroup';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { isAirStart } from '../buildFlightInit';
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
  const [editor, setEditor] = useState<'weights' | 'weather' | null>(null);
  const closeEditor = () => setEditor(null);

  return (
    <>
      <div className="flex min-h-0 flex-1 flex-col gap-4 overflow-y-auto overscroll-contain p-3">
        <ConditionsSection
          place={start ?? airport}
          icao={start?.airport ?? airport?.id ?? null}
          onEditWeather={() => setEditor('weather')}
        />
        <WeightFuelCard onEdit={() => setEditor('weights')} />
        <StartState />
        {start && isAirStart(start) && (
          <AirStartSpeedField
            position={start}
            onChange={(changes) => setStartPosition({ ...start, ...changes })}
          />
        )}
      </div>
      <LaunchControls start={start} isXPlaneRunning={isXPlaneRunning} onLaunch={onLaunch} />
      <WeightBalanceDialog open={editor === 'weights'} onClose={closeEditor} />
      <CustomWeatherDialog
        open={editor === 'weather'}
        onClose={closeEditor}
        airportElevationFt={airport?.elevation ?? 0}
      />
    </>
  );
}

/** Whether the engines run. */
function StartState() {
  const { t } = useTranslation();
  const coldAndDark = useLaunchStore((state) => state.coldAndDark);
  const { setColdAndDark } = useLaunchStore.getState();
  return (
    <section className="flex flex-col gap-2">
      <h3 className="section-heading">{t('launcher.config.startState')}</h3>
      <ChoiceGroup
        size="xs"
        className="*:h-8 *:flex-1"
        aria-label={t('launcher.config.startState')}
        value={coldAndDark ? 'cold' : 'ready'}
        onChoose={(chosen) => setColdAndDark(chosen === 'cold')}
      >
        <ToggleGroupItem value="ready">{t('launcher.startState.ready')}</ToggleGroupItem>
        <ToggleGroupItem value="cold">{t('launcher.startState.cold')}</ToggleGroupItem>
      </ChoiceGroup>
    </section>
  );
}
