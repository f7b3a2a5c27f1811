import type { NavToggle } from '@app/map/layerVisibility';
import type { StartPin } from '@app/map/tools/useStartPin';
import type { WeatherRadarControls } from '@app/map/weather/useWeatherRadar';
import { useMapStore } from '@app/stores/useMapStore';
import type { AirportSummary } from '@common/airports/airport';
import type { ReactNode } from 'react';
import { AirportSearchBox } from './AirportSearchBox';
import { ClockButton } from './ClockButton';
import { LayersButton } from './layers/LayersButton';
import { RadarFramePlayer } from './RadarFramePlayer';
import { ScreenButtons } from './ScreenButtons';
import { StartButtons } from './start/StartButtons';
import { ToolbarDialogs } from './ToolbarDialogs';
import { ToolbarDivider } from './ToolbarDivider';

interface MapToolbarProps {
  airports: AirportSummary[];
  onSelectAirport: (airport: AirportSummary) => void;
  onToggleVatsim: () => void;
  onToggleIvao: () => void;
  onToggleWeatherRadar: () => void;
  weatherRadarControls: WeatherRadarControls;
  onNavToggle: (layer: NavToggle) => void;
  onPinDrop: StartPin['placeAtCenter'];
  onPinDropAtCoordinates: StartPin['placeAtCoordinates'];
  onActivatePlanner: () => void;
}

/** The bar at the top of the main screen: the time, the search, and the way to everything else. */
export function MapToolbar({
  airports,
  onSelectAirport,
  onToggleVatsim,
  onToggleIvao,
  onToggleWeatherRadar,
  weatherRadarControls,
  onNavToggle,
  onPinDrop,
  onPinDropAtCoordinates,
  onActivatePlanner,
}: MapToolbarProps) {
  const weatherRadarEnabled = useMapStore((state) => state.weatherRadarEnabled);
  return (
    <div className="@container pointer-events-none">
      <div className="flex flex-wrap gap-2 p-3 pb-0">
        <Bar>
          <ClockButton />
          <AirportSearchBox airports={airports} onSelectAirport={onSelectAirport} />
          {weatherRadarEnabled && <RadarFramePlayer controls={weatherRadarControls} />}
        </Bar>
        {/* As wide as the room that is left, by which the buttons decide whether to show labels. */}
        <div className="@container flex min-w-90 flex-1 justify-end">
          <Bar>
            <ScreenButtons onActivatePlanner={onActivatePlanner} />
            <ToolbarDivider />
            <LayersButton
              onNavToggle={onNavToggle}
              onToggleWeatherRadar={onToggleWeatherRadar}
              onToggleVatsim={onToggleVatsim}
              onToggleIvao={onToggleIvao}
            />
            <StartButtons onPinDrop={onPinDrop} onPinDropAtCoordinates={onPinDropAtCoordinates} />
          </Bar>
        </div>
      </div>
      <ToolbarDialogs />
    </div>
  );
}

function Bar({ children }: { children: ReactNode }) {
  return (
    <div className="pointer-events-auto flex flex-wrap items-center gap-1 rounded-md border bg-popover p-1 text-popover-foreground shadow-md">
      {children}
    </div>
  );
}
