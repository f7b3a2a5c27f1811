import type { ReactNode } from 'react';
import { AirportSearchBox } from './AirportSearchBox';
import { ClockButton } from './ClockButton';
import { LayersButton } from './layers/LayersButton';
import { RadarFramePlayer } from './RadarFramePlayer';
import { ScreenButtons } from './ScreenButtons';
import { StartButtons } from './start/StartButtons';
import { ToolbarDivider } from './ToolbarDivider';
import { useLabelRoom } from './useLabelRoom';

/** The bar at the top of the main screen: the time, the search, and the way to everything else. */
export function MapToolbar() {
  const labelRoom = useLabelRoom();
  return (
    <div className="@container pointer-events-none">
      <div className="flex flex-wrap gap-2 p-4 pb-0">
        <Bar>
          <ClockButton />
          <AirportSearchBox />
          <RadarFramePlayer />
        </Bar>
        {/* As wide as the room that is left. */}
        <div
          ref={labelRoom}
          className="flex min-w-90 flex-1 justify-end max-sm:min-w-full max-sm:justify-start"
        >
          <Bar>
            <ScreenButtons />
            <ToolbarDivider />
            <LayersButton />
            <StartButtons />
          </Bar>
        </div>
      </div>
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
